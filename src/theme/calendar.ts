import { colors } from './colors';
import { fonts } from './fonts';
import { normalize } from './metrics';

/** The look of the month calendar. */
export const agendaTheme = {
  arrowColor: colors.cta,
  month: { fontFamily: fonts.title, fontSize: normalize(14), color: colors.txtDarkGrey },
  dayName: { fontFamily: fonts.regular, fontSize: normalize(11), color: '#707070' },
  day: { fontFamily: fonts.regular, fontSize: normalize(12), color: colors.txtDarkGrey },
  disabledDay: { color: colors.txtLightGrey },
  today: { backgroundColor: colors.lightSecondary, color: colors.txtDarkGrey, fontFamily: fonts.semiBold },
  selected: { backgroundColor: colors.cta, color: colors.textOverSecondary, fontFamily: fonts.semiBold },
  dotColor: colors.secondary,
  selectedDotColor: colors.trueWhite,
} as const;

/** The calendar of the series booking. */
export const agendaThemePat = {
  ...agendaTheme,
  arrowColor: colors.txtDarkGrey,
  month: { ...agendaTheme.month, color: colors.primary },
} as const;

export type AgendaTheme = typeof agendaTheme | typeof agendaThemePat;
