import { Text } from '@/components/atoms/Text';
import { appointmentTime } from '@/models/appointmentTime';
import type { CardHcd } from '@/models/CardHcd';
import { stringifyDate } from '@/services/dates';
import type { ChosenSlot } from '@/store/slices/tunnel';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import type { SeriesOutcome } from './bookSeries';

/** "Lundi 17/12/2026 09:30" */
export const slotText = ({ startDateTime }: ChosenSlot, card: Partial<CardHcd>, isTlc: boolean): string =>
  stringifyDate(appointmentTime(startDateTime, card, isTlc), { format: 'dddd DD/MM/YYYY HH:mm' });

interface SeriesDatesProps {
  outcome: SeriesOutcome;
  card: Partial<CardHcd>;
  isTlc: boolean;
}

/** Which dates of a series are booked, and which aren't. */
export function SeriesDates({ outcome: { booked, taken, left }, card, isTlc }: SeriesDatesProps) {
  const groups = [
    { title: 'Réservé :', slots: booked },
    { title: 'Plus disponible :', slots: taken },
    { title: 'Pas encore réservé :', slots: left },
  ];
  return groups
    .filter(({ slots }) => slots.length > 0)
    .map(({ title, slots }) => (
      <Text key={title} center style={{ fontSize: sizes.smallFont, color: colors.txtDarkGrey }}>
        <Text bold>{title}</Text>
        {slots.map((slot) => `\n${slotText(slot, card, isTlc)}`)}
      </Text>
    ));
}
