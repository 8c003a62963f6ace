import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { unexplained } from '@core/rest/httpError';
import type { AnyRecord, Id } from '@core/types';
import { apiAppointmentCreate, finishBooking } from '@/models/operations/appointments';
import { FEATURES, logFirebaseEvent } from '@/services/analytics';
import { showWaiting } from '@/services/messages';
import type { RootState } from '@/store/types';
import { useRefusalSheet } from '../refusal/useRefusalSheet';
import { appointmentBody, type AppointmentCreateBody } from './appointmentBody';
import { failureToTell } from './failureToTell';
import {
  findAfterFailure,
  findBeforeSending,
  findUnanswered,
  isSameBooking,
  noteMade,
  noteSent,
  tellOfFound,
  type FoundBooking,
} from './unansweredBookings';

export interface CreationOptions {
  onSuccess?: (created: AnyRecord) => void;
  /** Leaves the tunnel as it is: more is to be booked from the same answers. */
  withoutTunnelReset?: boolean;
}

/** What to do for the new booking, now that earlier ones turn out to be made. */
function adviceFor(body: AppointmentCreateBody, others: readonly FoundBooking[]): string {
  const isSlotTaken = others.some(({ booking }) => isSameBooking({ ...booking, profileId: undefined }, body));
  return isSlotTaken
    ? "Pour prendre aussi le nouveau rendez-vous, choisissez d'abord un autre horaire."
    : 'Si vous voulez aussi le nouveau rendez-vous, confirmez-le encore une fois.';
}

/** Books what the tunnel holds, once, and explains a refusal. */
export function useTunnelCreation() {
  const store = useStore<RootState>();
  const showRefusal = useRefusalSheet();
  const [isCreating, setCreating] = useState(false);
  const isBusy = useRef(false);

  const handleAppointmentCreate = (appointmentIdToDelete: Id | false, options: CreationOptions = {}) => {
    if (isBusy.current) return;
    const { tunnel, users } = store.getState();
    const body = appointmentBody(tunnel, appointmentIdToDelete);

    isBusy.current = true;
    setCreating(true);
    // What the patient changed meanwhile would not be what is booked.
    const endWaiting = showWaiting();
    const end = () => {
      isBusy.current = false;
      setCreating(false);
      endWaiting();
    };

    const succeed = (created: AnyRecord) => {
      end();
      logFirebaseEvent(FEATURES.PAT.RDV.BOOK_APPOINTMENT);
      options.onSuccess?.(created);
    };
    /** Ends with what was found to be made: this booking, or another one, of which the patient has to know first. */
    const endWith = (found: FoundBooking[]) => {
      const own = found.find(({ booking }) => isSameBooking(booking, body));
      if (own) finishBooking(own.appointment, succeed, options);
      else end();
      const others = found.filter((one) => one !== own);
      tellOfFound(store, others, own ? '' : adviceFor(body, others));
    };
    const explain = async (error: AnyRecord) => {
      const failure = await failureToTell(store, error, users.item?.id);
      end();
      if (!failure) return;
      const tryAgain = (replacedId: Id | false) => handleAppointmentCreate(replacedId, options);
      showRefusal(failure, body, { tryAgain, onFound: endWith });
    };

    const send = () => {
      const sent = noteSent(store, [body]);
      const fail = async (error: AnyRecord) => {
        const found = await findAfterFailure(store, sent, error);
        return found.length > 0 ? endWith(found) : explain(error);
      };
      apiAppointmentCreate(
        body,
        (created) => {
          noteMade(store, sent);
          succeed(created);
          // A slow platform may have made an earlier one meanwhile.
          findUnanswered(store).then(
            (found) => tellOfFound(store, found),
            () => undefined,
          );
        },
        // The slice forgets its error with the next list that is read.
        () => void fail(store.getState().appointments.error ?? unexplained()),
        options,
      );
    };
    findBeforeSending(store).then((found) => (found.length > 0 ? endWith(found) : send()), explain);
  };

  return [handleAppointmentCreate, isCreating] as const;
}
