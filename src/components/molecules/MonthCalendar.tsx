/*
 * Draws one month as a grid of seven columns starting on Monday and reports the pressed day as
 * text. The component keeps the shown month in its own state, and both the arrows and a sideways
 * swipe change it through the same guarded step, so neither leaves the allowed range. Days stay
 * "YYYY-MM-DD" texts from the props to the callback, which lets them be compared as strings and
 * used as keys into the marks. For each day the calendar works out whether it is selected, today
 * or disabled, and the day cell turns that into colours and dots.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { Icon } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { serverNow } from '@/services/dates';
import { dayjs } from '@/services/dates/dayjs';
import { stringUpperCaseFirst } from '@/services/strings';
import { agendaTheme, type AgendaTheme } from '@/theme/calendar';
import { TOUCH_TARGET, touchSquare } from '@/theme/metrics';

/**
 * Year first and zero-padded, so that comparing two such texts as strings also compares their
 * dates.
 */
const DAY = 'YYYY-MM-DD';
const MONTH = 'YYYY-MM';
/**
 * Monday comes first; the count of blank cells before the first of the month relies on this order.
 */
const WEEK = ['Lun.', 'Mar.', 'Mer.', 'Jeu.', 'Ven.', 'Sam.', 'Dim.'];
/** How far a finger must move sideways to turn the page. */
const SWIPE = 50;

export interface DayMark {
  /** Fills the day's disc; today's and the selected day's own looks go before it. */
  color?: string;
  /**
   * Takes effect only together with color; without that the mark brings no look of its own.
   */
  textColor?: string;
  /** How many dots stand under the number: at most three, and one when only their colour is given. */
  dots?: number;
  dotColor?: string;
  /**
   * Blocks the press. A mark with a color keeps it, as the theme's disabled look is used only when
   * there is no fill.
   */
  isDisabled?: boolean;
}

export interface MonthCalendarProps {
  /** Days are texts such as "2026-05-31", without a time zone. This one's month shows first, else the current one. */
  selected?: string;
  /**
   * Keyed by the day's text, as in "2026-06-02".
   */
  markedDates?: Record<string, DayMark | undefined>;
  /**
   * Inclusive, like maxDate: both limits can themselves be chosen.
   */
  minDate?: string;
  maxDate?: string;
  onDayPress: (day: string) => void;
  theme?: AgendaTheme;
  testID?: string;
}

interface DayProps extends Pick<MonthCalendarProps, 'onDayPress' | 'testID'> {
  day: string;
  mark?: DayMark;
  isSelected: boolean;
  isToday: boolean;
  isDisabled: boolean;
  theme: AgendaTheme;
}

/**
 * One look wins outright: selected, then today, then the mark's fill, then disabled. They are not
 * merged, so a selected day shows nothing of its mark's fill, though its dots remain.
 */
function Day({ day, mark, isSelected, isToday, isDisabled, theme, onDayPress, testID }: DayProps) {
  const fill = mark?.color && { backgroundColor: mark.color, color: mark.textColor ?? theme.selected.color };
  // The background is split off because it belongs to the round disc, while the rest of the look
  // styles the number.
  const { backgroundColor, ...face } = {
    backgroundColor: undefined,
    ...(isSelected ? theme.selected : isToday ? theme.today : fill || (isDisabled && theme.disabledDay)),
  };
  // A count of 5 gives 3 dots and a lone dotColor gives 1, but an explicit 0 stays 0 even with a
  // colour.
  const dots = Math.min(mark?.dots ?? (mark?.dotColor ? 1 : 0), 3);
  const dotColor = isSelected ? theme.selectedDotColor : (mark?.dotColor ?? theme.dotColor);
  return (
    <TouchableOpacity
      testID={testID && `${testID}/${day}`}
      accessibilityLabel={dayjs(day).format('dddd D MMMM YYYY') + (isSelected ? ', sélectionné' : '')}
      aria-current={isToday ? 'date' : undefined}
      disabled={isDisabled}
      onPress={() => onDayPress(day)}
      style={styles.cell}
    >
      <View style={[styles.disc, { backgroundColor }]}>
        <Text style={[theme.day, face]}>{Number(day.slice(-2))}</Text>
        {dots ? (
          <View style={styles.dots}>
            {Array.from({ length: dots }, (_, index) => (
              <View key={index} style={[styles.dot, { backgroundColor: dotColor }]} />
            ))}
          </View>
        ) : null}
      </View>
    </TouchableOpacity>
  );
}

