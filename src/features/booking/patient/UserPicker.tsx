import { useLogin } from '@/hooks/useLogin';
import type { TunnelPickerProps } from '../TunnelPickerProps';
import { AuthenticationPicker } from './AuthenticationPicker';
import { PatientPicker } from './PatientPicker';

/** Chooses for whom the appointment is, after a login when nobody is signed in. */
export function UserPicker(props: TunnelPickerProps) {
  const [, isLoggedIn] = useLogin();
  return isLoggedIn ? <PatientPicker {...props} /> : <AuthenticationPicker />;
}
