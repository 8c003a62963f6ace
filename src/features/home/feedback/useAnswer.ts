import { useState } from 'react';
import { useAppDispatch } from '@/hooks/store';
import { snapOverlayToIndex } from '@/store/slices/overlay';
import { setFeedbackApp } from '@/store/slices/stats';
import type { Mood } from './pages';
import { hasStore } from './requests';

/** The pressed face. An unhappy patient gets a form, for which the sheet grows. */
export function useAnswer() {
  const dispatch = useAppDispatch();
  const [mood, setMood] = useState<Mood>();
  const answer = (given: Mood) => {
    setMood(given);
    if (given === 'sad') dispatch(snapOverlayToIndex(1));
    // Without a store to praise the app in, this was all.
    else if (!hasStore) dispatch(setFeedbackApp());
  };
  const goBack = () => {
    setMood(undefined);
    dispatch(snapOverlayToIndex(0));
  };
  return { mood, answer, goBack };
}
