/*
 * Draws one filter as a head with a list of choices that folds out, for a single choice or
 * several. The chosen value belongs to the parent: presses are reported through `onPress` and
 * `onDelete`, and the new value comes back as a prop. Being open is shared: the component
 * remembers whether it was unfolded, and the parent says through `activeFilter` whether it may
 * show.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import { stringifyDate } from '@/services/dates';
import type { FilterChoice } from '@/store/slices/global';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET, touchSquare } from '@/theme/metrics';
import { css } from '@/theme/styles';
import { rowOf, type Choices, type FilterType } from './filterRows';

interface FilterInputProps {
  type: FilterType;
  placeholder: string;
  /** The head's text once several can be chosen, and at least one is. */
  placeholderMultiple?: string;
  multiple?: boolean;
  /** The date that belongs to the chosen row. */
  subText?: FilterChoice['date'];
  /** The chosen row's label, or all chosen rows. */
  value?: string | Choices['language'];
  values: FilterChoice[];
  /** Only one list is open at a time: that of the input opened last. */
  activeFilter: boolean;
  /**
   * Called for a row that is chosen already as well; adding or removing it is up to the parent.
   */
  onPress: (type: FilterType, row: FilterChoice) => void;
  /**
   * The empty string, in place of a row, means that nothing is chosen any more.
   */
  onDelete: (type: FilterType, row: '') => void;
  /**
   * Called at each press on the head, whether that opens or closes the list.
   */
  toggle: () => void;
}

/**
 * With several choices, a row that is not chosen shows an empty box; with a single choice it shows
 * no mark at all.
 */
const Tick = ({ isChosen, multiple }: { isChosen: boolean; multiple: boolean }) => {
  if (multiple) {
    const name = isChosen ? 'check-square-o' : 'square-o';
    return (
      <Icon type="FontAwesome" name={name} size={20} color={isChosen ? colors.secondary : colors.grey} />
    );
  }
  return isChosen ? <Icon name="checkmark-circle" size={20} color={colors.primary} /> : null;
};

/** A filter whose choices fold out below it. */
export function FilterInput(props: FilterInputProps) {
  const { type, placeholder, placeholderMultiple, multiple = false, subText, value, values } = props;
  const { activeFilter, onPress, onDelete, toggle } = props;
  const [showValues, setShowValues] = useState(false);
  // `showValues` may stay true while another input is active; the list is hidden then all the
  // same.
  const isOpen = showValues && activeFilter;

  // A string is shown as it is, a list with at least one entry as `placeholderMultiple`. An empty
  // string, an empty list and undefined all lead to the plain placeholder.
  const label = typeof value === 'string' ? value : value?.length ? placeholderMultiple : undefined;
  // Begins with a space because it is appended to the label; without a label it is not shown.
  const date = subText ? ` ${stringifyDate(subText, { format: 'DD-MM-YYYY' })}` : '';
  const hasDelete = Boolean(label) && !multiple;
  // Compares labels, not keys, because a single value is only a label. The entries of a list are
  // turned into rows by `rowOf` first.
  const isChosen = (row: FilterChoice) =>
    typeof value === 'object' ? value.some((one) => rowOf(one)?.label === row.label) : value === row.label;

  // The delete icon lies beside the touchable head, not inside it, so that pressing it does not
  // also fold the list.
  return (
    <View>
      <View style={styles.head}>
        <TouchableOpacity
          testID={`FilterInput/${type}`}
          aria-expanded={isOpen}
          style={styles.open}
          onPress={() => {
            // A list that another input has closed opens again with one press.
            setShowValues(!isOpen);
            toggle();
          }}
        >
          <Typography
            fontSize={15}
            color={label ? colors.txtBlack : colors.textGray}
            style={[styles.text, hasDelete && styles.besideDelete]}
          >
            {label ? `${label}${date}` : placeholder}
          </Typography>
          <Icon name={isOpen ? 'arrow-up' : 'arrow-down'} size={20} color={colors.textGray} />
        </TouchableOpacity>
        {hasDelete ? (
          <Icon
            name="close-circle"
            size={20}
            color={colors.textGray}
            testID={`FilterInput/${type}/delete`}
            accessibilityLabel={`Effacer : ${label}`}
            pressContainerStyle={styles.delete}
            onPress={() => onDelete(type, '')}
          />
        ) : null}
      </View>
      {isOpen
        ? values.map((row) => (
            <TouchableOpacity
              key={row.key}
              accessibilityRole={multiple ? 'checkbox' : 'radio'}
              aria-checked={isChosen(row)}
              style={styles.row}
              onPress={() => {
                onPress(type, row);
                // A single choice is complete with one press and folds the list; with several the
                // list stays open for the next one.
                if (!multiple) setShowValues(false);
              }}
            >
              <Typography fontSize={14} style={styles.text}>
                {row.label}
              </Typography>
              <Tick isChosen={isChosen(row)} multiple={multiple} />
            </TouchableOpacity>
          ))
        : null}
    </View>
  );
}

/**
 * The arrow takes the 28 next to the right edge, 8 of padding and 20 of icon, so `delete` at 38
 * clears it by 10. `besideDelete` holds the label back to make room for that button.
 */
const styles = StyleSheet.create({
  head: {
    ...css.shadows.floattingBlockVeryLight,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: TOUCH_TARGET + 4,
    borderRadius: 8,
    backgroundColor: colors.trueWhite,
  },
  open: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: TOUCH_TARGET,
    paddingLeft: 14,
    paddingRight: 8,
  },
  text: { flex: 1 },
  besideDelete: { marginRight: TOUCH_TARGET },
  // Between the text and the arrow.
  delete: {
    position: 'absolute',
    right: 38,
    ...touchSquare,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: TOUCH_TARGET,
    paddingVertical: 4,
    paddingHorizontal: 14,
  },
});
