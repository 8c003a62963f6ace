// Only the gallery uses this file.
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Separator } from '@/components/atoms/Separator';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { PaymentLabel } from '@/components/entity/page/PaymentLabel';
import { TitleIcon } from '@/components/molecules/TitleIcon';
import { TextHtml } from '@/forms/inputs/TextHtml';
import type { ConsultationReasonRecord } from '@/models/ConsultationReason';
import type { PublicInformationRecord } from '@/models/PublicInformation';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { StylesPatAppointmentsItems } from './StylesPatAppointmentsItems';

interface AppointmentItemInstructionsProps {
  /**
   * Its name is the title of the block; a missing or empty one gives way to 'RDV'.
   */
  consultationReason?: Pick<ConsultationReasonRecord, 'name'>;
  /** HTML texts. */
  instructions?: readonly string[];
  /**
   * Only the sectors, refund methods and payment methods are read, and they go to PaymentLabel as
   * they are.
   */
  publicInformation?: PublicInformationRecord;
  /**
   * The spinner replaces the instructions alone, while the title and the payment part stay. It
   * also keeps the notice for an empty list from showing before the texts have come.
   */
  isLoading?: boolean;
}

/**
 * Gives back either a single notice or a bare array of rows, with no wrapper, so the rows become
 * direct children of the caller's block.
 */
function Instructions({ instructions }: { instructions: readonly string[] }) {
  if (instructions.length === 0) {
    return (
      <Text center style={styles.none}>
        {t('NO_INSTRUCTIONS_FOR_PRAT')}
      </Text>
    );
  }
  // Empty texts are dropped so that no bullet stands without words: a list of 'A', '' and 'B'
  // gives two rows, with keys 0 and 1. The key is the place after filtering, so React matches rows
  // by position and not by text.
  return instructions.filter(Boolean).map((instruction, index) => (
    <View key={index} style={styles.row}>
      <Icon type="FontAwesome" name="circle" size={6} color={colors.primary} />
      <View style={styles.instruction}>
        <TextHtml>{instruction}</TextHtml>
      </View>
    </View>
  ));
}

/** What to know before the visit, and how it can be paid. */
export const AppointmentItemInstructions = ({
  consultationReason,
  instructions = [],
  publicInformation = {},
  isLoading = false,
}: AppointmentItemInstructionsProps) => (
  <View style={StylesPatAppointmentsItems.containerBlock}>
    <TitleIcon
      title={consultationReason?.name || 'RDV'}
      iconName="information-circle"
      iconColor={colors.primary}
    />
    {isLoading ? (
      <Spinner size="small" color={colors.secondary} />
    ) : (
      <Instructions instructions={instructions} />
    )}
    <Separator style={styles.line} />
    <PaymentLabel
      listHorizontal
      conventionSector={publicInformation.conventionSectors}
      refundMethods={publicInformation.refundMethods}
      paymentMethods={publicInformation.paymentMethods}
    />
  </View>
);

/**
 * The instruction may shrink, which lets a long text wrap beside its bullet in place of running
 * off the row.
 */
const styles = StyleSheet.create({
  none: { color: colors.txtLightGrey },
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  instruction: { flexShrink: 1 },
  line: { alignSelf: 'center', width: '90%' },
});
