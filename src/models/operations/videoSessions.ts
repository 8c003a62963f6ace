import { serialActions } from '@core/serial/serialActions';
import type { AnyRecord, CrudAction } from '@core/types';
import { AppConstants } from '@/models/constants/appConstants';
import type { VideoSession } from '@/models/VideoSession';
import { errorCatalog } from '@/services/errorCatalog';
import { ReduxStore } from '@/services/handles';
import { onError } from '@/services/messages';
import { patActions } from '@/store/resourceActions';
import type { RootState } from '@/store/types';

const { WAITING, PENDING, STARTED } = AppConstants.TLC_STATUS;

/** The statuses of a session that the patient can still join. */
export const tlcHangingStatus: readonly string[] = [WAITING, PENDING, STARTED];

const NEARBY = 20_000;

/** The patient's live sessions, with one practitioner at one centre when these are given. */
export const videoSessionGetListAction = (
  practitionerId?: string,
  centerId?: string,
  query?: AnyRecord,
): CrudAction =>
  patActions.videoSessionsActions.getList({
    aggregateWith: 'cardHcd',
    statuses: tlcHangingStatus,
    ...query,
    ...(practitionerId && { practitionerId }),
    ...(centerId && { centerId }),
  });

export const updateVideoSessionAction = (session: AnyRecord): CrudAction => ({
  ...patActions.videoSessionsActions.updateOne(session),
  onError: (failure) => onError(failure, errorCatalog.TLC.CANT_UPDATE),
});

/** Finds a session that still runs, for whoever comes back to the app. */
export function lookForRunningSession(onFound: (session?: VideoSession) => void): void {
  const flow = serialActions.serial([
    () => videoSessionGetListAction(),
    ({ videoSessions }: RootState) => patActions.videoSessionsActions.setItem(videoSessions.items[0] ?? null),
    ({ videoSessions }: RootState) => {
      onFound(videoSessions.items[0]);
    },
  ]);
  ReduxStore.current?.dispatch(flow);
}

/** Who takes immediate teleconsultations now. Demonstration accounts see demonstration practitioners. */
export function getPratListForTlcImmediateAction({
  filters,
  isReplace,
}: {
  filters?: AnyRecord;
  isReplace: boolean;
}): CrudAction {
  const isDemo = ReduxStore.current?.getState().users.item?.userPatientInformation?.isDemo === true;
  const query = { ...filters, limit: AppConstants.API_LIMIT.GLOBAL, distanceMax: NEARBY };
  return patActions.hcdTlcImmediateActions.getList(query, {
    isReplace,
    scope: isDemo ? 'pat' : 'pat-public',
    onError: (failure) => onError(failure, errorCatalog.TLC.CANT_GET_LIST),
  });
}

export const clearPratListForTlcImmediateAction = (): CrudAction =>
  patActions.hcdTlcImmediateActions.setItems([]);

/** A practitioner's own live sessions. */
export function apiProGetVideosSessions(practitionerId?: string): void {
  if (!practitionerId) return;
  const query = { practitionerId, statuses: [PENDING, WAITING, STARTED].join(',') };
  ReduxStore.current?.dispatch(patActions.videoSessionsActions.getList(query));
}
