import { useEffect, useEffectEvent, type ComponentType } from 'react';
import { useAppSelector } from '@/hooks/store';
import { openSheet } from '@/services/messages';
import { FeedbackApp } from './FeedbackApp';
import { FeedbackAppointment } from './FeedbackAppointment';
import type { PromptProps } from './pages';

/** A patient knows the app after this many bookings. */
const KNOWN_AFTER = 3;

/** Asks for an opinion after a teleconsultation and after several bookings, until the patient has given one. */
export function useFeedbackPrompts(isLoggedIn: boolean): void {
  const { feedback: isGiven, tlcCount, appointmentCount } = useAppSelector((state) => state.stats);
  const ask = useEffectEvent((Prompt: ComponentType<PromptProps>) => {
    if (isGiven) return;
    const close = openSheet({ content: <Prompt close={() => close()} /> });
  });
  const askPatient = useEffectEvent((Prompt: ComponentType<PromptProps>) => {
    if (isLoggedIn) ask(Prompt);
  });
  useEffect(() => {
    if (tlcCount > 0) ask(FeedbackApp);
  }, [tlcCount]);
  useEffect(() => {
    if (appointmentCount > KNOWN_AFTER) askPatient(FeedbackAppointment);
  }, [appointmentCount]);
}
