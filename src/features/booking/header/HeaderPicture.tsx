import { StyleSheet, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import substitutePicture from '@/assets/images/img/substitute.png';
import { AvatarProPat } from '@/components/entity/card/AvatarProPat';
import { Avatar } from '@/components/molecules/Avatar';
import { useAppSelector } from '@/hooks/store';
import { UserPatientProfile } from '@/models/UserPatientProfile';
import type { TunnelState } from '@/store/slices/tunnel';

const SIZE = 55;

interface HeaderPictureProps {
  s3Id?: string;
  isCenter: boolean;
  isSubstitute: boolean;
  patient: TunnelState['patient'];
  badgeDelay: number;
}

/** Who is booked, with the patient's initials once an account of several profiles has one chosen. */
export function HeaderPicture({ s3Id, isCenter, isSubstitute, patient, badgeDelay }: HeaderPictureProps) {
  const profiles = useAppSelector(({ users }) => users.item?.userPatientInformation?.userPatientProfiles);
  const hasBadge = !!patient.firstName && (profiles?.length ?? 0) > 1;
  return (
    <View>
      <AvatarProPat
        source={isSubstitute ? undefined : s3Id}
        standIn={isSubstitute ? substitutePicture : undefined}
        type={isCenter ? 'center' : 'practitioner'}
        style={styles.picture}
      />
      {hasBadge ? (
        <Animated.View entering={ZoomIn.duration(1500).delay(badgeDelay)} style={styles.badge}>
          <Avatar noPress sizeBadge={22} patient={new UserPatientProfile(patient, patient.index)} />
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  badge: { position: 'absolute', top: -2, left: -2 },
});
