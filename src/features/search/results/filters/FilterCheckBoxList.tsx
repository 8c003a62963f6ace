/*
 * Draws a titled section with a pressable row for each choice, made of a box and a label. It holds
 * no state: the given values decide which boxes are ticked, and a press only reports the type and
 * the row's key, so the owner has to pass new values before a tick changes.
 */
import { StyleSheet } from 'react-native';
import { CheckBox } from '@/components/atoms/CheckBox';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import { isChosen, Section, type SelectionProps } from './Section';

/** Choices with a box each. */
export const FilterCheckBoxList = (choices: SelectionProps) => (
  <Section title={choices.title}>
    {choices.list.map((row) => {
      // With multiple set, the values ['a', 'b'] tick the rows a and b, and anything that isn't an
      // array ticks none.
      const selected = isChosen(choices, row);
      // The box is disabled because the row around it takes the press, and the row also carries
      // the role and the checked state.
      return (
        <TouchableOpacity
          key={row.key}
          testID={`FilterCheckBox/${row.key}`}
          accessibilityRole="checkbox"
          accessibilityLabel={row.label}
          aria-checked={selected}
          style={styles.row}
          onPress={() => choices.onItemPress(choices.type, row.key)}
        >
          <CheckBox disabled selected={selected} size={24} color={colors.primary} />
          <Typography fontSize={14} style={styles.label}>
            {row.label}
          </Typography>
        </TouchableOpacity>
      );
    })}
  </Section>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: TOUCH_TARGET },
  label: { flex: 1 },
});
