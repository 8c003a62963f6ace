import type { AnyRecord } from '@core/types';
import type { CardHcd } from '@/models/CardHcd';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import type { MapMarker } from '@/platform/map/types';
import type { TunnelState } from '@/store/slices/tunnel';

/** Which sites, and which practitioners there, take the chosen reason. */
export const placeQuery = (rootCenterId: string | undefined, tunnel: TunnelState): AnyRecord => ({
  rootCenterId,
  consultationReasonName: tunnel.consultationReason.name,
  ...(tunnel.speciality.id && { specialityId: tunnel.speciality.id }),
});

/** A site without a known location stays in the list alone. */
export const markersOf = (sites: readonly CardHcd[]): MapMarker[] =>
  sites.flatMap((site, index) => {
    const { x, y } = site.publicInformation.address?.location ?? {};
    if (x === undefined || y === undefined) return [];
    const name = site.getName() || (site.name ?? '');
    return {
      id: String(index),
      latitude: y,
      longitude: x,
      kind: 'practitioner' as const,
      label: name,
      callout: { title: name, description: name },
    };
  });

export interface OfferedPractitioners {
  /** Somebody takes the reason that way. */
  isBookable: boolean;
  /** Those whom patients may choose; none when the centre assigns one itself. */
  offered: CardHcd[];
}

export function offeredPractitioners(cards: readonly CardHcd[], selectedType?: string): OfferedPractitioners {
  const isVideo = selectedType === DataModelConstants.TELECONSULTATION;
  const bookable = cards.filter(
    ({ settings }) => (isVideo ? settings.isTeleconsultation : settings.isOnlineAppointment) === true,
  );
  return {
    isBookable: bookable.length > 0,
    offered: bookable.filter(({ settings }) => settings.isVisibleOnline === true),
  };
}
