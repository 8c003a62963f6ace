import { StyleSheet, Text, View } from 'react-native';
import type { AnyRecord } from '@core/types';
import { Icon } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { colors } from '@/theme/colors';
import { formsV2 } from '@/theme/formStyles';
import { sizes, MIN_CONTENT } from '@/theme/metrics';
import { equalContent } from '../equalContent';
import type { InputProps } from '../types';

export interface RadioButtonProps extends Pick<InputProps, 'form' | 'placeholder' | 'spokenFault'> {
  id?: string;
  items?: readonly AnyRecord[];
}

/** One tile for each choice; the chosen record itself is the field's value. */
export function RadioButton({ items = [], form, id = '', placeholder, spokenFault }: RadioButtonProps) {
  const chosen: unknown = form.values[id];

  const choose = (item: AnyRecord) => {
    if (!id) return;
    form.setFieldValue(id, item);
    form.setFieldTouched(id);
  };

  return (
    <View {...spokenFault} accessibilityRole="radiogroup" accessibilityLabel={placeholder} style={styles.row}>
      {items.map((item) => {
        const isChosen = Boolean(chosen) && equalContent(chosen, item);
        return (
          <TouchableOpacity
            key={item.id}
            testID={`radioButton${item.id}`}
            accessibilityRole="radio"
            accessibilityLabel={item.placeholder}
            aria-checked={isChosen}
            onPress={() => choose(item)}
            style={[styles.tile, isChosen && styles.chosen]}
          >
            <Icon
              type="FontAwesome"
              name={item.icon}
              size={30}
              color={isChosen ? colors.black : colors.grey}
            />
            <Text numberOfLines={1} style={[formsV2.textLabel, isChosen && styles.chosenText]}>
              {item.placeholder}
            </Text>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingVertical: 5 },
  tile: {
    flex: 1,
    minWidth: MIN_CONTENT,
    alignItems: 'center',
    paddingVertical: 10,
    borderWidth: 1,
    borderColor: colors.separatorGrey,
    borderRadius: sizes.smallBorderRadius,
    backgroundColor: colors.trueWhite,
  },
  chosen: { borderColor: colors.primary },
  chosenText: { color: colors.black },
});
