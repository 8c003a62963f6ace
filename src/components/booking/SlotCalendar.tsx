/*
 * Shows a month calendar in a modal layer and hands the pressed day straight to the parent. The
 * layer is visible as long as it is mounted, so the parent closes it by no longer rendering it,
 * after a choice as well as after a dismissal.
 */
import { StyleSheet, View } from 'react-native';
import { MonthCalendar } from '@/components/molecules/MonthCalendar';
import { ModalOverlay } from '@/components/organisms/ModalOverlay';
import { serverNow } from '@/services/dates';
import { dayjs, toLocal } from '@/services/dates/dayjs';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';

const MONTHS_AHEAD = 24;

interface SlotCalendarProps {
  /** The first day on show, as ISO text. */
  firstDay: string;
  /** Given the chosen day: "2027-01-20". */
  onPick: (day: string) => void;
  onDismiss: () => void;
}

/** Chooses the day from which slots are shown. */
export function SlotCalendar({ firstDay, onPick, onDismiss }: SlotCalendarProps) {
  // Both limits derive from this one reading of the clock. Opened on 2027-01-20, the calendar ends
  // at 2029-01-31: 24 months on, then to the end of that month.
  const today = dayjs(serverNow());
  return (
    <ModalOverlay visible onDismiss={onDismiss} accessibilityLabel="Choisir une date" style={styles.layer}>
      <View style={styles.card}>
        <MonthCalendar
          testID="AvailabilityPicker/Calendar"
          selected={toLocal(firstDay).format('YYYY-MM-DD')}
          minDate={today.format('YYYY-MM-DD')}
          maxDate={today.add(MONTHS_AHEAD, 'month').endOf('month').format('YYYY-MM-DD')}
          onDayPress={onPick}
        />
      </View>
    </ModalOverlay>
  );
}

const styles = StyleSheet.create({
  layer: { height: '100%', justifyContent: 'center', padding: 16 },
  card: { padding: 8, borderRadius: sizes.borderRadius, backgroundColor: colors.trueWhite },
});
