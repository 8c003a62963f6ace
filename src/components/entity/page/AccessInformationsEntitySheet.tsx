import { memo } from 'react';
import { useIsNotHuawei } from '@/hooks/googleServices';
import type { CardHcd } from '@/models/CardHcd';
import { AccessMap } from './AccessMap';
import { CenterInformations } from './CenterInformations';
import {
  isPractitionerCard,
  placeAddress,
  placeName,
  placeOf,
  placePosition,
  practicalInformation,
  type Place,
} from './place';
import { PlaceSwitch } from './PlaceSwitch';
import { SectionBox, SectionGroup } from './Section';

export interface AccessInformationsEntitySheetProps {
  /** Absent or empty while its appointment is loading. */
  cardHcdSelected?: Partial<CardHcd> | null;
  /** Every place of the practitioner, and his or her cards there: with two or more, the patient can change the place. */
  centersTree?: Place[];
  cardHcds?: CardHcd[];
  isFromAppointmentDetails?: boolean;
}

/** Where the practitioner or centre is, how to get there and how to get in. */
export const AccessInformationsEntitySheet = memo(function AccessInformationsEntitySheet({
  cardHcdSelected,
  centersTree = [],
  cardHcds = [],
  isFromAppointmentDetails = false,
}: AccessInformationsEntitySheetProps) {
  const canShowMaps = useIsNotHuawei();
  const center = placeOf(cardHcdSelected, centersTree);
  const position = placePosition(center);
  const address = center?.publicInformation?.address?.fullAddress ?? placeAddress(center) ?? '';
  if (!position && !address && !placeName(center) && practicalInformation(center).length === 0) return null;
  return (
    <>
      <SectionBox>
        <SectionGroup title="Accès" iconName="building">
          {centersTree.length > 1 ? (
            <PlaceSwitch places={centersTree} cards={cardHcds} selectedId={center?.id} />
          ) : null}
          <CenterInformations
            center={center}
            isCenter={!isPractitionerCard(cardHcdSelected)}
            isFromAppointmentDetails={isFromAppointmentDetails}
          />
        </SectionGroup>
      </SectionBox>
      {position && canShowMaps ? (
        <AccessMap {...position} name={placeName(center)} address={address} />
      ) : null}
    </>
  );
});
