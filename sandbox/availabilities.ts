import { digits, id, oneOf, optional, repeated, time } from './checks';
import { firstSlot, kindsOf, type Slot, type SlotKind } from './data/slots';
import { nextDays, placeQuery, practicesAt, takenSlots } from './practices';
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
      const practices = practicesAt(call);
      const reason = practices
        .flatMap(({ reasons }) => reasons)
        .find(({ id, name }) => id === query.consultationReasonId || name === query.consultationReasonName);
      const kinds = kindsOf(reason).filter((kind) => !query.types || [query.types].flat().includes(kind));
      const days = nextDays(
        practices,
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
};
