import { useListRead } from '@/hooks/useListRead';
import { useAppSelector } from '@/hooks/store';
import type { CardHcd } from '@/models/CardHcd';
import type { ConsultationReasonRecord } from '@/models/ConsultationReason';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { patActions } from '@/store/resourceActions';
import type { TunnelState } from '@/store/slices/tunnel';

/** The reasons on the practitioner's card, or those that the centre offers for the speciality. */
export function useReasons(item: CardHcd, { speciality, consultationReason }: TunnelState) {
  const isCenter = item.type === DataModelConstants.CENTER;
  const page = useAppSelector(({ hcd }) => hcd.item);
  const { items, isLoading, failure, retry } = useListRead<ConsultationReasonRecord>(
    patActions.consultationReasonsActions,
    isCenter ? { specialityId: speciality.id, rootCenterId: item.center.id } : undefined,
    consultationReason.date,
  );
  if (isCenter) return { reasons: items, isLoading, failure, retry };

  // A card from a list may lack what its page has read. At another centre the practitioner has other reasons.
  const isSame =
    page?.professional.practitionerId === item.professional.practitionerId &&
    page?.center.id === item.center.id;
  const reasons: ConsultationReasonRecord[] =
    item.consultationReasons ?? (isSame ? page?.consultationReasons : undefined) ?? [];
  return { reasons, isLoading: false, failure: undefined, retry };
}
