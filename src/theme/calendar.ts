import { Platform } from 'react-native';
import { colors } from './colors';
import { fonts } from './fonts';
import { normalize } from './metrics';

/** The look of the month calendar; the two `stylesheet` entries replace styles of its own inner views. */
export const agendaTheme = {
  arrowColor: colors.cta as string,
  textDayHeaderFontSize: normalize(11),
  textDayHeaderFontFamily: fonts.regular,
  textSectionTitleColor: '#707070',
  textDayFontFamily: fonts.regular,
  textMonthFontFamily: fonts.title,
  textMonthFontSize: normalize(14),
  monthTextColor: colors.txtDarkGrey as string,
  selectedDayTextColor: colors.secondary,
  selectedDayBackgroundColor: colors.secondary,
  dotColor: colors.secondary,
  indicatorColor: colors.secondary,
  selectedDotColor: colors.trueWhite,
  todayBackgroundColor: colors.lightSecondary,
  todayTextColor: colors.txtDarkGrey,
  'stylesheet.calendar.header': {
    header: {
      flexDirection: 'row',
      justifyContent: 'center',
      alignItems: 'center',
      paddingHorizontal: 10,
      marginVertical: 10,
    },
    week: { marginTop: 0, flexDirection: 'row', justifyContent: 'space-around' },
  },
  'stylesheet.day.basic': {
    text: {
      fontFamily: fonts.regular,
      fontSize: normalize(12),
      color: colors.txtDarkGrey,
      marginTop: Platform.OS === 'android' ? 1 : 2,
    },
    base: { width: 31, height: 31, alignItems: 'center', justifyContent: 'center', marginVertical: 0 },
    selected: { backgroundColor: colors.transparent },
    selectedText: { color: colors.secondary, fontFamily: fonts.semiBold },
    today: { backgroundColor: colors.transparent, fontFamily: fonts.semiBold },
    todayText: { color: colors.lightSecondary },
  },
} as const;

/** The calendar of the series booking. */
export const agendaThemePat = {
  ...agendaTheme,
  arrowColor: colors.txtDarkGrey,
  monthTextColor: colors.primary,
} as const;
