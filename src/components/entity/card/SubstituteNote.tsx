import { StyleSheet, View } from 'react-native';
import { Typography } from '@/components/atoms/Typography';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';

export const SUBSTITUTE_NOTE_HEIGHT = 16;

/** Explains the dots on the times that a substitute holds. */
export const SubstituteNote = ({ name }: { name?: string }) =>
  name ? (
    <View style={styles.row}>
      <View style={styles.dot} />
      <Typography numberOfLines={1} fontSize={11} style={styles.text}>
        {t('AVAILABILITIES_SUBSTITUTE_NAME', { name })}
      </Typography>
    </View>
  ) : null;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: SUBSTITUTE_NOTE_HEIGHT,
    paddingHorizontal: 12,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.black },
  text: { flexShrink: 1 },
});
