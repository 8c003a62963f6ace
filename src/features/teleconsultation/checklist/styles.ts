import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';

/** What the steps of the checklist share. */
export const TeleconsultationValidationListStyles = StyleSheet.create({
  select: {
    minHeight: 60,
    paddingHorizontal: 14,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.inputBackground,
  },
  okButton: { alignSelf: 'center', minWidth: 160, marginTop: 12, paddingHorizontal: 24 },
  okButtonText: { color: colors.trueWhite },
});
