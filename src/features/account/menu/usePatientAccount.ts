import { useAppSelector } from '@/hooks/store';
import { userLogout } from '@/models/session';
import type { UserPatientProfile } from '@/models/UserPatientProfile';
import { resetNavigationStack } from '@/navigation/navigation';

/** The patient's own profile, those of the relatives, and the way out. */
export function usePatientAccount(): [UserPatientProfile | undefined, UserPatientProfile[], () => void] {
  const user = useAppSelector((state) => state.users.item);

  const handleLogout = () => userLogout(() => void setTimeout(resetNavigationStack, 10));

  const relatives = user?.getUserProfiles()?.filter(({ isDefault }) => isDefault === false) ?? [];
  return [user?.getDefaultProfile() || undefined, relatives, handleLogout];
}
