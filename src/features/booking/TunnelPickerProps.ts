import type { CardHcd } from '@/models/CardHcd';
import type { TunnelState } from '@/store/slices/tunnel';
import type { AnyRecord } from '@core/types';

/** What every step of the booking is given. */
export interface TunnelPickerProps {
  tunnelData: TunnelState;
  /** The step's place among the pages on the screen, from 0. */
  cpnIndex: number;
  /** The practitioner's or centre's card that is booked. */
  item: CardHcd;
  /** Also the field of the tunnel that holds the step's answer. */
  name: string;
  /** A teleconsultation that needs no payment card. */
  isBypassed: boolean;
  isBlocked?: boolean;
  /** Takes an acceptance of the instructions back, with the pages after this one. */
  instructionValidation: () => void;
  /** The step's answer. The tunnel stores it and goes on to the next step. */
  onValidate: (answer: AnyRecord | string) => void;
}
