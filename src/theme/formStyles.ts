import { StyleSheet } from 'react-native';
import { colors } from './colors';
import { fonts } from './fonts';
import { normalize, sizes } from './metrics';

export const formsTextLabel = {
  fontFamily: fonts.regular,
  fontSize: normalize(11),
  color: colors.txtBlack,
} as const;

/** The inputs of the forms and account screens. */
export const formsV2 = StyleSheet.create({
  containerInput: {
    height: 50,
    width: 'auto',
    flexWrap: 'wrap',
    alignItems: 'center',
    padding: 0,
    margin: 0,
    marginVertical: 5,
    marginBottom: 20,
    borderBottomWidth: 1,
    borderBottomColor: 'rgba(50,50,50,0.22)',
  },
  input: { width: '100%', height: '100%', paddingHorizontal: 7 },
  inputError: { borderBottomWidth: 1, borderBottomColor: colors.red },
  inputFocused: { borderBottomWidth: 1, borderBottomColor: colors.primary },
  inputMandatory: { borderBottomWidth: 1, borderBottomColor: '#64C9C3' },
  textTitle: {
    textAlign: 'center',
    fontFamily: fonts.semiBold,
    marginVertical: 8,
    fontSize: normalize(14),
    color: colors.primary,
  },
  textLabel: formsTextLabel,
  textUnderError: { color: colors.red, fontSize: normalize(9) },
  textPlaceholder: { ...formsTextLabel, color: colors.inputPlaceholder },
});

export const forms = StyleSheet.create({
  inputContainer: {
    height: sizes.inputHeight,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    backgroundColor: colors.trueWhite,
    padding: 0,
    margin: 0,
  },
  inputContainerError: { borderBottomWidth: 2, borderBottomColor: colors.red },
  inputContainerSelected: { borderBottomWidth: 2, borderBottomColor: colors.inputPrimary },
  errorText: { color: colors.red, fontSize: 5 },
  inputFilledLabel: {
    position: 'absolute',
    top: -19,
    fontSize: normalize(8),
    marginLeft: 11,
    color: colors.inputPlaceholder,
  },
  label: {
    fontFamily: fonts.regular,
    color: colors.inputLabel,
    fontSize: normalize(11),
    marginHorizontal: sizes.inputPaddingLeft,
    flexWrap: 'wrap',
    alignSelf: 'center',
  },
  placeholder: { color: colors.inputPlaceholder },
  inputError: { color: colors.red },
  after: { position: 'absolute', top: 5, right: 0, height: sizes.inputHeight - 8 },
});
