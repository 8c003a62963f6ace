import { useEffect, useMemo } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/hooks/store';
import { CardHcd } from '@/models/CardHcd';
import { serverNow } from '@/services/dates';
import { setupTunnel } from '@/store/slices/tunnelActions';
import type { RootState } from '@/store/types';

/** The tunnel with its card, which is a plain record after a restart and empty once the appointment is booked. */
export function useBookedCard() {
  const store = useStore<RootState>();
  const tunnel = useAppSelector((state) => state.tunnel);
  const isDemoUser = useAppSelector(({ users }) => users.item?.userPatientInformation?.isDemo);
  const item = useMemo(
    () => (tunnel.item instanceof CardHcd ? tunnel.item : new CardHcd(tunnel.item)),
    [tunnel.item],
  );

  useEffect(() => {
    if (!item.getId()) return undefined;
    const setup = {
      practitionerId: item.professional.practitionerId,
      practitionerUrl: item.url,
      centerId: item.center.id,
      picture: item.getMainPicture(),
      tunnelStartDate: new Date(serverNow()).toISOString(),
    };
    store.dispatch(setupTunnel(setup));
    // Only a booking that was cut off goes on by itself, not one that the patient has left.
    return () => {
      if (store.getState().tunnel.setup === setup) store.dispatch(setupTunnel({}));
    };
  }, [store, item]);

  const isBypassed =
    isDemoUser === true || item.professional.isDemo === true || item.settings.maxTeleconsultationPrice === 0;
  return { tunnel, item, isBypassed };
}
