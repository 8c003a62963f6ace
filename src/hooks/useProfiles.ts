import type { RootState } from '@/store/types';
import { useAppSelector } from './store';

/** The signed-in account. */
export const selectorPatientAccount = ({ users }: RootState) => users.item;

export const selectorPatientProfiles = (state: RootState) =>
  selectorPatientAccount(state)?.userPatientInformation?.userPatientProfiles;

/** The people of the account; none while nobody is signed in. */
export const useProfiles = () => useAppSelector(selectorPatientProfiles) ?? [];
