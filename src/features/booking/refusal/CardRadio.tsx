import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';
import { css } from '@/theme/styles';

export interface RadioOption {
  key: string;
  label: string;
}

interface CardRadioProps {
  title: string;
  cards: readonly RadioOption[];
  selected?: RadioOption;
  onPress: (option: RadioOption) => void;
  styleContainer?: StyleProp<ViewStyle>;
  styleTitle?: StyleProp<TextStyle>;
  styleItemContainer?: StyleProp<ViewStyle>;
  styleLabel?: StyleProp<TextStyle>;
}

/** A few options on one card, of which one is chosen. */
export const CardRadio = ({ title, cards, selected, onPress, ...look }: CardRadioProps) => (
  <View accessibilityRole="radiogroup" accessibilityLabel={title} style={[styles.card, look.styleContainer]}>
    <Text style={[styles.title, look.styleTitle]}>{title}</Text>
    {cards.map((option) => {
      const isChosen = option.key === selected?.key;
      return (
        <TouchableOpacity
          key={option.key}
          testID={`CardRadio/${option.key}`}
          accessibilityRole="radio"
          accessibilityLabel={option.label}
          aria-checked={isChosen}
          onPress={() => onPress(option)}
          style={[styles.option, isChosen && styles.chosen, look.styleItemContainer]}
        >
          <View style={styles.circle}>{isChosen ? <View style={styles.dot} /> : null}</View>
          <Text style={[styles.label, look.styleLabel]}>{option.label}</Text>
        </TouchableOpacity>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...css.shadows.floattingBlockVeryLight,
    gap: 6,
    padding: 10,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.trueWhite,
  },
  title: { fontFamily: fonts.semiBold, fontSize: sizes.smallFont, color: colors.txtDarkGrey },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 12,
    borderRadius: sizes.smallBorderRadius,
    backgroundColor: colors.lightBlue,
  },
  chosen: { backgroundColor: colors.lightSecondary },
  circle: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.secondary,
  },
  dot: { width: 14, height: 14, borderRadius: 7, backgroundColor: colors.secondary },
  label: { flexShrink: 1, fontSize: sizes.smallFont, color: colors.txtDarkGrey },
});
