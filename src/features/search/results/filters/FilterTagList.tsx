/*
 * Draws a titled section of choices as tags, announced together as one radio group. The given
 * values decide through isChosen which tag is active, and a press reports the type and key to the
 * owner.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { IconProps } from '@/components/atoms/Icon';
import { DynamicButton } from './DynamicButton';
import { isChosen, Section, type SelectionProps } from './Section';

interface FilterTagListProps extends SelectionProps {
  /**
   * Comes after the tag's own style, so it wins where both set the same property, such as the
   * width.
   */
  customStyle?: StyleProp<ViewStyle>;
}

/** Choices as tags in two columns. */
export const FilterTagList = ({ customStyle, ...choices }: FilterTagListProps) => (
  <Section title={choices.title}>
    <View accessibilityRole="radiogroup" accessibilityLabel={choices.title} style={styles.tags}>
      {choices.list.map((row) => (
        <DynamicButton
          key={row.key}
          testID={`FilterTag/${row.key}`}
          isChoice
          title={row.label}
          iconRight={row.icon as IconProps | undefined}
          active={isChosen(choices, row)}
          onPress={() => choices.onItemPress(choices.type, row.key)}
          customStyle={[styles.tag, customStyle]}
        />
      ))}
    </View>
  </Section>
);

/**
 * Two tags of 48% leave 4%, which space-between puts between them, and a third no longer fits and
 * wraps.
 */
const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  tag: { width: '48%' },
});
