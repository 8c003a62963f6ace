import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useSteadyCallback } from '@/hooks/useSteadyCallback';
import type { CardHcd } from '@/models/CardHcd';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { t } from '@/services/translation';
import { hasSameAnswers, type ChosenSlot, type TunnelState } from '@/store/slices/tunnel';
import { addSelection, setTunnelDate } from '@/store/slices/tunnelActions';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import {
  beginningOf,
  firstDayToAsk,
  practitionerOfSlot,
  subjectOfTunnel,
  type SlotSubject,
} from './availabilities';
import { DayList } from './DayList';
import { FailedRead } from '@/components/molecules/FailedRead';
import { MoreDays } from './MoreDays';
import { SlotCalendar } from './SlotCalendar';
import { useSlots } from './useSlots';

export interface AvailabilityPickerProps {
  /** The card that is booked. */
  item: CardHcd;
  /** Given by the booking: a chosen slot also names its practitioner there. */
  tunnelData?: TunnelState;
  onValidate: (slot: ChosenSlot) => void;
  /** Shown first in place of the day that the tunnel keeps. */
  selectedDay?: string;
  /** What the slots are for, when it isn't the booking: an appointment that is moved. */
  subject?: SlotSubject;
  /** The screen around has read the first days already. */
  isModification?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Free slots, five days at a time. Serves the booking, its series, and an appointment that is moved. */
export function AvailabilityPicker(props: AvailabilityPickerProps) {
  const { item, tunnelData, onValidate, selectedDay, isModification = false, style } = props;
  const dispatch = useAppDispatch();
  const tunnel = useAppSelector((state) => state.tunnel, hasSameAnswers);
  const cards = useAppSelector(({ practitioners }) => practitioners.items);
  const [isCalendarOpen, setCalendarOpen] = useState(false);
  const [pickedDay, setPickedDay] = useState<string>();

  const subject = props.subject ?? subjectOfTunnel(tunnel, item);
  // The booking's own step keeps its day for other reasons. Whatever else is open beside it leaves that day alone.
  const isStep = tunnelData !== undefined && selectedDay === undefined;
  const ownDay = isStep ? tunnel.selectedDateAvailabilityPicker : (pickedDay ?? selectedDay ?? '');
  const firstDay = firstDayToAsk(ownDay);
  const change = tunnel.consultationReason.date;
  const slots = useSlots(subject, { firstDay, change, isLoadedByHost: isModification });

  const list = useRef<ScrollView>(null);
  const firstShown = slots.days[0]?.id;
  useEffect(() => {
    if (firstShown) list.current?.scrollTo({ y: 0, animated: false });
  }, [firstShown]);

  // The slots are many: they are drawn again for new ones, not for each change around them.
  const handlePress = useSteadyCallback((slot: ChosenSlot) => {
    if (tunnelData) {
      dispatch(addSelection('practitioner', practitionerOfSlot(slot, tunnel.practitioner, cards)));
    }
    onValidate(slot);
  });

  const handlePick = (day: string) => {
    const from = beginningOf(day, item);
    slots.empty();
    slots.ask(from);
    setPickedDay(from);
    if (isStep) dispatch(setTunnelDate(from));
    setCalendarOpen(false);
  };

  return (
    <View style={[styles.page, style]}>
      <View style={styles.title}>
        <Text pageTitle style={styles.titleText}>
          {t('pickADate')}
        </Text>
        <Icon
          name="calendar"
          color={colors.trueWhite}
          size={20}
          testID="AvailabilityPicker/Button/PickADate"
          accessibilityLabel={t('pick_a_date')}
          pressContainerStyle={styles.calendar}
          onPress={() => setCalendarOpen(true)}
        />
      </View>
      <ScrollView
        ref={list}
        testID="AvailabilityPicker/ScrollView/Sections"
        showsVerticalScrollIndicator={false}
        nestedScrollEnabled
        contentContainerStyle={styles.content}
      >
        <DayList
          // Another reason opens the first day again.
          key={change}
          days={slots.days}
          item={item}
          isTlc={subject.type === DataModelConstants.TELECONSULTATION}
          selected={tunnelData !== undefined && tunnel.availability}
          onPress={handlePress}
        />
        {slots.failure ? (
          <FailedRead failure={slots.failure} onRetry={slots.retry} testID="AvailabilityPicker" />
        ) : slots.isLoading && slots.days.length === 0 ? (
          <Spinner color={colors.primary} style={styles.spinner} />
        ) : (
          <MoreDays
            isEmpty={slots.days.length === 0}
            isLoading={slots.isLoading}
            onPress={slots.askForMore}
          />
        )}
      </ScrollView>
      {isCalendarOpen ? (
        <SlotCalendar firstDay={firstDay} onPick={handlePick} onDismiss={() => setCalendarOpen(false)} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 16 },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingVertical: 12,
  },
  titleText: { flexShrink: 1 },
  calendar: {
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: TOUCH_TARGET / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.secondary,
  },
  content: { paddingBottom: 24 },
  spinner: { paddingVertical: 40 },
});
