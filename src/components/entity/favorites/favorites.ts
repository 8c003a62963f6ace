import type { CrudAction } from '@core/types';
import type { CardHcd } from '@/models/CardHcd';
import type { UserPatientProfile } from '@/models/UserPatientProfile';
import { errorCatalog, type ErrorCatalogEntry } from '@/services/errorCatalog';
import { patActions } from '@/store/resourceActions';
import { hcdIsDoctor } from '../names';

const { favoritePractitioners, favoritesActions, referringPractitioners } = patActions;
const { CANT_CREATE_FAVORITE, CANT_DELETE_FAVORITE, CANT_CREATE_REFERRING, CANT_DELETE_REFERRING } =
  errorCatalog.FAVORITE;

/** A request, and what its failure is called. */
export interface FavoriteRequest {
  action: CrudAction;
  problem: ErrorCatalogEntry;
}

export const isCenterCard = ({ type }: CardHcd): boolean => type?.toUpperCase() === 'CENTER';

/** Only doctors that the health insurance knows can be somebody's "médecin traitant". */
export const canBeReferring = (card: CardHcd): boolean =>
  !isCenterCard(card) && hcdIsDoctor(card) && Boolean(card.professional.cpsId);

/** A practitioner is a favourite at one centre, not everywhere. */
export function isFavorite(profile: UserPatientProfile, card: CardHcd): boolean {
  const centerId = card.center.id;
  if (!centerId) return false;
  if (isCenterCard(card))
    return (profile.favoriteCenters ?? []).some((favorite) => favorite.centerId === centerId);
  return (profile.favoritePractitioners ?? []).some(
    (favorite) =>
      favorite.centerId === centerId && favorite.practitionerId === card.professional.practitionerId,
  );
}

export const isReferring = ({ referringPractitioner }: UserPatientProfile, card: CardHcd): boolean =>
  Boolean(referringPractitioner?.practitionerId) &&
  referringPractitioner?.practitionerId === card.professional.practitionerId;

/** Whether the profile would lose another doctor by choosing this one. */
export const hasOtherReferring = ({ referringPractitioner }: UserPatientProfile, card: CardHcd): boolean =>
  Boolean(referringPractitioner?.cpsId) && referringPractitioner?.cpsId !== card.professional.cpsId;

const apiFavoriteAdd = (profile: UserPatientProfile, card: CardHcd, centerId: unknown): FavoriteRequest => ({
  action: favoritePractitioners.create({ cardHcdId: card.id, profileId: profile.id, centerId }),
  problem: CANT_CREATE_FAVORITE,
});

const apiFavoriteRemove = (profile: UserPatientProfile, card: CardHcd): FavoriteRequest => ({
  action: favoritePractitioners.delete('', [], {
    centerId: card.center.id,
    practitionerId: card.professional.practitionerId,
    profileId: profile.id,
  }),
  problem: CANT_DELETE_FAVORITE,
});

const apiReferringRemove = (profile: UserPatientProfile, card: CardHcd): FavoriteRequest => ({
  action: referringPractitioners.delete(card.professional.cpsId, [], { profileId: profile.id }),
  problem: CANT_DELETE_REFERRING,
});

/** A list as the body: the platform would take several profiles at once. */
function toggleCenter(profile: UserPatientProfile, card: CardHcd): FavoriteRequest {
  const isOn = isFavorite(profile, card);
  const body = [{ profileId: profile.id, type: isOn ? 'NONE' : 'FAVORITE' }];
  return {
    action: favoritesActions.create(body, { params: { centerId: card.center.id } }),
    problem: isOn ? CANT_DELETE_FAVORITE : CANT_CREATE_FAVORITE,
  };
}

/** A favourite practitioner is never also the profile's referring one. */
export function toggleFavorite(
  profile: UserPatientProfile,
  card: CardHcd,
  centerId: unknown = card.center.id,
): FavoriteRequest[] {
  if (isCenterCard(card)) return [toggleCenter(profile, card)];
  if (isFavorite(profile, card)) return [apiFavoriteRemove(profile, card)];
  const addition = apiFavoriteAdd(profile, card, centerId);
  return isReferring(profile, card) ? [addition, apiReferringRemove(profile, card)] : [addition];
}

export function toggleReferring(profile: UserPatientProfile, card: CardHcd): FavoriteRequest[] {
  if (isReferring(profile, card)) return [apiReferringRemove(profile, card)];
  const choice: FavoriteRequest = {
    action: referringPractitioners.create({
      referringPractitionerCpsId: card.professional.cpsId,
      profileId: profile.id,
      centerId: card.center.id ?? null,
    }),
    problem: CANT_CREATE_REFERRING,
  };
  return isFavorite(profile, card) ? [choice, apiFavoriteRemove(profile, card)] : [choice];
}
