import { StyleSheet } from 'react-native';
import { button } from './buttonStyles';
import { agendaThemePat } from './calendar';
import { colors } from './colors';
import { forms, formsTextLabel, formsV2 } from './formStyles';
import { appPadding, isIphoneX, screenHeight, screenWidth, sizes } from './metrics';

const display = StyleSheet.create({
  container: { flex: 1, backgroundColor: colors.trueWhite, padding: appPadding, paddingBottom: 0 },
  block: {},
  flex: { flex: 1 },
  inlineBlock: { flexDirection: 'row' },
  row: { flexDirection: 'row' },
  column: { flexDirection: 'column' },
  center: { alignItems: 'center', justifyContent: 'center' },
  textCenter: { textAlign: 'center' },
  full: { width: '100%', height: '100%' },
  fullWidth: { width: '100%' },
  fullHeight: { height: '100%' },
  bottomFloattingButton: {
    position: 'absolute',
    bottom: 20,
    right: 20,
    width: screenWidth / 5,
    height: screenWidth / 5,
    borderRadius: sizes.borderRadius * 4,
    backgroundColor: colors.secondary,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

const floattingBlock = {
  shadowColor: '#000',
  shadowOffset: { width: 0, height: 2 },
  shadowOpacity: 0.25,
  shadowRadius: 3.84,
} as const;

const shadows = StyleSheet.create({
  floattingBlockStrong: {
    shadowColor: '#000',
    shadowOffset: { width: 1, height: 3 },
    shadowOpacity: 0.45,
    shadowRadius: 4.84,
    elevation: 5,
  },
  floattingBlock: { ...floattingBlock, elevation: 5 },
  floattingBlockLight: {
    ...floattingBlock,
    shadowColor: 'rgba(0,0,0,0.6)',
    shadowOffset: { width: 1, height: 2 },
    elevation: 2,
  },
  floattingBlockVeryLight: {
    ...floattingBlock,
    shadowColor: 'rgba(0,0,0,0.3)',
    shadowOffset: { width: 1, height: 2 },
    elevation: 2,
  },
  button: floattingBlock,
});

const reset = StyleSheet.create({
  margin: {
    margin: 0,
    marginHorizontal: 0,
    marginVertical: 0,
    marginTop: 0,
    marginRight: 0,
    marginBottom: 0,
    marginLeft: 0,
  },
  padding: {
    padding: 0,
    paddingHorizontal: 0,
    paddingVertical: 0,
    paddingTop: 0,
    paddingRight: 0,
    paddingBottom: 0,
    paddingLeft: 0,
  },
  borderRadius: { borderRadius: 0 },
  shadow: {
    shadowColor: colors.transparent,
    shadowOffset: { width: 0, height: 0 },
    shadowOpacity: 0,
    shadowRadius: 0,
    elevation: 0,
  },
});

const tlcPublisherVideoWidth = screenWidth / 3.6;
const tlcPublisherVideoHeight = screenHeight / 3.6;
const publisherOffset = isIphoneX() ? 25 : 14;

/** The patient's own picture during a video call. */
const tlc = StyleSheet.create({
  publisherVideoContainer: {
    position: 'absolute',
    left: publisherOffset,
    bottom: publisherOffset,
    borderRadius: 15,
    zIndex: 20,
    overflow: 'hidden',
    marginBottom: 20,
  },
  publisherVideo: {
    ...floattingBlock,
    overflow: 'hidden',
    borderRadius: 15,
    zIndex: 20,
    backgroundColor: 'white',
    width: tlcPublisherVideoWidth,
    height: tlcPublisherVideoWidth,
  },
  publisherVideoPro: { marginBottom: 20, width: 100, height: (screenHeight * 100) / (screenWidth || 1) },
});

const text = StyleSheet.create({
  strikeThrough: { textDecorationLine: 'line-through', textDecorationStyle: 'solid' },
});

/** The dot on a practitioner's picture that says the practitioner is online. */
const { greenDotOnlineIndicator } = StyleSheet.create({
  greenDotOnlineIndicator: {
    position: 'absolute',
    bottom: 7,
    right: 20,
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: colors.green,
  },
});

/** The named style bundles that screens compose their views of. */
export const css = {
  SCREEN_WIDTH: screenWidth,
  SCREEN_HEIGHT: screenHeight,
  display,
  shadows,
  reset,
  formsTextLabel,
  formsInputBottomWidth: 1,
  formsContainerModalTopRadius: {
    borderTopLeftRadius: sizes.borderRadius,
    borderTopRightRadius: sizes.borderRadius,
  },
  formsV2,
  forms,
  tlc,
  tlcPublisherVideoWidth,
  tlcPublisherVideoHeight,
  text,
  greenDotOnlineIndicator,
  theAgendaTheme: agendaThemePat,
  button,
} as const;
