import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/atoms/Spinner';
import { Typography } from '@/components/atoms/Typography';
import { firstFreeTime } from '@/models/appointmentTime';
import type { CardHcd } from '@/models/CardHcd';
import { stringifyDate } from '@/services/dates';
import type { DateInput } from '@/services/dates/dayjs';
import { getTime } from '@/services/strings';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { MIN_CONTENT } from '@/theme/metrics';
import { closedTexts, type ClosestState } from './closestAvailability';

const Line = ({ children, size = 12 }: { children: string; size?: number }) => (
  <Typography fontSize={size} fontFamily={fonts.semiBold} color={colors.trueWhite} style={styles.text}>
    {children}
  </Typography>
);

/** "Lun. 13" and "Mai": the library writes a full stop after what it shortens. */
const shortDate = (date: DateInput, format: string) => stringifyDate(date, { format }).replace('.', '');

interface ClosestPanelProps {
  item: CardHcd;
  closest: ClosestState;
}

function Content({ item, closest }: ClosestPanelProps) {
  if (!closest) return <Spinner size="small" color={colors.trueWhite} />;
  if (typeof closest === 'string') return <Line>{closedTexts[closest]}</Line>;
  const start = firstFreeTime(closest, item);
  return (
    <>
      <Typography fontSize={11} color={colors.lightPink} style={styles.text}>
        {t('opening_time')}
      </Typography>
      <Line size={16}>{shortDate(start, 'ddd DD')}</Line>
      <Line size={16}>{shortDate(start, 'MMM')}</Line>
    </>
  );
}

/** The right end of a card: when its first slot is free. A pharmacy has one when it makes appointments, say to vaccinate. */
export const ClosestPanel = (props: ClosestPanelProps) =>
  props.item.isPharmacy() && typeof props.closest !== 'number' ? null : (
    <View style={[styles.panel, props.closest === 'NOCLIENT' && styles.byPhone]}>
      <Content {...props} />
    </View>
  );

/** The right end of a card in a list of video consultations: until when, and after how many others. */
export function WaitingRoomPanel({ item }: { item: CardHcd }) {
  const closing = getTime(item.settings.teleconsultationAvailabilityEndTime);
  const count = item.waitingRoomPatientNumber ?? 0;
  return (
    <View style={[styles.panel, styles.waitingRoom]}>
      {closing ? (
        <View style={styles.half}>
          <Line>{t('closing_time')}</Line>
          <Line size={16}>{closing}</Line>
        </View>
      ) : null}
      <View style={[styles.half, closing ? styles.lowerHalf : null]}>
        {count ? <Line>{t('waiting_list')}</Line> : null}
        <Line>{t('waitingRoomXPeople', { count })}</Line>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    justifyContent: 'center',
    flexGrow: 1,
    alignSelf: 'stretch',
    width: '25%',
    minWidth: MIN_CONTENT,
    paddingHorizontal: 4,
    borderTopRightRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: colors.secondary,
  },
  byPhone: { backgroundColor: colors.grey },
  waitingRoom: { paddingHorizontal: 0 },
  half: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    minHeight: MIN_CONTENT,
    paddingHorizontal: 4,
  },
  lowerHalf: { borderTopWidth: 1, borderColor: colors.trueWhite },
  text: { textAlign: 'center' },
});
