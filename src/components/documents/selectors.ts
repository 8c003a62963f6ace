import type { RootState } from '@/store/types';

/** The signed-in account. */
export const selectorPatientAccount = ({ users }: RootState) => users.item;

/** The people of the account; none while nobody is signed in. */
export const selectorPatientProfiles = (state: RootState) =>
  selectorPatientAccount(state)?.userPatientInformation?.userPatientProfiles;
