/*
 * Chooses the picture for an appointment: the practitioner's own, or a bundled image as soon as a
 * substitute is named, so that the practitioner's photo isn't taken for the substitute's.
 */
import type { ImageStyle, StyleProp } from 'react-native';
import substitutePicture from '@/assets/images/img/substitute.png';
import { AvatarProPat } from '@/components/entity/card/AvatarProPat';
import type { CardHcd } from '@/models/CardHcd';

export interface AppointmentPictureProps {
  /**
   * Its type is passed on even when a substitute takes over.
   */
  practitioner?: CardHcd;
  /** Who sees the patient instead: nobody has a picture of them. */
  substitutePractitioner?: string | false;
  style?: StyleProp<ImageStyle>;
}

export const AppointmentPicture = ({
  practitioner,
  substitutePractitioner,
  style,
}: AppointmentPictureProps) => (
  <AvatarProPat
    source={substitutePractitioner ? undefined : practitioner?.publicInformation.mainPicture?.s3Id}
    standIn={substitutePractitioner ? substitutePicture : undefined}
    type={practitioner?.type}
    style={style}
  />
);