/** One month of days to choose from. */
export function MonthCalendar({
  selected,
  markedDates = {},
  minDate = '',
  maxDate = '9999',
  onDayPress,
  theme = agendaTheme,
  testID,
}: MonthCalendarProps) {
  const today = dayjs(serverNow()).format(DAY);
  // Read at mount only: a later change of selected moves the highlight but doesn't turn the page.
  // Step 0 means that no turn has happened yet, so the first month appears without sliding in.
  const [{ month, step }, setShown] = useState({ month: (selected ?? today).slice(0, 7), step: 0 });
  const isStill = useReducedMotion();

  // String comparison suffices here. The defaults '' and '9999' sort before and after ordinary
  // four-digit years, so an omitted limit excludes nothing.
  const isWithin = (day: string) => day >= minDate && day <= maxDate;
  const first = dayjs(`${month}-01`);
  // A page can be turned if the nearest day of the neighbouring month is in range. With minDate
  // "2026-05-12", May has no way back, since "2026-04-30" is smaller; with maxDate "2026-06-30",
  // May leads on to "2026-06-01" but June doesn't lead to "2026-07-01".
  const canTurn = {
    [-1]: first.subtract(1, 'day').format(DAY) >= minDate,
    1: first.add(1, 'month').format(DAY) <= maxDate,
  };
  // The check is repeated here because a swipe arrives without an arrow having been offered. Month
  // and step change together, so the new page knows from which side to enter.
  const turn = (by: -1 | 1) => {
    if (canTurn[by]) setShown({ month: first.add(by, 'month').format(MONTH), step: by });
  };
  // Runs on the JS thread since turning sets React state. The pan starts after 20 points sideways
  // and gives up after 15 up or down, which leaves vertical scrolling to the surroundings.
  const swipe = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-20, 20])
    .failOffsetY([-15, 15])
    .onEnd(({ translationX }) => {
      // A finger moving left pulls in the next month, one moving right the previous.
      if (Math.abs(translationX) > SWIPE) turn(translationX < 0 ? 1 : -1);
    });

  // Where no turn is possible, an empty box of the arrow's size holds its place, so the title
  // stays centred.
  const renderArrow = (by: -1 | 1) =>
    canTurn[by] ? (
      <Icon
        name={by < 0 ? 'chevron-back' : 'chevron-forward'}
        size={22}
        color={theme.arrowColor}
        testID={testID && `${testID}/${by < 0 ? 'previous' : 'next'}`}
        accessibilityLabel={by < 0 ? 'Mois précédent' : 'Mois suivant'}
        pressContainerStyle={styles.arrow}
        onPress={() => turn(by)}
      />
    ) : (
      <View style={styles.arrow} />
    );
  // day() counts from Sunday as 0, the grid from Monday. A month that begins on a Sunday gets (0 +
  // 6) % 7 = 6 blanks, one that begins on a Monday (1 + 6) % 7 = 0.
  const blanks = (first.day() + 6) % 7;
  const days = Array.from({ length: first.daysInMonth() }, (_, index) => first.add(index, 'day').format(DAY));

  // The month is the grid's key, so each turn mounts a new grid and its entry animation plays
  // again: from 40 points on the right going forward, from the left going back, and not at all
  // under reduced motion.
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View testID={testID} style={styles.calendar}>
        <View style={styles.header}>
          {renderArrow(-1)}
          <Text accessibilityRole="header" aria-live="polite" style={theme.month}>
            {stringUpperCaseFirst(first.format('MMMM YYYY'))}
          </Text>
          {renderArrow(1)}
        </View>
        <View aria-hidden style={styles.row}>
          {WEEK.map((name) => (
            <Text key={name} style={[styles.dayName, theme.dayName]}>
              {name}
            </Text>
          ))}
        </View>
        <Animated.View
          key={month}
          style={[
            styles.month,
            !!step &&
              !isStill && {
                animationName: { from: { opacity: 0, transform: [{ translateX: step * 40 }] } },
                animationDuration: 200,
              },
          ]}
        >
          {Array.from({ length: blanks }, (_, index) => (
            <View key={index} style={styles.cell} />
          ))}
          {days.map((day) => (
            <Day
              key={day}
              day={day}
              mark={markedDates[day]}
              isSelected={day === selected}
              isToday={day === today}
              isDisabled={!isWithin(day) || markedDates[day]?.isDisabled === true}
              theme={theme}
              onDayPress={onDayPress}
              testID={testID}
            />
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

/**
 * Names and cells share the width of a seventh, which keeps them in the same columns. Six rows are
 * the most a month needs: 6 blanks and 31 days make 37 cells.
 */
const styles = StyleSheet.create({
  calendar: { width: '100%', overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: touchSquare,
  row: { flexDirection: 'row', marginVertical: 4 },
  dayName: { width: `${100 / 7}%`, textAlign: 'center' },
  // As high as the longest month, so that the arrows stay under the finger.
  month: { flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start', minHeight: 6 * TOUCH_TARGET },
  cell: { width: `${100 / 7}%`, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  dots: { position: 'absolute', bottom: 3, flexDirection: 'row', gap: 2 },
  dot: { width: 4, height: 4, borderRadius: 2 },
});
