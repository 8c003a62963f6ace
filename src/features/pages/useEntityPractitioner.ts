/*
 * Joins the cards that `useEntityCards` loads for a page with the actions offered there: booking,
 * sending a prescription, going back and retrying. Until a card has come, or after a failed load,
 * the card and its lists are undefined and booking does nothing. A booking hands the card over
 * through the store, while a prescription passes the centre as a route parameter.
 */
import { serialActions } from '@core/serial/serialActions';
import type { AnyRecord } from '@core/types';
import { useAppDispatch } from '@/hooks/store';
import { useLogin } from '@/hooks/useLogin';
import { AppConstants } from '@/models/constants/appConstants';
import { navigation } from '@/navigation/navigation';
import { APPOINTMENT_TUNNEL, DOCUMENTS_UPLOAD_MODAL } from '@/navigation/routes';
import { patActions } from '@/store/resourceActions';
import { resetTunnel, setTunnelItem } from '@/store/slices/tunnelActions';
import { centerIdOf, isPractitioner, nextAvailabilityOf } from './entityCards';
import { useEntityCards } from './useEntityCards';
import { useLoginFirst } from './useLoginFirst';

/** The booking reads its start from the store as soon as it shows. */
const BOOKING_DELAY = 100;

/** What the page of a practitioner or centre shows, and what can be done from it. */
export function useEntityPractitioner(item: AnyRecord) {
  const dispatch = useAppDispatch();
  const [, isLoggedIn] = useLogin();
  const signInFirst = useLoginFirst();
  const { card: cardHcd, cards: cardHcds, failure, retry, isSearchOld } = useEntityCards(item);

  const onAppointmentPress = () => {
    if (!cardHcd) return;
    // The order counts: the card is set after the tunnel has been reset, and the timer that opens
    // the booking starts last. `void` keeps the timer's handle from being taken for an action.
    const steps = [
      () => patActions.specialitiesActions.setItems([]),
      resetTunnel,
      () => setTunnelItem(cardHcd),
      () => void setTimeout(() => navigation.navigate(APPOINTMENT_TUNNEL), BOOKING_DELAY),
    ];
    dispatch(serialActions.serial(steps));
  };

  const onPrescriptionPress = () => {
    // Undefined while no card is loaded. The upload then opens with `centersTree` null instead of
    // a list holding an undefined id.
    const centerId = cardHcd && centerIdOf(cardHcd);
    // The press is not remembered: after the login the patient has to press again.
    if (!isLoggedIn) return signInFirst();
    return navigation.navigate(DOCUMENTS_UPLOAD_MODAL, {
      context: AppConstants.DOCUMENT_CONTEXT.PAT.SHARE_PRESCRIPTION,
      centersTree: centerId === undefined ? null : [{ id: centerId }],
    });
  };

  // Judged by the given record and not by the loaded card, so it is known from the first render
  // on.
  const isCenter = !isPractitioner(item);
  return {
    cardHcd,
    cardHcds,
    isCenter,
    /** Every place of a practitioner. */
    centersTree: isCenter ? undefined : cardHcds?.map(({ center }) => center),
    nextAvailability: cardHcd ? nextAvailabilityOf(item, cardHcd, isSearchOld) : false,
    failure,
    onAppointmentPress,
    onPrescriptionPress,
    onBackPress: () => navigation.pop(),
    onRetryPress: retry,
  };
}
