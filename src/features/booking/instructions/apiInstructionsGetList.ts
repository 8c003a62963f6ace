import type { AnyRecord } from '@core/types';
import { readList } from '@/services/readList';
import { AppConstants } from '@/models/constants/appConstants';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { ReduxStore } from '@/services/handles';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import { addSelection } from '@/store/slices/tunnelActions';

/** What the patient has to accept: the conditions of the reason itself, then the practitioner's own texts, if they came. */
export function instructionsOf(reason: AnyRecord, texts?: readonly unknown[]) {
  const { patientLimitation, minimumAge, maximumAge, selectedType } = reason;
  const tlc =
    selectedType === DataModelConstants.TELECONSULTATION
      ? [t('TLC_INSTRUCTION_1'), t('TLC_INSTRUCTION_2'), t('TLC_INSTRUCTION_3')]
      : [];
  const prat = [
    ...(patientLimitation === AppConstants.PATIENT_LIMITATION.CENTER
      ? [t('CONSULTATION_REASON_CENTER_LIMITED')]
      : []),
    ...(minimumAge > 0 ? [t('minimumAge', { age: minimumAge })] : []),
    ...(maximumAge > 0 ? [t('maximumAge', { age: maximumAge })] : []),
    ...(texts ?? []),
  ];
  const isIncomplete = texts === undefined;
  return { tlc, prat, validate: false, isIncomplete, visible: isIncomplete || prat.length + tlc.length > 0 };
}

/** Reads the instructions of the chosen reason into the tunnel, unless they are accepted already. */
export async function apiInstructionsGetList(reason: AnyRecord, instructions: AnyRecord): Promise<void> {
  const store = ReduxStore.current;
  if (!store || instructions.validate) return;
  const query = patActions.instructionsActions.getList({ consultationReasonId: reason.id });
  const texts = await readList(store.dispatch, query).catch(() => undefined);

  const { consultationReason: current } = store.getState().tunnel;
  const isCurrent = current.id === reason.id && current.selectedType === reason.selectedType;
  if (isCurrent) store.dispatch(addSelection('instructions', instructionsOf(reason, texts)));
}
