import { StyleSheet, View } from 'react-native';
import { useState } from 'react';
import { Icon } from '@/components/atoms/Icon';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { PatientChip } from '@/components/appointments/PatientChip';
import { beginningOf, isVideo } from '@/components/booking/availabilities';
import { AvailabilityPicker } from '@/components/booking/AvailabilityPicker';
import { MonthCalendar, type DayMark } from '@/components/molecules/MonthCalendar';
import { Button2 } from '@/forms/inputs/Button2';
import { Switch } from '@/forms/inputs/Switch';
import { useAppDispatch } from '@/hooks/store';
import { useProfiles } from '@/hooks/useProfiles';
import { appointmentTime } from '@/models/appointmentTime';
import { Patient } from '@/models/Patient';
import { serverNow } from '@/services/dates';
import { dayjs, toLocal } from '@/services/dates/dayjs';
import { t } from '@/services/translation';
import { hideOverlay, showOverlay } from '@/store/slices/overlay';
import type { ChosenSlot } from '@/store/slices/tunnel';
import { setTunnelData } from '@/store/slices/tunnelActions';
import { agendaThemePat } from '@/theme/calendar';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { screenHeight, sizes, touchSquare } from '@/theme/metrics';
import type { TunnelPickerProps } from '../TunnelPickerProps';
import { slotText } from './SeriesDates';
import { useTunnelBookSerie } from './useTunnelBookSerie';

const DAY = 'YYYY-MM-DD';
const SWITCH = 'serieBookingNoPratPreferences';

/** Gathers the slots of further appointments like the one just booked, and books them in one go. */
export function BookSeriePicker(props: TunnelPickerProps) {
  const { tunnelData, item } = props;
  const dispatch = useAppDispatch();
  const serie = useTunnelBookSerie();
  const isFamily = useProfiles().length > 1;
  const [selectedDay, setSelectedDay] = useState(() => new Date(serverNow()).toISOString());

  const hide = () => dispatch(hideOverlay('bottomSheet'));
  const handlePick = (slot: ChosenSlot) => {
    hide();
    serie.handlePickSlot(slot);
  };
  const handleDayPress = (day: string) => {
    const beginning = beginningOf(day, item);
    setSelectedDay(beginning);
    const content = (
      <View style={styles.sheet}>
        <AvailabilityPicker {...props} selectedDay={beginning} onValidate={handlePick} />
      </View>
    );
    dispatch(showOverlay('bottomSheet', { scrollable: false, onClose: hide, content }));
  };

  const isTlc = isVideo(tunnelData);
  const startOf = ({ startDateTime }: ChosenSlot) => appointmentTime(startDateTime, item, isTlc);
  const mark: DayMark = { color: colors.primary, textColor: colors.textOverPrimary };
  const markedDates = Object.fromEntries(serie.slots.map((slot) => [startOf(slot).format(DAY), mark]));
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <SerieSentence name={item.getName()} reason={tunnelData.consultationReason.name ?? ''} isTlc={isTlc} />
      {isFamily ? <PatientChip patient={new Patient(tunnelData.patient)} /> : null}
      <Text style={styles.text}>{t('APPOINTMENT_SERIE_CHOOSE_DATES')}</Text>
      <View style={styles.option}>
        <Switch
          value={tunnelData[SWITCH]}
          accessibilityLabel={t('APPOINTMENT_SERIE_CHECKBOX_SAME_PRAT')}
          onValueChange={(isOn) => void dispatch(setTunnelData(SWITCH, isOn))}
        />
        {/* The switch has said it. */}
        <Text aria-hidden style={[styles.text, styles.optionText]}>
          {t('APPOINTMENT_SERIE_CHECKBOX_SAME_PRAT')}
        </Text>
      </View>
      <MonthCalendar
        testID="BookSeriePicker/Calendar"
        theme={agendaThemePat}
        selected={toLocal(selectedDay).format(DAY)}
        minDate={dayjs(serverNow()).format(DAY)}
        markedDates={markedDates}
        onDayPress={handleDayPress}
      />
      {serie.slots.map((slot, index) => {
        const date = slotText(slot, item, isTlc);
        return (
          // One slot may be on the list twice.
          <View key={`${slot.id}-${index}`} style={styles.slot}>
            <Text style={styles.slotText}>{` - ${date}`}</Text>
            <Icon
              name="close"
              size={20}
              color={colors.textGray}
              accessibilityLabel={`Retirer : ${date}`}
              pressContainerStyle={styles.remove}
              onPress={() => serie.handleDeleteSlot(slot)}
            />
          </View>
        );
      })}
      <Button2
        testID="Appointment/BookSeriePicker/CTA"
        text={t('APPOINTMENT_SERIE_CTA', { count: serie.hasSlots || 1 })}
        disabled={serie.disabled}
        loading={serie.isSubmitting}
        onPress={serie.handleSubmit}
        style={styles.send}
      />
    </ScrollView>
  );
}

interface SerieSentenceProps {
  name: string;
  reason: string;
  isTlc: boolean;
}

function SerieSentence({ name, reason, isTlc }: SerieSentenceProps) {
  const way = t(isTlc ? 'APPOINTMENT_SERIE_IN_TLC' : 'APPOINTMENT_SERIE_IN_PHYSICAL');
  return (
    <Text style={styles.text}>
      {t('APPOINTMENT_SERIE_DESC_1')} <Text style={styles.strong}>{name}</Text>
      {t('APPOINTMENT_SERIE_DESC_2')} <Text style={styles.strong}>{`"${reason.toLowerCase()}"`}</Text>{' '}
      {t('APPOINTMENT_SERIE_AS')} <Text style={styles.strong}>{`"${way}"`}</Text>.
    </Text>
  );
}

const styles = StyleSheet.create({
  content: { gap: 14, padding: 16, paddingBottom: 60 },
  text: { fontSize: sizes.smallFont, color: colors.txtDarkGrey },
  strong: { fontFamily: fonts.semiBold },
  option: { flexDirection: 'row', alignItems: 'center' },
  optionText: { flex: 1 },
  slot: { flexDirection: 'row', alignItems: 'center' },
  slotText: { flex: 1, fontFamily: fonts.italic, fontSize: sizes.smallFont, color: colors.redInvalid },
  remove: touchSquare,
  send: { alignSelf: 'center', paddingHorizontal: 32 },
  // The sheet is as high as its content, and the days scroll by themselves.
  sheet: { height: screenHeight * 0.7 },
});
