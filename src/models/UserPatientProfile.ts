import type { LegacyActionSet } from '@core/actions/actionsGenerator';
import { serialActions } from '@core/serial/serialActions';
import type { AnyAction, AnyRecord, Id } from '@core/types';
import { dayjs } from '@/services/dates/dayjs';
import { ReduxStore } from '@/services/handles';
import { patActions } from '@/store/resourceActions';
import { randomColorsLightArray } from '@/theme/colors';
import { modelOf, type ModelSource } from './BaseModel';
import type { AddressRecord } from './records';

type Dispatch = (action: AnyAction) => unknown;
type Callback = () => void;

export interface FavoritePractitioner extends AnyRecord {
  practitionerId: string;
  centerId?: string;
  firstName?: string;
  lastName?: string;
  centerName?: string;
}

export interface ReferringPractitioner extends AnyRecord {
  practitionerId: string;
  cpsId?: string;
  lastName?: string;
}

interface ProfileFields {
  id?: string;
  /** The profile of the account's holder; the others are relatives. */
  isDefault?: boolean;
  firstName?: string;
  lastName?: string;
  username?: string;
  sex?: string;
  birthDate?: string;
  healthId?: string;
  isCmu?: boolean;
  isAld?: boolean;
  address?: AddressRecord;
  favoritePractitioners?: FavoritePractitioner[];
  favoriteCenters?: { centerId: string }[];
  referringPractitioner?: ReferringPractitioner;
  /** The position in the account's list, from 0. */
  index: number;
}

interface ProfileChange {
  actionSet: LegacyActionSet;
  actionType: 'create' | 'delete';
  id?: Id;
  /** The body of a creation, the query of a deletion. */
  payload: AnyRecord;
  callback?: Callback;
}

/** One person of the account. */
export class UserPatientProfile extends modelOf<ProfileFields>() {
  constructor(record?: ModelSource, index?: number) {
    super(record);
    this.index = index ?? this.index ?? 0;
  }

  getFullName(): string {
    const firstName = this.firstName ?? '';
    return this.lastName ? `${firstName} ${this.lastName.toUpperCase()}` : firstName;
  }

  getColor(): string {
    return randomColorsLightArray[this.index % randomColorsLightArray.length]!;
  }

  isOlder(years: number): boolean {
    return dayjs()
      .subtract(years, 'year')
      .isAfter(dayjs(this.birthDate ?? null));
  }

  isMajor(): boolean {
    return this.isOlder(18);
  }

  isMyFavoritePrat(practitionerId: unknown): boolean {
    return (this.favoritePractitioners ?? []).some((favorite) => favorite.practitionerId === practitionerId);
  }

  isMyReferringPrat(cpsId: unknown): boolean {
    return Boolean(this.referringPractitioner) && this.referringPractitioner?.cpsId === cpsId;
  }

  createFavoritePractitioner(dispatch: Dispatch, cardHcdId: string, callback?: Callback): void {
    const payload = { cardHcdId, profileId: this.id };
    const actionSet = patActions.favoritePractitioners;
    this.updateProfileItem(dispatch, { actionSet, actionType: 'create', payload, callback });
  }

  deleteFavoritePrat(
    dispatch: Dispatch,
    practitionerId: string,
    centerId: string,
    callback?: Callback,
  ): void {
    const payload = { centerId, practitionerId, profileId: this.id };
    const actionSet = patActions.favoritePractitioners;
    this.updateProfileItem(dispatch, { actionSet, actionType: 'delete', id: '', payload, callback });
  }

  createReferringPrat(dispatch: Dispatch, referringPractitionerCpsId: string, callback?: Callback): void {
    const payload = { referringPractitionerCpsId, profileId: this.id };
    const actionSet = patActions.referringPractitioners;
    this.updateProfileItem(dispatch, { actionSet, actionType: 'create', payload, callback });
  }

  deleteReferringPrat(dispatch: Dispatch, id: string, callback?: Callback): void {
    const actionSet = patActions.referringPractitioners;
    const payload = { profileId: this.id };
    this.updateProfileItem(dispatch, { actionSet, actionType: 'delete', id, payload, callback });
  }

  /** The account is read again also after a refusal: it then shows what the server holds. */
  updateProfileItem(
    dispatch: Dispatch,
    { actionSet, actionType, id, payload, callback }: ProfileChange,
  ): void {
    const steps = [
      () => (actionType === 'create' ? actionSet.create(payload) : actionSet.delete(id, [], payload)),
      () => ReduxStore.current?.getState().users.item?.save(),
      () => callback?.(),
    ];
    dispatch(serialActions.serial(steps, false));
  }
}
