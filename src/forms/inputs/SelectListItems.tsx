import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { AnyRecord } from '@core/types';
import { ScrollView } from '@/components/atoms/ScrollView';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import { fieldText } from '../fieldText';
import { Button2 } from './Button2';

export interface SelectListItemsProps {
  items: readonly AnyRecord[];
  /** The property that is shown for a record. */
  label?: string;
  /** The property that tells records apart; where they lack it, their shown texts do. */
  id?: string;
  testID: string;
  chosen?: AnyRecord;
  isValidationRequired: boolean;
  renderSelectItem?: (item: AnyRecord, isInField: boolean) => ReactNode;
  onAccept: (item: AnyRecord) => void;
}

/** The choices of a `Select`, in the root bottom sheet. */
export function SelectListItems({
  items,
  label = 'id',
  id = 'id',
  testID,
  chosen,
  isValidationRequired,
  renderSelectItem,
  onAccept,
}: SelectListItemsProps) {
  const [current, setCurrent] = useState(chosen);
  const { height } = useWindowDimensions();

  const isCurrent = (item: AnyRecord) => {
    const key = [id, label].find((name) => item[name] && current?.[name]);
    return key !== undefined && item[key] === current?.[key];
  };
  const handlePress = (item: AnyRecord) => {
    if (!isValidationRequired) onAccept(item);
    setCurrent(item);
  };

  return (
    <View style={[styles.list, { maxHeight: height - 250 }]}>
      <ScrollView accessibilityRole="radiogroup" contentContainerStyle={styles.content}>
        {items.map((item, index) => (
          <TouchableOpacity
            // The records need have nothing that tells them apart, and the list never changes.
            key={index}
            testID={`${testID}/${index}`}
            accessibilityRole="radio"
            aria-checked={isCurrent(item)}
            onPress={() => handlePress(item)}
            style={[styles.row, isCurrent(item) && styles.current]}
          >
            {renderSelectItem ? (
              renderSelectItem(item, false)
            ) : (
              <Text style={fieldText}>{item[label] || 'Item'}</Text>
            )}
          </TouchableOpacity>
        ))}
      </ScrollView>
      {isValidationRequired ? (
        <Button2
          testID="Select/List/ValidateButton"
          text={t('validate')}
          disabled={!current}
          style={styles.accept}
          onPress={() => current && onAccept(current)}
        />
      ) : (
        <View style={styles.end} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
  },
  content: { gap: 10, paddingHorizontal: 16, paddingVertical: 12 },
  row: {
    minHeight: TOUCH_TARGET + 6,
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: 10,
    backgroundColor: colors.trueWhite,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.18)',
  },
  current: { borderColor: colors.primary },
  accept: { marginHorizontal: 16, marginVertical: 12 },
  end: { height: 20 },
});
