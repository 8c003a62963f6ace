import type { AnyRecord, CrudAction } from '@core/types';
import { uniqBy } from '@core/utils/records';
import { dayjs } from '@/services/dates/dayjs';
import { ReduxStore } from '@/services/handles';
import { append } from '@/services/strings';
import { sharedActions } from '@/store/resourceActions';
import { refreshAccount, saveDefaultCard } from './accountRequests';
import { modelOf, type ModelSource } from './BaseModel';
import { DataModelConstants } from './constants/dataModelConstants';
import { lookForRunningSession } from './operations/videoSessions';
import { UserPatientProfile, type FavoritePractitioner } from './UserPatientProfile';
import type { VideoSession } from './VideoSession';

/** A saved payment card. The last three fields are those of `formatCard`. */
export interface PaymentCard extends AnyRecord {
  id: string;
  brand?: string;
  /** The last digits. */
  cardNumber?: string;
  expirationDate?: string;
  isDefault?: boolean;
  cardNumberHidden?: string;
  label?: string;
  isExpired?: boolean;
}

/** Stands for the default card while there is none. */
export interface NoCard extends Partial<Omit<PaymentCard, 'id'>> {
  id: false;
}

interface RegisteredPractitioner extends AnyRecord {
  practitionerId: string;
  /** The profile that registered the practitioner first. */
  patientId?: string;
}

interface UserFields {
  id?: string;
  token?: string;
  refresh?: string;
  /** The account's file key and its vector, in hexadecimal. */
  aesKey?: string;
  iv?: string;
  /** The e-mail address of the login. */
  username?: string;
  phoneNumber?: string;
  phoneCountry?: string;
  isConfirmed?: boolean;
  /** The patient has signed out, and the platform is still being told: no later start knows the account. */
  isLeaving?: boolean;
  role?: { name?: string };
  deviceTokens?: string[];
  userPatientInformation?: {
    isDemo?: boolean;
    userPatientProfiles?: UserPatientProfile[];
    userPatientStripe?: { cards?: PaymentCard[] };
  };
  userProInformation?: {
    firstName?: string;
    lastName?: string;
    associatedCenters?: { centerId: string; isDefaultCenter?: boolean }[];
    defaultPractitionerId?: string;
    substitutedPractitioners?: { practitionerId: string }[];
  };

  /** 1: the phone number awaits its confirmation; 2: the first profile is missing. */
  registerStep: false | 0 | 1 | 2;
  loggedIn: boolean;
  defaultCard: PaymentCard | NoCard | false;
  cacheRegisteredPractitioner: { refering: RegisteredPractitioner[]; favorite: RegisteredPractitioner[] };
}

/** Completes the card for its display, in place. */
export function formatCard<Card extends AnyRecord>(card: Card) {
  return Object.assign(card, {
    cardNumberHidden: `•••• •••• •••• ${card.cardNumber}`,
    label: card.cardNumber as string,
    isExpired: dayjs(card.expirationDate ?? null).isBefore(dayjs().subtract(1, 'month')),
  });
}

function findRegisteredPractitioners(
  profiles: UserPatientProfile[],
): UserFields['cacheRegisteredPractitioner'] {
  const favorite = profiles.flatMap(({ id, favoritePractitioners }) =>
    (favoritePractitioners ?? []).map((practitioner) => ({ ...practitioner, patientId: id })),
  );
  const refering = profiles.flatMap(({ id, referringPractitioner }) =>
    referringPractitioner ? [{ ...referringPractitioner, patientId: id }] : [],
  );
  return { favorite: uniqBy(favorite, 'practitionerId'), refering: uniqBy(refering, 'practitionerId') };
}

/** The signed-in account, the `item` of the slice `users`. */
export class User extends modelOf<UserFields>() {
  constructor(record?: ModelSource) {
    super(record);
    this.defaultCard = false;
    const information = this.userPatientInformation;
    if (information?.userPatientProfiles) {
      information.userPatientProfiles = information.userPatientProfiles.map(
        (profile, index) => new UserPatientProfile(profile, index),
      );
    }
    if (this.phoneNumber?.length === 9) this.phoneNumber = `0${this.phoneNumber}`;
    this.registerStep = false;
    this.loggedIn = false;
    this.checkUserState();
    this.cacheRegisteredPractitioner = findRegisteredPractitioners(this.getUserProfiles() ?? []);
  }

  // Login

  hasToken(): boolean {
    return Boolean(this.token);
  }

  hasPhoneConfirm(): boolean {
    return Boolean(this.isConfirmed);
  }

  hasProfile(): boolean {
    return Boolean(this.getUserProfiles()?.length);
  }

  /** Finds the open step of the registration: token, phone and profile are won in this order. */
  checkUserState(): 0 | 1 | 2 | boolean {
    const won = [this.hasToken(), this.hasPhoneConfirm(), this.hasProfile()];
    const step = won.filter(Boolean).length;
    if (won.slice(0, step).includes(false)) return false;
    this.loggedIn = step === 3;
    this.registerStep = step === 3 ? 0 : (step as 0 | 1 | 2);
    return this.loggedIn || this.registerStep;
  }

