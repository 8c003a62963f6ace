import type { RequestFailure } from '@core/types';
import { Spinner } from '@/components/atoms/Spinner';
import { FailedRead } from '@/components/molecules/FailedRead';
import { TextHtml } from '@/forms/inputs/TextHtml';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';
import { DetailsPanel } from './DetailsPanel';

interface InstructionsEntitySheetProps {
  /** HTML texts. */
  instructions?: readonly string[];
  isLoading?: boolean;
  failure?: Partial<RequestFailure>;
  onRetry?: () => void;
}

const text = { color: colors.txtDarkGrey, fontSize: normalize(12) };

/** What the practitioner wants the patient to know, bring or do before. */
export function InstructionsEntitySheet({
  instructions = [],
  isLoading = false,
  failure,
  onRetry = () => {},
}: InstructionsEntitySheetProps) {
  const content = () => {
    if (failure) return <FailedRead failure={failure} onRetry={onRetry} testID="Instructions" />;
    if (isLoading) return <Spinner size="small" color={colors.primary} />;
    if (instructions.length === 0)
      return <Text style={text}>Ce praticien n’a pas configuré d’instructions de rendez-vous.</Text>;
    return instructions.map((instruction, index) => (
      <TextHtml key={index} style={text}>
        {instruction}
      </TextHtml>
    ));
  };
  return (
    <DetailsPanel title="Consignes pour votre rendez-vous" iconName="information-circle">
      {content()}
    </DetailsPanel>
  );
}
