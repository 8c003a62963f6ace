/*
 * Shows a pair of choices as one switch, which is on while the current value is the key of
 * activeValue.
 */
import { Switch } from '@/forms/inputs/Switch';
import type { FilterChoice } from '@/store/slices/global';
import { Section, type ChoicesProps } from './Section';

interface FilterSwitchProps extends ChoicesProps {
  values: string;
  /** The row that the switch stands for. */
  activeValue: FilterChoice;
}

/** Changes between two choices. */
export function FilterSwitch({ title, list, values, activeValue, type, onItemPress }: FilterSwitchProps) {
  const flip = () => {
    // The first row with another key wins, so the list has to hold two rows: of a, b and c, the
    // switch would never reach c.
    const other = list.find(({ key }) => key !== values);
    if (other) onItemPress(type, other.key);
  };
  return (
    <Section title={title}>
      <Switch label={activeValue.label} value={values === activeValue.key} onValueChange={flip} />
    </Section>
  );
}
