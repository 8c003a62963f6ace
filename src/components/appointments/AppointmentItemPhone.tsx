/*
 * Draws a practice's phone number as a block that starts a call when pressed, and draws nothing
 * when no number is left after trimming.
 */
import { StyleSheet } from 'react-native';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { TitleIcon } from '@/components/molecules/TitleIcon';
import { phoneCall } from '@/services/device';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import { StylesPatAppointmentsItems } from './StylesPatAppointmentsItems';

/** The practice's number, which a press calls. */
export function AppointmentItemPhone({
  officeInformation,
}: {
  /**
   * The number may be false as well as missing, and both count as no number.
   */
  officeInformation?: { phoneNumber?: string | false };
}) {
  // Trimmed once here, so the label, the title and the call share one value: ' 0102 ' becomes
  // '0102', and a text of blanks becomes empty and stops below.
  const phoneNumber = (officeInformation?.phoneNumber || '').trim();
  if (!phoneNumber) return null;
  // A call that fails ends in the empty catch: the user sees no message, and no rejection is left
  // unhandled.
  return (
    <TouchableOpacity
      testID="AppointmentItemPhone"
      accessibilityLabel={`Appeler le ${phoneNumber}`}
      onPress={() => void phoneCall(phoneNumber).catch(() => {})}
      style={[StylesPatAppointmentsItems.containerBlock, styles.block]}
    >
      <TitleIcon
        title={phoneNumber}
        iconType="FontAwesome"
        iconName="phone"
        iconSize={20}
        iconColor={colors.primary}
        titleStyle={{ color: colors.txtBlack }}
      />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  block: { justifyContent: 'center', minHeight: TOUCH_TARGET, paddingVertical: 4 },
});
