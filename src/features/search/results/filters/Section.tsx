import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import type { FilterChoice } from '@/store/slices/global';
import { colors } from '@/theme/colors';
import type { FilterKind } from '../../filters';

/** What the three kinds of choices have in common. */
export interface ChoicesProps {
  title: string;
  list: FilterChoice[];
  /** Handed back with the key of the pressed row. */
  type: FilterKind;
  onItemPress: (type: FilterKind, key: string) => void;
}

/** Which of the rows are chosen. */
export interface SelectionProps extends ChoicesProps {
  values: unknown;
  /** Then the values are a list. */
  multiple?: boolean;
}

export const isChosen = (
  { values, multiple }: Pick<SelectionProps, 'values' | 'multiple'>,
  { key }: FilterChoice,
): boolean => (multiple ? Array.isArray(values) && values.includes(key) : values === key);

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text h4 style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { paddingVertical: 12, paddingHorizontal: '5%' },
  title: { marginBottom: 10, color: colors.txtBlack },
});
