import type { AnyRecord, CrudAction } from '@core/types';
import { CardHcd } from '@/models/CardHcd';
import { AppConstants } from '@/models/constants/appConstants';
import type { VideoSession } from '@/models/VideoSession';
import { navigation } from '@/navigation/navigation';
import { TLC_START } from '@/navigation/routes';
import { getData, setData } from '@/platform/storage/deviceData';
import { errorCatalog } from '@/services/errorCatalog';
import { ReduxStore } from '@/services/handles';
import { messageConfirm, messageError, onError } from '@/services/messages';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import type { RootState } from '@/store/types';

const { WAITING, PENDING, STARTED } = AppConstants.TLC_STATUS;

/** The statuses of a session that the patient can still join. */
export const tlcHangingStatus: readonly string[] = [WAITING, PENDING, STARTED];

const NEARBY = 20_000;

/** The last session that the patient has left lies on the device under this name. */
const LEFT = 'leftSession';

const left = new Set<unknown>();

/**
 * The patient hangs up. The platform may hear of it late or never, and the practitioner begin, or begin again: nobody is
 * to be seen or heard then, on no tab of a browser and after no restart.
 */
export function leaveSession(id: unknown): void {
  left.add(id);
  void setData(LEFT, id);
}

export const isLeft = (id: unknown): boolean => left.has(id);

/** The same of the browser's other tabs, and of the time before the app's start. */
export const wasLeft = async (id: unknown): Promise<boolean> => (await getData(LEFT)) === id;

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

export const videoSessionsFilterActive = (sessions: readonly VideoSession[]): VideoSession[] =>
  sessions.filter((session) => session.isVideoSessionOn());

/** The sessions that can be joined. One that has just been made is in no list yet. */
export function liveSessions({ item, items }: Pick<RootState['videoSessions'], 'item' | 'items'>) {
  const isUnlisted = item?.id !== undefined && items.every(({ id }) => id !== item.id);
  return videoSessionsFilterActive(isUnlisted ? [item, ...items] : items);
}

/**
 * Looks for a session that runs: after a restart, and of one begun on another device, only the platform knows.
 * It is asked until it answers, for as long as `isWanted` holds.
 */
export function lookForRunningSession(
  onAnswer: (session?: VideoSession) => void = () => {},
  isWanted = () => true,
): void {
  const store = ReduxStore.current;
  store?.dispatch({
    ...videoSessionGetListAction(),
    isBackground: true,
    repeatWhile: isWanted,
    onSuccess({ items }: AnyRecord) {
      if (!Array.isArray(items)) return;
      const { videoSessions } = store.getState();
      const [session] = liveSessions(videoSessions);
      if (session && !videoSessions.item?.isVideoSessionOn())
        store.dispatch(patActions.videoSessionsActions.setItem(session));
      if (isWanted()) onAnswer(session);
    },
  });
}

const practitionerOf = ({ cardHcd }: VideoSession) => new CardHcd(cardHcd).getName() || 'votre praticien';

/** Asks whoever has come back to the app whether to go back into the session as well. */
export function offerRunningSession(session: VideoSession): void {
  const text = t('pending_video_session_with_x', { x: practitionerOf(session) });
  messageConfirm(text, () => navigation.navigate(TLC_START), null, {
    noTraduction: true,
    title: t('pending_video_session_title'),
    validateTxt: t('pending_video_session_confirm'),
    closeTxt: 'Plus tard',
  });
}

/** Says why a patient who has chosen another practitioner comes into this session. */
export const tellRunningSession = (session: VideoSession): void =>
  messageError(
    `Votre téléconsultation avec ${practitionerOf(session)} est toujours en cours. Pour en commencer une autre, mettez d'abord fin à celle-ci.`,
  );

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