  isLoggedIn(): boolean {
    return Boolean(this.loggedIn);
  }

  isDemoUser(): boolean {
    return this.userPatientInformation?.isDemo ?? false;
  }

  // Profiles

  getUserProfiles(excludeDefault?: false): UserPatientProfile[] | undefined;
  getUserProfiles(excludeDefault: true): UserPatientProfile[];
  getUserProfiles(excludeDefault?: boolean): UserPatientProfile[] | undefined {
    const profiles = this.userPatientInformation?.userPatientProfiles;
    return excludeDefault === true ? (profiles ?? []).filter(({ isDefault }) => !isDefault) : profiles;
  }

  getUserProfileById(id: unknown): UserPatientProfile | false {
    const profile = id ? this.getUserProfiles()?.find((candidate) => candidate.id === id) : undefined;
    return profile ?? false;
  }

  getDefaultProfile(): UserPatientProfile | false {
    return this.getUserProfiles()?.find(({ isDefault }) => isDefault) ?? false;
  }

  getUserProfilesIds() {
    return (this.getUserProfiles() ?? []).map(({ id }) => id);
  }

  /** Those of every profile, each practitioner once per centre. */
  getFavoritePractitioners(): FavoritePractitioner[] {
    const seen = new Set<string>();
    return (this.getUserProfiles() ?? [])
      .flatMap(({ favoritePractitioners }) => favoritePractitioners ?? [])
      .filter(({ centerId, practitionerId }) => {
        const key = JSON.stringify([centerId, practitionerId]);
        return !seen.has(key) && seen.add(key);
      });
  }

  getDocumentOwner(document: AnyRecord): UserPatientProfile | false {
    return this.getUserProfileById(document.profileId);
  }

  // Cards

  getCards() {
    const cards = this.userPatientInformation?.userPatientStripe?.cards ?? [];
    return cards.filter(({ cardNumber }) => cardNumber).map((card) => formatCard(card));
  }

  getDefaultCard(): PaymentCard | NoCard {
    this.defaultCard = this.getCards().find(({ isDefault }) => isDefault === true) ?? { id: false };
    return this.defaultCard;
  }

  setDefaultCard(card: { id: PaymentCard['id'] }, onError?: CrudAction['onError']): Promise<void> {
    return saveDefaultCard(card.id, setCurrentUser, onError);
  }

  setCards(cards: PaymentCard[]): void {
    this.userPatientInformation ??= {};
    this.userPatientInformation.userPatientStripe ??= {};
    this.userPatientInformation.userPatientStripe.cards = cards;
    this.save();
  }

  removeCard(card: Partial<PaymentCard>): void {
    const cards = this.userPatientInformation?.userPatientStripe?.cards ?? [];
    if (card.id) this.setCards(cards.filter(({ id }) => id !== card.id));
    else this.save();
  }

  /** Replaces the account by what the server holds. */
  save(): void {
    void refreshAccount(setCurrentUser);
  }

  // Names and contact

  getFullName(): string {
    const { firstName, lastName } = this.userProInformation ?? {};
    const profile = this.getDefaultProfile();
    return (
      append(firstName?.trim(), lastName?.trim()) || (profile ? profile.getFullName() : (this.username ?? ''))
    );
  }

  getEmail(): string | undefined {
    return this.username;
  }

  getPhone(): string {
    return this.phoneNumber ?? '';
  }

  /** The login's answer arrives before the profiles may be read, so the look waits a moment. */
  checkExistingVideoSessions(onAnswer?: (session?: VideoSession) => void, isWanted?: () => boolean): void {
    setTimeout(() => {
      if (this.getUserProfiles() && this.isLoggedIn()) lookForRunningSession(onAnswer, isWanted);
    }, 500);
  }

  // The practitioners' side

  isSubstitute(): boolean {
    return this.role?.name === DataModelConstants.SUBSTITUTE_PRACTITIONER;
  }

  isSecretary(): boolean {
    return this.role?.name === DataModelConstants.SECRETARY;
  }

  getSubstitueData() {
    if (!this.isSubstitute()) return {};
    const { firstName, lastName } = this.userProInformation ?? {};
    return { firstName, lastName, userId: this.id };
  }

  getDefaultPractitionerId(): string | undefined {
    const { substitutedPractitioners, defaultPractitionerId } = this.userProInformation ?? {};
    return this.isSubstitute() ? substitutedPractitioners?.[0]?.practitionerId : defaultPractitionerId;
  }

  getPractitionerId(): string | false {
    return this.userProInformation?.defaultPractitionerId || false;
  }

  getDefaultCenterId(): string | false {
    const centers = this.userProInformation?.associatedCenters ?? [];
    const center = centers.find(({ isDefaultCenter }) => isDefaultCenter === true) ?? centers[0];
    return center?.centerId ?? false;
  }

  getAllCenters(): string[] {
    return (this.userProInformation?.associatedCenters ?? []).map(({ centerId }) => centerId);
  }
}

/** Makes the record the signed-in account. */
export function setCurrentUser(record: ModelSource): void {
  ReduxStore.current?.dispatch(sharedActions.usersLoginActions.setItem(new User(record)));
}
