import { StyleSheet, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import substitutePicture from '@/assets/images/img/substitute.png';
import { AvatarProPat } from '@/components/entity/card/AvatarProPat';
import { Avatar } from '@/components/molecules/Avatar';
import { useProfiles } from '@/hooks/useProfiles';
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
  const profiles = useProfiles();
  const hasBadge = profiles.length > 1 && !!patient.firstName;
  // The account knows the colour also of who has just been added to it.
  const profile = profiles.find(({ id }) => id === patient.id);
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
          <Avatar
            noPress
            sizeBadge={22}
            patient={profile ?? new UserPatientProfile(patient, patient.index)}
          />
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  badge: { position: 'absolute', top: -2, left: -2 },
});
