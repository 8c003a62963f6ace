import { navigation } from '@/navigation/navigation';
import { MENU_PAYMENT_INFORMATION } from '@/navigation/routes';
import { AccountRow } from '../shared/AccountRow';
import { MenuSection } from './MenuSection';

export const PatientAccountPayment = () => (
  <MenuSection title="Paiement">
    <AccountRow
      title="Mes moyens de paiement"
      icon="payment"
      iconType="MaterialIcons"
      onPress={() => navigation.navigate(MENU_PAYMENT_INFORMATION)}
    />
  </MenuSection>
);
