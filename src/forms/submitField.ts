import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize, TOUCH_TARGET } from '@/theme/metrics';

const pill = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  alignSelf: 'center',
  minWidth: 180,
  minHeight: TOUCH_TARGET,
  marginTop: 16,
  paddingHorizontal: 28,
  borderRadius: 30,
} as const;

const styles = StyleSheet.create({
  submitStyle: { ...pill, backgroundColor: colors.secondary },
  submitDisabledStyle: { ...pill, backgroundColor: colors.secondary, opacity: 0.6 },
  textStyle: { fontFamily: fonts.semiBold, fontSize: normalize(12), color: colors.textOverSecondary },
});

/** The filled pill that submits the account's forms. */
export const submitField = {
  ...styles,
  id: 'submit',
  type: 'submitCustom',
  // The screens close themselves, and only once the server has taken the change.
  goBack: false,
} as const;
