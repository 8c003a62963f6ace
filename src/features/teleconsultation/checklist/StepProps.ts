import type { AnyRecord } from '@core/types';
import type { TeleconsultationValidationListStyles } from './styles';

/** What each step of the checklist gets. */
export interface StepProps {
  /** The stored answer. */
  initialValue: AnyRecord | boolean;
  /** Stores the answer and goes on. */
  validate: (value: unknown) => void;
  /** Takes the answer back. */
  unvalidate: (value: unknown) => void;
  styleSelect: typeof TeleconsultationValidationListStyles;
}
