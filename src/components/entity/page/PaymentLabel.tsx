// Only the gallery uses this file.
import { ScrollView } from '@/components/atoms/ScrollView';
import { Label, LabelRow } from './Label';
import { paymentLabels, refundLabels } from './payment';

export interface PaymentLabelProps {
  conventionSector?: string[];
  refundMethods?: string[];
  paymentMethods?: string[];
  /** One line, without the sectors. */
  listHorizontal?: boolean;
}

const { VITAL_CARD = '', THIRD_PARTY_PAYER = '' } = refundLabels;
const labels = Object.entries({ VITAL_CARD, THIRD_PARTY_PAYER, ...paymentLabels });

/** Every way to pay and to be refunded in short; those that are not offered are struck through. */
export function PaymentLabel({
  conventionSector = [],
  refundMethods = [],
  paymentMethods = [],
  listHorizontal = false,
}: PaymentLabelProps) {
  const accepted = [...refundMethods, ...paymentMethods];
  const chips = labels.map(([key, text]) => {
    const isAccepted = accepted.includes(key);
    return <Label key={key} text={listHorizontal && isAccepted ? key : text} disabled={!isAccepted} />;
  });
  if (listHorizontal) return <ScrollView horizontal>{chips}</ScrollView>;
  return (
    <LabelRow>
      {conventionSector.map((sector) => (
        <Label key={sector} text={sector} />
      ))}
      {chips}
    </LabelRow>
  );
}
