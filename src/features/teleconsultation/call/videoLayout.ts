import { Platform, StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { getStatusBarHeight, normalize, screenWidth, sizes, TOUCH_TARGET } from '@/theme/metrics';
import { css } from '@/theme/styles';

/** The side of the two small videos above the open sheet. */
export const widthSmallVideosAboveBottomSheet =
  normalize(screenWidth / 3) - (Platform.OS === 'android' ? 7 : 0);
export const heightSmallVideosAboveBottomSheet = widthSmallVideosAboveBottomSheet;
export const margin = 25;

/** From the lower edge to the buttons. */
export const buttonsBottom = 100;
const ownBottom = buttonsBottom + TOUCH_TARGET + 16;
/** A wide window would make a wall of the patient's own picture. */
const ownSide = Math.min(css.tlcPublisherVideoWidth, 150);
/** What the buttons and the patient's own picture leave free. */
export const freeBottom = ownBottom + ownSide;

/** A text over the darkened call. */
export const callNotice = StyleSheet.create({
  cover: {
    justifyContent: 'center',
    gap: 14,
    padding: sizes.appPadding,
    paddingBottom: freeBottom,
    backgroundColor: colors.blackTransparent,
  },
  text: { fontSize: sizes.font, lineHeight: 23 },
});

const small = {
  position: 'absolute',
  top: getStatusBarHeight() + 5 + margin,
  width: widthSmallVideosAboveBottomSheet,
  height: heightSmallVideosAboveBottomSheet,
  overflow: 'hidden',
  borderRadius: 15,
} as const;
const edge = screenWidth - 3 * widthSmallVideosAboveBottomSheet + 20;

// A black picture on a black ground would look like none.
const frame = { borderWidth: 1, borderColor: 'rgba(255,255,255,0.4)', backgroundColor: '#000000' } as const;

const full = StyleSheet.create({
  practitioner: { position: 'absolute', inset: 0 },
  own: {
    ...StyleSheet.flatten([css.tlc.publisherVideoContainer, css.tlc.publisherVideo]),
    width: ownSide,
    height: ownSide,
    // Over the buttons, not behind them.
    bottom: ownBottom,
    marginBottom: 0,
    ...frame,
  },
});
const besideSheet = StyleSheet.create({
  practitioner: { ...small, right: edge, backgroundColor: '#000000' },
  own: { ...small, left: edge, ...frame },
});

export const videoLayout = (isSheetOpen: boolean) => (isSheetOpen ? besideSheet : full);
