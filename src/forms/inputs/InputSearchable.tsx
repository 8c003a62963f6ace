import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import type { AnyRecord } from '@core/types';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { navigation } from '@/navigation/navigation';
import type { SearchListParams } from '@/navigation/routeParams';
import { MODAL_SEARCH_LIST } from '@/navigation/routes';
import { t } from '@/services/translation';
import { formsV2 } from '@/theme/formStyles';
import { fieldPlaceholder, fieldText } from '../fieldText';
import type { FieldDescriptor, InputProps } from '../types';

export interface InputSearchableProps
  extends
    InputProps,
    Pick<FieldDescriptor, 'label' | 'renderItem' | 'searchFunction' | 'searchResultStorePath'> {
  cleanFunction: () => void;
  disabled?: boolean;
}

function textOf(value: AnyRecord | undefined, label: InputSearchableProps['label']): string {
  if (!value || !label) return '';
  try {
    const text: unknown = typeof label === 'function' ? label(value) : value[label];
    return String(text ?? '').trim();
  } catch {
    return '';
  }
}

/** Its value is picked among search results, on a screen of their own. */
export function InputSearchable({
  form,
  id,
  placeholder,
  label,
  renderItem,
  searchFunction,
  cleanFunction,
  searchResultStorePath,
  disabled = false,
  ErrorComponent,
  spokenFault,
}: InputSearchableProps) {
  const value = form.values[id] as AnyRecord | undefined;
  const text = textOf(value, label);

  const open = () => {
    Keyboard.dismiss();
    cleanFunction();
    let isAnswered = false;
    const handleSelect = (item: AnyRecord) => {
      // The second tap of a quick finger would close the form too.
      if (isAnswered) return;
      isAnswered = true;
      form.setFieldValue(id, item);
      form.setFieldTouched(id);
      navigation.pop();
    };
    const renderRow = (item: AnyRecord): ReactNode => {
      const name = textOf(item, label);
      return (
        <TouchableOpacity
          testID={`InputSearchable/BirthCity/${name}`}
          style={styles.row}
          onPress={() => handleSelect(item)}
        >
          {renderItem?.(item) ?? (
            <Text numberOfLines={2} style={fieldText}>
              {name}
            </Text>
          )}
        </TouchableOpacity>
      );
    };
    const params: SearchListParams = {
      pageTitle: t('address'),
      renderItem: renderRow,
      searchResultStorePath,
      searchFunction,
      cleanFunction,
      value: text,
      handleSelect,
      form,
    };
    // Unlike a push, it opens one screen for two quick taps.
    navigation.navigate(MODAL_SEARCH_LIST, params);
  };

  const content = (
    <Text numberOfLines={1} style={text ? fieldText : fieldPlaceholder}>
      {text || placeholder}
    </Text>
  );
  return (
    <View style={styles.field}>
      {disabled ? (
        <View style={[formsV2.input, styles.box]}>{content}</View>
      ) : (
        <TouchableOpacity
          {...spokenFault}
          testID={`InputSearchable/Patient/LieuDeNaissance/${id}`}
          accessibilityLabel={[placeholder, text].filter(Boolean).join(' : ') || undefined}
          onPress={open}
          style={[formsV2.input, styles.box]}
        >
          {content}
        </TouchableOpacity>
      )}
      {ErrorComponent}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: '100%', height: '100%' },
  box: { justifyContent: 'center' },
  row: { width: '100%', height: 80, justifyContent: 'center', paddingHorizontal: 4 },
});
