import { useEffect, useMemo } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { CardHcd } from '@/models/CardHcd';
import { setupTunnel } from '@/store/slices/tunnelActions';

/** The tunnel with its card, which is a plain record after a restart and empty once the appointment is booked. */
export function useBookedCard() {
  const dispatch = useAppDispatch();
  const tunnel = useAppSelector((state) => state.tunnel);
  const isDemoUser = useAppSelector(({ users }) => users.item?.userPatientInformation?.isDemo);
  const item = useMemo(
    () => (tunnel.item instanceof CardHcd ? tunnel.item : new CardHcd(tunnel.item)),
    [tunnel.item],
  );

  useEffect(() => {
    if (!item.getId()) return;
    const setup = {
      practitionerId: item.professional.practitionerId,
      practitionerUrl: item.url,
      centerId: item.center.id,
      picture: item.getMainPicture(),
      tunnelStartDate: new Date().toISOString(),
    };
    dispatch(setupTunnel(setup));
  }, [dispatch, item]);

  const isBypassed =
    isDemoUser === true || item.professional.isDemo === true || item.settings.maxTeleconsultationPrice === 0;
  return { tunnel, item, isBypassed };
}
