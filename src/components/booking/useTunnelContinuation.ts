// The app doesn't use this file: no screen offers a booking that was left.
import { useEffect, useEffectEvent } from 'react';
import { apiPatGetPractitionerCardHcd } from '@/components/teleconsultation/practitionerCards';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { getRouteName } from '@/navigation/navigation';
import { APPOINTMENT_TUNNEL } from '@/navigation/routes';
import { serverNow } from '@/services/dates';
import type { TunnelState } from '@/store/slices/tunnel';
import { resetTunnel } from '@/store/slices/tunnelActions';

const LIFETIME = 3_600_000;

type Unfinished = Pick<TunnelState, 'setup' | 'consultationReason' | 'availability'>;

/** What becomes of a booking that was left: `isOver` forgets it. */
export function judgeUnfinished({ setup, consultationReason, availability }: Unfinished, now = serverNow()) {
  const isSlotAhead = Date.parse(availability.startDateInPractitionerTimeZone ?? '') > now;
  const age = now - Date.parse(setup.tunnelStartDate ?? '');
  return {
    canContinue: Boolean(setup.practitionerUrl && consultationReason.name && isSlotAhead && age < LIFETIME),
    isOver: !isSlotAhead || age > LIFETIME,
  };
}

/** [whether the booking that was left can be taken up again, the card that is looked at] */
export function useTunnelContinuation() {
  const dispatch = useAppDispatch();
  const tunnel = useAppSelector((state) => state.tunnel);
  const card = useAppSelector(({ hcd }) => hcd.item ?? false);
  const { canContinue, isOver } = judgeUnfinished(tunnel);

  const settle = useEffectEvent((mayContinue: boolean) => {
    if (getRouteName() === APPOINTMENT_TUNNEL) return;
    if (isOver) dispatch(resetTunnel());
    const { practitionerUrl: url, centerId } = tunnel.setup;
    if (mayContinue && url) void apiPatGetPractitionerCardHcd({ url, centerId });
  });
  useEffect(() => settle(canContinue), [canContinue]);
  return [canContinue, card] as const;
}
