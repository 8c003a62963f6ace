import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '@/store/types';
import { turnToLastPage } from './pager';

/** Goes on with a relative who was added on a screen above: below that, the pager couldn't turn. */
export function useAnswerFromAbove(): void {
  const { getState } = useStore<RootState>();
  const patientBefore = useRef(getState().tunnel.patient);
  useFocusEffect(
    useCallback(() => {
      if (getState().tunnel.patient !== patientBefore.current) turnToLastPage();
      return () => {
        patientBefore.current = getState().tunnel.patient;
      };
    }, [getState]),
  );
}
