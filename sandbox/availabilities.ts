import type { AnyRecord } from '../core/types';
import { digits, id, oneOf, optional, repeated, time } from './checks';
import { practiceCard } from './data/cards';
import { firstSlot, kindsOf, type Slot, type SlotKind } from './data/slots';
import { nextDays, nextDaysOnCard, placeQuery, practicesAt, takenSlots } from './practices';
import { listOf, page, type Routes } from './route';

/** When practitioners can be seen. */
export const availabilityRoutes: Routes = {
  'GET pat-public/availabilities-grouped': {
    query: {
      ...placeQuery,
      centerId: id,
      consultationReasonId: optional(id),
      from: time,
      nbDays: digits,
      types: optional(repeated(oneOf('PHYSICAL', 'TELECONSULTATION'))),
    },
    answer(call) {
      const { state, query } = call;
      const reason = state.directory.reasons.find(({ id }) => id === query.consultationReasonId);
      const kinds = kindsOf(reason).filter((kind) => !query.types || [query.types].flat().includes(kind));
      const days = nextDays(
        practicesAt(call),
        kinds,
        Date.parse(query.from),
        Number(query.nbDays),
        takenSlots(state),
      );
      const offered = (slot: Slot) => ({ ...slot, consultationReasonId: reason?.id });
      return page(
        days.map((day) => ({ ...day, availabilities: day.availabilities.map(offered) })),
        query,
      );
    },
  },
  'GET pat-public/availability-closests': {
    query: listOf({ centerId: id, practitionerId: optional(id), from: time }),
    answer(call) {
      const isTaken = takenSlots(call.state);
      const closest = (kind: SlotKind) =>
        practicesAt(call)
          .flatMap((practice) => firstSlot(practice, kind, isTaken, Date.parse(call.query.from)) ?? [])
          .toSorted((a, b) => a.startDateTime.localeCompare(b.startDateTime))
          .at(0);
      const closestPhysicalAvailability = closest('PHYSICAL');
      const closestTeleconsultationAvailability = closest('TELECONSULTATION');
      const availabilityCount = [closestPhysicalAvailability, closestTeleconsultationAvailability].filter(
        Boolean,
      ).length;
      return { availabilityCount, closestPhysicalAvailability, closestTeleconsultationAvailability };
    },
  },

  'GET pat/care-team/availabilities': {
    needs: 'patient',
    query: listOf({ practitionerIds: optional(repeated(id)) }),
    answer({ state, account, query }) {
      const isTaken = takenSlots(state);
      const wanted = query.practitionerIds && [query.practitionerIds].flat();
      const favorites = account.record.userPatientInformation.userPatientProfiles.flatMap(
        (profile: AnyRecord) => profile.favoritePractitioners,
      );
      const own = state.appointments
        .filter(({ owner }) => owner === account.record.id)
        .map(({ practice }) => practice);
      const liked = state.directory.practices.filter(({ practitioner, center }) =>
        favorites.some(
          (one: AnyRecord) => one.practitionerId === practitioner.id && one.centerId === center.id,
        ),
      );
      const team = [...new Set([...own, ...liked])].filter(
        ({ practitioner }) => !wanted || wanted.includes(practitioner.id),
      );
      return page(
        team.map((practice) => ({
          card: practiceCard(practice, isTaken),
          nextAvailabilities: nextDaysOnCard(practice, isTaken),
        })),
        query,
      );
    },
  },
};
