import { StyleSheet } from 'react-native';
import { colors } from './colors';
import { isSmallScreen, sizes } from './metrics';

const materialUiPadding = 16;
const buttonVisioSize = 36;

const shadowButton = {
  shadowColor: '#000',
  shadowOffset: { width: 0, height: 2 },
  shadowOpacity: 0.25,
  shadowRadius: 3.84,
  elevation: 5,
} as const;

const face = { ...shadowButton, padding: materialUiPadding, borderRadius: sizes.borderRadius } as const;

const callControl = {
  ...shadowButton,
  width: buttonVisioSize,
  height: buttonVisioSize,
  borderRadius: buttonVisioSize / 2,
  alignItems: 'center',
  justifyContent: 'center',
  marginHorizontal: 6,
} as const;

export const button = {
  materialUiPadding,
  shadowButton,
  buttons: StyleSheet.create({
    container: {},
    shadow: shadowButton,
    primary: { ...face, backgroundColor: colors.primary },
    secondary: { ...face, backgroundColor: colors.secondary },
    primaryText: { color: colors.textOverPrimary },
    secondaryText: { color: colors.textOverSecondary },
    full: { width: '100%' },
  }),
  buttonVisioSize,
  buttonsVisioconference: StyleSheet.create({
    buttonOnContainer: { ...callControl, backgroundColor: colors.white, elevation: 10 },
    buttonOffContainer: { ...callControl, backgroundColor: colors.red },
    buttonDocumentContainer: {
      ...callControl,
      backgroundColor: colors.primary,
      width: 186,
      marginBottom: 15,
      elevation: 10,
    },
    buttonProFinalizeContainer: {
      ...callControl,
      backgroundColor: colors.secondary,
      width: isSmallScreen() ? 103 : 138,
      zIndex: 1000,
      paddingHorizontal: 3,
      right: 0,
    },
    buttonProDocumentContainer: {
      ...callControl,
      backgroundColor: colors.primary,
      position: 'absolute',
      top: -50,
      right: 0,
      zIndex: 1000,
    },
    buttonOnText: { color: colors.txtDarkGrey, textAlign: 'center' },
    buttonRedText: { color: colors.red },
    buttonOnDocumentText: { color: colors.textOverPrimary, textAlign: 'center' },
    buttonOffText: { color: colors.white },
    endCallButton: { position: 'absolute', top: 0, right: 0 },
  }),
  select: StyleSheet.create({
    materialUiSelectContainer: {
      borderRadius: sizes.borderRadius,
      backgroundColor: colors.transparent,
      borderBottomWidth: 1,
      borderBottomColor: colors.secondary,
      minWidth: 40,
      padding: 0,
      paddingRight: 21,
    },
    materialUiSelectRightArrowContainer: {
      position: 'absolute',
      right: 16,
      height: '100%',
      alignItems: 'center',
      justifyContent: 'center',
    },
    materialUiSelectRightArrow: { color: colors.secondary, fontSize: 16 },
    materialUiPlaceholder: { color: colors.secondary, fontSize: 15, padding: 10 },
    materialUiAbsolutePlaceholder: {
      color: colors.secondary,
      fontSize: 17,
      position: 'absolute',
      left: 16,
      top: 2,
    },
  }),
  checkbox: StyleSheet.create({
    materialUiCheckboxContainer: {
      flexDirection: 'row',
      padding: materialUiPadding,
      borderRadius: sizes.borderRadius,
      backgroundColor: colors.trueWhite,
    },
    materialUiCheckbox: { fontSize: 15 },
  }),
} as const;
