import { StyleSheet } from 'react-native';
import { Avatar } from '@/components/molecules/Avatar';
import type { UserPatientProfile } from '@/models/UserPatientProfile';
import { navigation } from '@/navigation/navigation';
import { ADD_RELATIVE } from '@/navigation/routes';
import { normalize } from '@/theme/metrics';
import { AccountRow } from '../shared/AccountRow';

/** One person of the account; a press edits the profile. */
export function PatientProfileItem({ profile }: { profile: UserPatientProfile }) {
  const { id, isDefault, sex, firstName, lastName, birthDate, healthId, isCmu, isAld, address } = profile;
  const handlePress = () =>
    navigation.navigate(ADD_RELATIVE, {
      isMainRelative: isDefault,
      initialValues: {
        sex,
        firstName,
        lastName,
        birthDate,
        healthId: healthId ?? '',
        isCmu,
        isAld,
        id,
        address,
      },
    });
  return (
    <AccountRow
      title={profile.getFullName()}
      badge={<Avatar noPress upper patient={profile} sizeBadge={34} styleText={styles.initials} />}
      onPress={handlePress}
    />
  );
}

const styles = StyleSheet.create({ initials: { fontSize: normalize(11) } });
