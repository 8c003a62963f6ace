/*
 * Shows loading placeholders, folding panels, two month calendars and an enlargeable picture,
 * grouped under titled sections. The only state held here is the selected day: it lives in
 * Calendars and feeds both calendars, so a press in either one moves the selection in both.
 * Everything else is drawn from constants, and the first of the two accordions starts open because
 * its index, 0, negates to true.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Typography } from '@/components/atoms/Typography';
import { Accordion } from '@/components/molecules/Accordion';
import { MonthCalendar } from '@/components/molecules/MonthCalendar';
import { Skeleton } from '@/components/molecules/Skeleton';
import { PinchableImage } from '@/components/molecules/PinchableImage';
import { dayjs } from '@/services/dates/dayjs';
import { getAvatarURL } from '@/services/pictures';
import { agendaThemePat } from '@/theme/calendar';
import { colors } from '@/theme/colors';
import { LONG_TEXT } from './samples';
import { Section } from './Section';

/**
 * Counts from the current day at the time of the call, and dayjs carries over month ends: on 30
 * January, inDays(3) falls on 2 February. The selected day, the lower bound and the keys of
 * markedDates all come from here, so they share one format.
 */
const inDays = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');

function Calendars() {
  // The argument is worked out again at each render, but useState keeps only the first one: the
  // selection starts on tomorrow and then changes only by a press.
  const [day, setDay] = useState(inDays(1));
  return (
    <>
      <MonthCalendar
        testID="Gallery/calendar"
        selected={day}
        minDate={inDays(0)}
        maxDate={dayjs().add(2, 'month').format('YYYY-MM-DD')}
        onDayPress={setDay}
      />
      <MonthCalendar
        theme={agendaThemePat}
        selected={day}
        markedDates={{
          [inDays(2)]: { color: colors.primary },
          [inDays(3)]: { dots: 2 },
          [inDays(4)]: { isDisabled: true },
        }}
        onDayPress={setDay}
      />
    </>
  );
}

/** What holds, hides or enlarges the contents of a page. */
export function ContentsSection() {
  return (
    <>
      <Section title="En attendant">
        {[0, 1].map((key) => (
          <View key={key} style={styles.row}>
            <Skeleton width={52} height={52} radius={26} />
            <View style={styles.lines}>
              <Skeleton width="70%" height={16} />
              <Skeleton width="100%" height={12} />
            </View>
          </View>
        ))}
      </Section>
      <Section title="Jours">
        {['Lundi 06 mai', 'Mardi 07 mai'].map((name, index) => (
          <Accordion
            key={name}
            testID={`Gallery/accordion/${index}`}
            isOpenAtFirst={!index}
            header={<Typography type="bold">{name}</Typography>}
          >
            <Typography>{LONG_TEXT}</Typography>
          </Accordion>
        ))}
        <Calendars />
      </Section>
      <Section title="Image à agrandir">
        <PinchableImage imageSource={{ uri: getAvatarURL('portrait_2001') }} style={styles.picture} />
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  lines: { flex: 1, gap: 8 },
  picture: { width: '100%', height: 240 },
});
