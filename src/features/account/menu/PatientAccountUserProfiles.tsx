import type { UserPatientProfile } from '@/models/UserPatientProfile';
import { navigation } from '@/navigation/navigation';
import { ADD_RELATIVE } from '@/navigation/routes';
import { t } from '@/services/translation';
import { AccountRow } from '../shared/AccountRow';
import { MenuSection } from './MenuSection';
import { PatientProfileItem } from './PatientProfileItem';

/** The relatives for whom the patient books, and the way to add one. */
export function PatientAccountUserProfiles({ userProfiles }: { userProfiles: UserPatientProfile[] }) {
  return (
    <MenuSection title="Identité de mes proches">
      {userProfiles.map((profile) => (
        <PatientProfileItem key={profile.id} profile={profile} />
      ))}
      <AccountRow
        title={t('addRelative')}
        icon="plus"
        iconType="FontAwesome"
        action={false}
        onPress={() => navigation.navigate(ADD_RELATIVE)}
      />
    </MenuSection>
  );
}
