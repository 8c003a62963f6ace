import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize, sizes } from '@/theme/metrics';
import { storageColors } from './storage';
import { usePatDocumentSize } from './usePatDocumentSize';

const MEGABYTE = 1_000_000;

/** How full the patient's space is, for the header of the documents' screens. */
export function PatDocumentProgressBar() {
  const [usedBytes, , percent] = usePatDocumentSize({ repeats: true });
  if (usedBytes === -1) return <Spinner size="small" color={colors.trueWhite} />;

  const [main, light] = storageColors(percent);
  const text = t('document_size_limit_out_x', { size: Math.ceil(usedBytes / MEGABYTE), limit: 1 });
  return (
    <View
      accessible
      accessibilityLabel={`Espace utilisé : ${text}`}
      style={[styles.bar, { backgroundColor: light }]}
    >
      <View style={[styles.fill, { backgroundColor: main, width: percent >= 5 ? `${percent}%` : 5 }]} />
      <Text numberOfLines={1} style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignSelf: 'center',
    justifyContent: 'center',
    marginRight: sizes.smallMargin,
    minWidth: 84,
    paddingHorizontal: 6,
    paddingVertical: 1,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.trueWhite,
    borderRadius: 10,
  },
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  text: { fontSize: normalize(9), color: colors.trueWhite, textAlign: 'right' },
});
