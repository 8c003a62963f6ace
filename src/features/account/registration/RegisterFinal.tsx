import { navigation } from '@/navigation/navigation';
import { AddRelative } from '../profiles/AddRelative';
import { returnToBooking } from './returnToBooking';

export interface RegisterFinalProps {
  /** True for a registration in the middle of a booking, which then goes on. */
  doNotRedirectHome?: boolean;
  /** As a screen, it has its parameters here. */
  route?: { params?: { doNotRedirectHome?: boolean } };
}

/** The last step of the registration: the patient's own profile. */
export function RegisterFinal({ route, ...own }: RegisterFinalProps) {
  const { doNotRedirectHome } = route?.params ?? own;
  const handleSuccess = () => {
    if (doNotRedirectHome) returnToBooking();
    else setTimeout(navigation.backToHome, 200);
  };
  return <AddRelative title="Finalisez votre inscription" isMainRelative onSuccess={handleSuccess} />;
}
