import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { useAppSelector } from '@/hooks/store';
import { openSheet } from '@/services/messages';
import { FeedbackApp } from './FeedbackApp';
import { FeedbackAppointment } from './FeedbackAppointment';

/** A patient knows the app after this many bookings. */
const KNOWN_AFTER = 3;

const ask = (content: ReactNode) => void openSheet({ content });

/** Asks for an opinion after a teleconsultation and after several bookings, until the patient has given one. */
export function useFeedbackPrompts(isLoggedIn: boolean): void {
  const { feedback: isGiven, tlcCount, appointmentCount } = useAppSelector((state) => state.stats);
  const askAboutTlc = useEffectEvent(() => {
    if (!isGiven && tlcCount >= 1) ask(<FeedbackApp />);
  });
  const askAboutApp = useEffectEvent(() => {
    if (!isGiven && isLoggedIn && appointmentCount > KNOWN_AFTER) ask(<FeedbackAppointment />);
  });
  useEffect(() => askAboutTlc(), [tlcCount]);
  useEffect(() => askAboutApp(), [appointmentCount]);
}
