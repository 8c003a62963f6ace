import { StyleSheet, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { Icon } from '@/components/atoms/Icon';
import { Avatar } from '@/components/molecules/Avatar';
import { Image } from '@/components/molecules/Image';
import { useAppSelector } from '@/hooks/store';
import { UserPatientProfile } from '@/models/UserPatientProfile';
import { getAvatarURL, getDefaultImage } from '@/services/pictures';
import type { TunnelState } from '@/store/slices/tunnel';
import { colors } from '@/theme/colors';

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
      {isSubstitute ? (
        <View style={[styles.picture, styles.substitute]}>
          <Icon name="account-switch" type="MaterialCommunityIcons" size={30} color={colors.trueWhite} />
        </View>
      ) : (
        <Image
          source={s3Id ? { uri: getAvatarURL(s3Id) } : getDefaultImage(isCenter ? 'center' : 'practitioner')}
          style={styles.picture}
        />
      )}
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
  substitute: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.primary },
  badge: { position: 'absolute', top: -2, left: -2 },
});
