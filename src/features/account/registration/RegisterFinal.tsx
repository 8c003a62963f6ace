import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { navigation } from '@/navigation/navigation';
import type { RouteParams } from '@/navigation/routeParams';
import { AddRelative } from '../profiles/AddRelative';
import { returnToBooking } from '../shared/returnToBooking';

export interface RegisterFinalProps {
  /** True for a registration in the middle of a booking, which then goes on. */
  doNotRedirectHome?: boolean;
  /** As a screen, it has its parameters here. */
  route?: { params?: RouteParams['register_final'] };
}

/** The last step of the registration: the patient's own profile. */
export function RegisterFinal({ route, ...own }: RegisterFinalProps) {
  const { doNotRedirectHome } = route?.params ?? own;
  // The new account takes this screen away: what counts is whether it was in front until then.
  const isInFront = useRef(true);
  const isFocused = useIsFocused();
  useEffect(() => {
    isInFront.current = isFocused;
  }, [isFocused]);

  const handleSuccess = () => {
    // Who has gone elsewhere while the answer was on its way stays there.
    if (!isInFront.current) return;
    if (!returnToBooking() && !doNotRedirectHome) setTimeout(navigation.backToHome, 200);
  };
  return <AddRelative title="Finalisez votre inscription" isMainRelative onSuccess={handleSuccess} />;
}
