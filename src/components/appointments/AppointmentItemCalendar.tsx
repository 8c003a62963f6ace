/*
 * Draws a button that offers the appointment to the calendar. A press either makes the offer at
 * once or asks for the permission first; in that case the effect makes the offer once the store
 * reports the grant.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { TitleIcon } from '@/components/molecules/TitleIcon';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { addToCalendar } from '@/platform/calendar';
import { PERMISSIONS_KELVO, permissionRequest } from '@/services/permissions';
import { t } from '@/services/translation';
import { resetPermissionStopAsking } from '@/store/slices/permissions';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import { calendarEntryOf, type CalendarSource } from './calendarEntry';
import { StylesPatAppointmentsItems } from './StylesPatAppointmentsItems';

const { CALENDAR } = PERMISSIONS_KELVO;

/** Offers the appointment to the device's calendar; whatever the patient decides there is their own affair. */
export function AppointmentItemCalendar(source: CalendarSource) {
  const dispatch = useAppDispatch();
  // Can change after the press has ended, which is why an effect watches it.
  const isGranted = useAppSelector(({ permissions }) => permissions.status[CALENDAR._ID]);
  // Starts at the present status, so mounting with the permission already granted offers nothing.
  const before = useRef(isGranted);

  const offer = () => void addToCalendar(calendarEntryOf(source)).catch(() => {});
  // Reads the latest source without being a dependency, so a changed appointment doesn't run the
  // effect again.
  const offerNow = useEffectEvent(offer);
  useEffect(() => {
    // The patient has just allowed it, and doesn't press twice for one entry.
    if (before.current === false && isGranted) offerNow();
    // Must come after the comparison, or the step from false to granted would never show.
    before.current = isGranted;
  }, [isGranted]);

  const handlePress = async () => {
    // An earlier "no" was no answer to this press.
    dispatch(resetPermissionStopAsking(CALENDAR._ID));
    // Already granted, no request is made and the offer follows at once. When a request returns
    // true, the offer is left to the effect, so one press doesn't make two.
    const isAsking = !isGranted && (await permissionRequest(CALENDAR));
    if (!isAsking) offer();
  };
  return (
    <TouchableOpacity
      testID="AppointmentItemCalendar"
      onPress={() => void handlePress()}
      style={[
        StylesPatAppointmentsItems.containerBlock,
        { minHeight: TOUCH_TARGET, justifyContent: 'center' },
      ]}
    >
      <TitleIcon
        title={t('ADD_TO_CALENDAR')}
        iconName="calendar"
        iconSize={20}
        iconColor={colors.deepBlue}
        titleStyle={{ color: colors.deepBlue }}
      />
    </TouchableOpacity>
  );
}
