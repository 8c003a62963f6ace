import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { Accordion } from '@/components/molecules/Accordion';
import type { CardHcd } from '@/models/CardHcd';
import { stringifyDate } from '@/services/dates';
import type { ChosenSlot } from '@/store/slices/tunnel';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { sizes } from '@/theme/metrics';
import { css } from '@/theme/styles';
import type { AvailabilityDay, AvailabilitySlot } from '@/models/records';
import { DaySlots } from './DaySlots';

interface DayListProps {
  days: readonly AvailabilityDay[];
  item: CardHcd;
  isTlc: boolean;
  selected: Partial<AvailabilitySlot> | false;
  onPress: (slot: ChosenSlot) => void;
}

/** The days with free slots, of which one at most is open. It keeps its place when other days come. */
export const DayList = memo(function DayList({ days, item, isTlc, selected, onPress }: DayListProps) {
  const [open, setOpen] = useState<{ position: number; id?: string }>({ position: 0 });
  const [isExpanded, setExpanded] = useState(false);

  // A day that passes moves the others up.
  const moved = days.findIndex(({ id }) => id === open.id);
  const openPosition = moved < 0 ? open.position : moved;

  const toggle = (position: number, isOpen: boolean) => {
    setOpen(isOpen ? { position, id: days[position]?.id } : { position: -1 });
    setExpanded(false);
  };
  return days.map((day, position) => {
    const isOpen = position === openPosition;
    const title = stringifyDate(day.id);
    return (
      <View key={day.id} style={styles.day}>
        <Accordion
          testID={`AvailabilityPicker/Accordion/Header/${position}`}
          analyticsID="PressAnotherDay"
          accessibilityLabel={title}
          isOpen={isOpen}
          onToggle={(willOpen) => toggle(position, willOpen)}
          header={
            <View style={styles.header}>
              <Text style={styles.title}>{title}</Text>
              <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={colors.primary} />
            </View>
          }
        >
          <DaySlots
            slots={day.availabilities}
            position={position}
            selected={selected}
            item={item}
            isTlc={isTlc}
            isExpanded={isExpanded}
            onExpand={() => setExpanded(!isExpanded)}
            onPress={onPress}
          />
        </Accordion>
      </View>
    );
  });
});

const styles = StyleSheet.create({
  day: {
    ...css.shadows.floattingBlockVeryLight,
    marginHorizontal: 2,
    marginBottom: 10,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.trueWhite,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  title: { flexShrink: 1, fontSize: sizes.font, fontFamily: fonts.semiBold, color: colors.txtDarkGrey },
});
