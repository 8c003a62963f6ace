import type { FindImmediateTlcSettings } from '@/store/slices/global';
import { TlcStepId } from '@/models/constants/appConstants';

export type ChecklistStep = Exclude<TlcStepId, 'start_tlc'>;

/** In the order in which the patient passes them. */
export const checklistSteps: ChecklistStep[] = [
  TlcStepId.INSTRUCTION,
  TlcStepId.PATIENT_CHOICE,
  TlcStepId.CONSULTATION_REASON,
  TlcStepId.CARD,
  TlcStepId.TECHNICAL_REQUIREMENTS,
];

type Answers = Pick<FindImmediateTlcSettings, ChecklistStep>;

function isValidated(step: ChecklistStep, answers: Answers, isFree: boolean): boolean {
  if (step === 'instruction') return Object.values(answers.instruction).every(Boolean);
  // "No card needed" was noted for another price.
  if (step === 'card' && answers.card === true) return isFree;
  return Boolean(answers[step]);
}

export interface ChecklistProgress {
  validated: ChecklistStep[];
  /** What the patient is to do now. */
  next: TlcStepId;
  /** Every step up to the last that was ever passed, and the next one. */
  visible: TlcStepId[];
}

/** How far the patient has come. */
export function checklistProgress(answers: Answers, isFree: boolean): ChecklistProgress {
  const validated = checklistSteps.filter((step) => isValidated(step, answers, isFree));
  const next = checklistSteps.find((step) => !validated.includes(step)) ?? TlcStepId.START_TLC;
  const lastReached = checklistSteps.findLastIndex((step) => validated.includes(step));
  const visible = checklistSteps.filter((step, index) => index <= lastReached || step === next);
  return { validated, next, visible: next === TlcStepId.START_TLC ? [...visible, next] : visible };
}
