import { navigation } from '@/navigation/navigation';
import { CHANGE_EMAIL, CHANGE_PASSWORD, CHANGE_PHONE_NUMBER } from '@/navigation/routes';
import { AccountRow } from '../shared/AccountRow';
import { MenuSection } from './MenuSection';

/** What the patient signs in with. */
export const PatientAccountInformations = () => (
  <MenuSection title="Informations du compte">
    <AccountRow
      title="Email"
      icon="email"
      iconType="MaterialCommunityIcons"
      onPress={() => navigation.navigate(CHANGE_EMAIL)}
    />
    <AccountRow
      title="Téléphone"
      icon="phone"
      iconType="FontAwesome"
      onPress={() => navigation.navigate(CHANGE_PHONE_NUMBER)}
    />
    <AccountRow
      title="Mot de passe"
      icon="lock"
      iconType="FontAwesome"
      onPress={() => navigation.navigate(CHANGE_PASSWORD)}
    />
  </MenuSection>
);
