import { patActions } from '@/store/resourceActions';
import type { CrudAction, Id } from '@core/types';
import { errorCatalog } from '@/services/errorCatalog';
import { onError } from '@/services/messages';

/** Succeeds when the centre knows the profile as one of its patients. */
export const knowPatientsActions = (query: { profileId: Id; centerId?: Id }): CrudAction => ({
  ...patActions.knowPatientsActions.getList(query),
  onError: (failure) => onError(failure, errorCatalog.APPOINTMENT.CANT_GET_KNOWN_PATIENT),
});
