import { heightBottomTab } from '@/components/organisms/TabBar';
import { AccountPage } from './shared/AccountPage';
import { CardForm } from '@/components/payments/CardForm';

/** The account's payment cards. */
export const PaymentInformations = () => (
  // The tab bar floats over the page.
  <AccountPage style={{ paddingBottom: heightBottomTab + 24 }}>
    <CardForm />
  </AccountPage>
);
