import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';

export interface LabelProps {
  /** A text, or its key. */
  text: string;
  /** Struck through: it does not apply here. */
  disabled?: boolean;
  enabled?: boolean;
}

const DISABLED = '#ff6666';

export const Label = memo(function Label({ text, disabled = false, enabled = false }: LabelProps) {
  const shown = t(text);
  return (
    <View style={[styles.chip, enabled && styles.enabled]}>
      <Text
        // A line through a word is not read out.
        accessibilityLabel={disabled ? `${shown} : non` : undefined}
        style={[styles.text, disabled && styles.disabled]}
      >
        {shown}
      </Text>
      {disabled ? <View style={styles.strike} /> : null}
    </View>
  );
});

export const LabelRow = ({ children }: { children: React.ReactNode }) => (
  <View style={styles.row}>{children}</View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  chip: {
    maxWidth: '100%',
    justifyContent: 'center',
    marginRight: 10,
    marginBottom: 10,
    borderRadius: 5,
    backgroundColor: colors.lightGrey,
  },
  enabled: { backgroundColor: '#9494b8' },
  text: { margin: 5, fontSize: sizes.tiny, color: colors.black },
  disabled: { color: DISABLED },
  strike: {
    position: 'absolute',
    width: '100%',
    height: StyleSheet.hairlineWidth,
    backgroundColor: DISABLED,
  },
});
