/*
 * Draws one page of start times as a grid of days, with two buttons to turn it.
 * `useAvailabilitiesCalendar` holds the page and its number; `Grid` puts `days` and `rows` in two
 * separate columns that are matched by index, so that only the times scroll sideways. The rows
 * come padded to one length, and an `undefined` entry still renders a `TimeLabel`, with no value.
 * While another page loads, the old one stays on show, dimmed.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Typography } from '@/components/atoms/Typography';
import { FailedRead } from '@/components/molecules/FailedRead';
import type { CardHcd } from '@/models/CardHcd';
import { failureText } from '@/services/failures';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { DayCell } from '../card/DayCell';
import { SubstituteNote } from '../card/SubstituteNote';
import { TimeLabel } from '../card/TimeLabel';
import type { CalendarPage, GridEntry } from './calendarPage';
import { EntityCardCalendarButtonLoadMore } from './EntityCardCalendarButtonLoadMore';
import { SkeletonCalendarAvailabilities } from './SkeletonCalendarAvailabilities';
import { useAvailabilitiesCalendar } from './useAvailabilitiesCalendar';

/** One day's start times. */
const FlatListTimeLabel = ({ item, availabilities }: { item: CardHcd; availabilities: GridEntry[] }) => (
  <View style={styles.times}>
    {availabilities.map((slots, index) => (
      <TimeLabel
        key={index}
        value={slots?.[0]?.startDateTime}
        item={item}
        isTlc={slots?.[0]?.isTlc}
        hasSubstitute={slots?.[0]?.substitute}
        size={14}
        style={styles.time}
      />
    ))}
  </View>
);

/** The days stay in place while the times scroll sideways, all together. */
const Grid = ({ item, page: { days, rows } }: { item: CardHcd; page: CalendarPage }) => (
  <View style={styles.grid}>
    <View style={styles.column}>
      {days.map((day) => (
        <View key={day} style={styles.day}>
          <DayCell day={day} />
        </View>
      ))}
    </View>
    <ScrollView horizontal bounces={false}>
      <View style={styles.column}>
        {rows.map((entries, index) => (
          <FlatListTimeLabel key={days[index]} item={item} availabilities={entries} />
        ))}
      </View>
    </ScrollView>
  </View>
);

export interface EntityCardCalendarProps {
  item: CardHcd;
  /**
   * May be missing: `SubstituteNote` is rendered either way.
   */
  substituteFullName?: string;
}

/** The coming days of a practitioner or centre, some at a time. */
export function EntityCardCalendar({ item, substituteFullName }: EntityCardCalendarProps) {
  // `page` and `failure` together choose what shows. With neither there is the skeleton; with a
  // failure alone `FailedRead`, whose retry begins again at the first page. With both, the old
  // page stays with the failure's text below it, and pressing a button again is the way to retry.
  const { page, number, isLoading, failure, turn, retry } = useAvailabilitiesCalendar(item);
  // The buttons' limits match those in `turn`: no way back from page 0, and no way on before a
  // first page is there. Neither button is disabled while a page loads; `turn` drops such a press
  // itself.
  return (
    <View>
      <View aria-busy={isLoading} style={[styles.block, page && isLoading ? styles.busy : undefined]}>
        {page ? <Grid item={item} page={page} /> : null}
        {!page && failure ? <FailedRead failure={failure} onRetry={retry} /> : null}
        {!page && !failure ? <SkeletonCalendarAvailabilities /> : null}
      </View>
      {page && failure ? (
        <Typography accessibilityRole="alert" color={colors.redInvalid} style={styles.failure}>
          {failureText(failure, t('unknownError'))}
        </Typography>
      ) : null}
      <SubstituteNote name={substituteFullName} />
      <View style={styles.buttons}>
        <EntityCardCalendarButtonLoadMore
          title={t('PREVIOUS')}
          iconName="chevron-up"
          iconPosition="left"
          disabled={number === 0}
          onPress={() => turn(-1)}
        />
        <EntityCardCalendarButtonLoadMore
          title={t('NEXT')}
          iconName="chevron-down"
          iconPosition="right"
          disabled={!page}
          styleBtn={styles.next}
          onPress={() => turn(1)}
        />
      </View>
    </View>
  );
}

/**
 * `day` and `times` share a minimum height of 40, and both columns a gap of 4, which keeps each
 * row of times level with its day. Change them together.
 */
const styles = StyleSheet.create({
  block: { minHeight: 220, marginTop: 8, overflow: 'hidden' },
  busy: { opacity: 0.5 },
  grid: { flexDirection: 'row' },
  column: { gap: 4 },
  day: { alignItems: 'center', justifyContent: 'center', width: 65, minHeight: 40 },
  // As high as the days beside them.
  times: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 40, paddingRight: 8 },
  time: { height: 30, lineHeight: 30, borderRadius: 15 },
  failure: { paddingHorizontal: 12, paddingVertical: 4 },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 6,
    paddingTop: 6,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderColor: colors.lightSemiGrey,
  },
  next: { borderWidth: 1, borderColor: colors.primary, borderRadius: 22 },
});
