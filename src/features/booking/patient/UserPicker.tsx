import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useLogin } from '@/hooks/useLogin';
import type { RouteParams } from '@/navigation/routeParams';
import type { TunnelPickerProps } from '../TunnelPickerProps';
import { AuthenticationPicker } from './AuthenticationPicker';
import { PatientPicker } from './PatientPicker';

/** Chooses for whom the appointment is, after a login when nobody is signed in. */
export function UserPicker(props: TunnelPickerProps) {
  const [, isLoggedIn] = useLogin();
  const screen = useNavigation<NavigationProp<RouteParams>>();
  const hasLeftToLogin = useRef(false);

  // The login goes home, and the booking may wait in another tab.
  const comeBack = useEffectEvent(() => {
    if (!hasLeftToLogin.current) return;
    hasLeftToLogin.current = false;
    screen.navigate('appointment_tunnel', undefined, { merge: true });
  });
  useEffect(() => {
    if (!isLoggedIn) return undefined;
    const next = setTimeout(comeBack);
    return () => clearTimeout(next);
  }, [isLoggedIn]);

  if (isLoggedIn) return <PatientPicker {...props} />;
  return (
    <AuthenticationPicker
      onLeave={() => {
        hasLeftToLogin.current = true;
      }}
    />
  );
}
