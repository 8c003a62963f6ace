import type { AnyRecord } from '@core/types';
import type { TeleconsultationValidationListStyles } from './styles';

/** What each step of the checklist gets. */
export interface StepProps {
  /** The stored answer. */
  initialValue: AnyRecord | boolean;
  /** Stores the answer and goes on. */
  validate: (value: AnyRecord | boolean) => void;
  /** Takes the answer back. */
  unvalidate: (value: AnyRecord | boolean) => void;
  styleSelect: typeof TeleconsultationValidationListStyles;
}
