import { useState, type ReactNode } from 'react';
import {
  StyleSheet,
  Switch as PlatformSwitch,
  Text,
  View,
  type StyleProp,
  type SwitchProps as PlatformSwitchProps,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { sizes } from '@/theme/metrics';

export interface SwitchProps extends Omit<PlatformSwitchProps, 'style'> {
  /** Right of the switch. */
  label?: string;
  /** Between the switch and the label. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A browser's switch has a colour of its own for the thumb of one that is on. */
const browserColors = { activeThumbColor: colors.trueWhite };

/** The switch itself already says its label on phones. */
const silent = { accessible: false, importantForAccessibility: 'no' } as const;

/** An on/off switch. It follows `value` when one is given, and the patient's flips otherwise. */
export function Switch({ style, onValueChange, label, children, ...rest }: SwitchProps) {
  const [ownValue, setOwnValue] = useState(rest.value ?? false);

  const handleChange = (value: boolean) => {
    void onValueChange?.(value);
    setOwnValue(value);
  };
  return (
    <View style={[styles.row, style]}>
      <View style={styles.button} testID="Switch/Button">
        <PlatformSwitch
          trackColor={{ true: colors.green, false: colors.greyTransparent }}
          ios_backgroundColor={colors.grey}
          thumbColor={colors.trueWhite}
          accessibilityLabel={label}
          {...browserColors}
          {...rest}
          value={rest.value ?? ownValue}
          onValueChange={handleChange}
        />
      </View>
      <View style={styles.text}>
        {children}
        {label ? (
          <>
            <Text {...silent} style={styles.label}>
              {label}
            </Text>
            <View style={styles.after} />
          </>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  button: { width: 50 },
  text: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, minHeight: 30, marginLeft: 10 },
  label: {
    flexShrink: 1,
    fontFamily: fonts.regular,
    fontSize: sizes.smallFont,
    color: colors.txtDarkGrey,
  },
  // Gives way before the label does.
  after: { width: 50, flexShrink: 1000 },
});
