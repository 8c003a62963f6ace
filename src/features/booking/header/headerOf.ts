import { chosenTime, isVideo } from '@/components/booking/availabilities';
import type { CardHcd } from '@/models/CardHcd';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { Practitioner } from '@/models/Practitioner';
import { append } from '@/services/strings';
import type { TunnelState } from '@/store/slices/tunnel';

/** What the band above the steps says of the booking so far. */
export function headerOf(tunnel: TunnelState, card: CardHcd) {
  const { consultationReason, speciality, availability, practitioner } = tunnel;
  const isCenter = card.type === DataModelConstants.CENTER;
  const { substitute } = availability;

  const practitionerName =
    new Practitioner(practitioner.professional).getName() || card.professional.getName() || '';
  const centerName = card.center.name ?? '';
  return {
    title: tunnel.isPratInvisible ? centerName : practitionerName || centerName,
    subtitle: consultationReason.name || speciality.name || '',
    isTlc: isVideo(tunnel),
    isCenter,
    substituteFullName: (!isCenter && append(substitute?.firstName, substitute?.lastName)) || undefined,
    date: chosenTime(tunnel),
    s3Id: card.publicInformation.mainPicture?.s3Id,
  };
}
