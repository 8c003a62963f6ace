import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { asyncActions } from '@core/serial/asyncActions';
import type { RequestFailure } from '@core/types';
import { useAppDispatch } from '@/hooks/store';
import { useProfiles } from '@/hooks/useProfiles';
import { refreshAccount } from '@/models/accountRequests';
import type { CardHcd } from '@/models/CardHcd';
import { setCurrentUser } from '@/models/session';
import { isSignedOut, isUnanswered } from '@/services/failures';
import { onError } from '@/services/messages';
import { medicalTeamKey } from '../careTeam/medicalTeam';
import { isFavorite, isReferring, type FavoriteRequest } from './favorites';

/** Whether the card is a favourite of anybody in the account. */
export const useIsOneFavorite = (card: CardHcd): boolean =>
  useProfiles().some((profile) => isFavorite(profile, card));

export const useIsOneReferring = (card: CardHcd): boolean =>
  useProfiles().some((profile) => isReferring(profile, card));

/** Runs the requests of one control, one after the other, and shows what the platform then holds. */
export function useCustomAction() {
  const dispatch = useAppDispatch();
  const queryClient = useQueryClient();
  const [isLoading, setLoading] = useState(false);
  const isRunning = useRef(false);

  const serialCustomFavoriteActions = async (requests: readonly FavoriteRequest[]) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setLoading(true);
    let isOutdated = false;
    for (const { action, problem } of requests) {
      const failure = await asyncActions(dispatch, action).then(
        () => undefined,
        (reason: RequestFailure) => reason,
      );
      // Without an answer nobody knows whether it is done. A login that is over ends when the account is read.
      isOutdated ||= !failure || isSignedOut(failure) || isUnanswered(failure);
      if (failure && !isSignedOut(failure)) onError(failure, problem);
      if (failure) break;
    }
    if (isOutdated) {
      await refreshAccount(setCurrentUser);
      void queryClient.invalidateQueries({ queryKey: medicalTeamKey });
    }
    isRunning.current = false;
    setLoading(false);
  };
  return { serialCustomFavoriteActions, isLoading };
}
