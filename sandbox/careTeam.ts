import type { AnyRecord } from '../core/types';
import { profileOf } from './accounts';
import { id, list, nullable, oneOf, optional, record, repeated } from './checks';
import { centerCard, practiceCard } from './data/cards';
import { favoriteCenterOf, favoriteOf, referringOf } from './data/careTeams';
import { nextDaysOnCard, takenSlots } from './practices';
import { found, listOf, page, type Call, type Routes } from './route';

const isSamePlace = (a: AnyRecord, b: AnyRecord) =>
  a.practitionerId === b.practitionerId && a.centerId === b.centerId;

/** Who treats the account's people: those they have seen, chosen or follow. */
function membersOf({ state, account }: Call) {
  const profiles: AnyRecord[] = account.record.userPatientInformation.userPatientProfiles;
  const { practices, centers } = state.directory;
  const seen = state.appointments
    .filter(({ owner }) => owner === account.record.id)
    .map(({ practice }) => practice);
  const chosen = practices.filter(({ practitioner, center, isDefault }) =>
    profiles.some(
      ({ favoritePractitioners, referringPractitioner }) =>
        (isDefault && referringPractitioner?.practitionerId === practitioner.id) ||
        favoritePractitioners.some((one: AnyRecord) =>
          isSamePlace(one, { practitionerId: practitioner.id, centerId: center.id }),
        ),
    ),
  );
  const followed = centers.filter(({ id: centerId }) =>
    profiles.some(({ favoriteCenters }) =>
      favoriteCenters.some((one: AnyRecord) => one.centerId === centerId),
    ),
  );
  return { practices: [...new Set([...seen, ...chosen])], centers: followed };
}

export const careTeamRoutes: Routes = {
  'GET pat/care-team/availabilities': {
    needs: 'patient',
    query: listOf({ practitionerIds: optional(repeated(id)) }),
    answer(call) {
      const { state, query } = call;
      const isTaken = takenSlots(state);
      const wanted = query.practitionerIds && [query.practitionerIds].flat();
      const { practices, centers } = membersOf(call);
      const people = practices
        .filter(({ practitioner }) => !wanted || wanted.includes(practitioner.id))
        .map((practice) => ({
          card: practiceCard(practice, isTaken),
          nextAvailabilities: nextDaysOnCard([practice], isTaken),
        }));
      const places = centers.map((center) => ({
        card: centerCard(center, state.directory, isTaken),
        nextAvailabilities: [],
      }));
      return page([...people, ...(wanted ? [] : places)], query);
    },
  },

  'POST pat/favorite-practitioners': {
    needs: 'patient',
    // The card names the centre, too.
    body: record({ cardHcdId: id, profileId: id, centerId: nullable((value, at) => value && id(value, at)) }),
    answer(call) {
      const practice = found(
        call.state.directory.practices.find((one) => one.id === call.body.cardHcdId),
        'this card',
      );
      const favorite = favoriteOf(practice);
      const profile = profileOf(call, call.body.profileId);
      const others = profile.favoritePractitioners.filter((one: AnyRecord) => !isSamePlace(one, favorite));
      profile.favoritePractitioners = [...others, favorite];
    },
  },
  'DELETE pat/favorite-practitioners': {
    needs: 'patient',
    query: { centerId: id, practitionerId: id, profileId: id },
    answer(call) {
      const profile = profileOf(call, call.query.profileId);
      profile.favoritePractitioners = profile.favoritePractitioners.filter(
        (one: AnyRecord) => !isSamePlace(one, call.query),
      );
    },
  },
  'POST pat/favorite': {
    needs: 'patient',
    query: { centerId: id },
    body: list(record({ profileId: id, type: oneOf('FAVORITE', 'NONE') })),
    answer(call) {
      const { centerId } = call.query;
      const center = found(
        call.state.directory.centers.find((one) => one.id === centerId),
        'this centre',
      );
      for (const { profileId, type } of call.body as unknown as AnyRecord[]) {
        const profile = profileOf(call, profileId);
        const others = profile.favoriteCenters.filter((one: AnyRecord) => one.centerId !== centerId);
        profile.favoriteCenters = type === 'FAVORITE' ? [...others, favoriteCenterOf(center)] : others;
      }
    },
  },
  'POST pat/referring-practitioners': {
    needs: 'patient',
    body: record({ referringPractitionerCpsId: id, profileId: id, centerId: nullable(id) }),
    answer(call) {
      const { referringPractitionerCpsId: cpsId, profileId } = call.body;
      const practitioner = found(
        call.state.directory.practitioners.find((one) => one.cpsId === cpsId),
        'this practitioner',
      );
      profileOf(call, profileId).referringPractitioner = referringOf(practitioner);
    },
  },
  'DELETE pat/referring-practitioners/:cpsId': {
    needs: 'patient',
    query: { profileId: id },
    answer(call) {
      profileOf(call, call.query.profileId).referringPractitioner = null;
    },
  },
};
