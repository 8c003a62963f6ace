// Only the gallery uses this file.
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { Button } from '@/components/atoms/Button';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { TransitionView } from '@/components/atoms/TransitionView';
import { Image } from '@/components/molecules/Image';
import { stringifyDate } from '@/services/dates';
import type { MaybeDate } from '@/services/dates/dayjs';
import { getDefaultImage } from '@/services/pictures';
import { capitalizeFirstLetter } from '@/services/strings';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';
import { css } from '@/theme/styles';

/**
 * In milliseconds, for the slide of the panel and for the buttons.
 */
const MOTION_TIME = 500;
/**
 * Side of the round picture. The panel's width counts it too, so the strip left on show when
 * closed follows a change here.
 */
const PICTURE = 56;

/**
 * The parent owns the open state: the panel only reports presses and draws what isOpen says.
 */
export interface UnfinishedBookingProps {
  /**
   * Goes to the picture, not to the panel around it.
   */
  nativeID?: string;
  pictureUri?: string;
  reason?: string;
  /**
   * Formatted as weekday, day, month and time, with the first letter made a capital.
   */
  start?: MaybeDate;
  isOpen: boolean;
  /**
   * Called for a press anywhere on the upper line. The picture is part of that line, so a closed
   * panel can still be opened.
   */
  onToggle: () => void;
  /**
   * Like onFinalize, it can be called only while the panel is open, as the buttons are not
   * rendered otherwise.
   */
  onCancel: () => void;
  onFinalize: () => void;
}

/** Lies at the left edge; closed, it shows no more than the practitioner's picture. */
export function UnfinishedBooking(props: UnfinishedBookingProps) {
  const { nativeID, pictureUri, reason, start, isOpen, onToggle, onCancel, onFinalize } = props;
  // How far the panel moves left when closed, which is also the part of its width beyond the
  // picture and the padding. In a window 360 wide it is 200: the panel measures 200 + 56 + two
  // paddings, and closing leaves 56 + two paddings on show. Width and translation must use the
  // same value, or the picture would be cut off or text would stay in sight.
  const shift = useWindowDimensions().width / 1.8;
  // With reduced motion the panel changes place and colour at once.
  const transitionDuration = useReducedMotion() ? 0 : MOTION_TIME;
  return (
    <Animated.View
      style={[
        styles.panel,
        {
          width: shift + PICTURE + 2 * sizes.smallPadding,
          backgroundColor: isOpen ? colors.trueWhite : colors.secondary,
          transform: [{ translateX: isOpen ? 0 : -shift }],
          transitionProperty: ['transform', 'backgroundColor'],
          transitionDuration,
        },
      ]}
    >
      <TouchableOpacity
        testID="ContinuApointmentSlider"
        aria-expanded={isOpen}
        onPress={onToggle}
        style={styles.line}
      >
        <View style={styles.texts}>
          <Text bold numberOfLines={1} style={styles.text}>
            {reason}
          </Text>
          <Text style={styles.text}>
            {capitalizeFirstLetter(stringifyDate(start, { format: 'dddd DD MMMM, HH:mm' }))}
          </Text>
        </View>
        <Image
          nativeID={nativeID}
          source={{ uri: pictureUri }}
          defaultImage={getDefaultImage()}
          style={styles.picture}
        />
      </TouchableOpacity>
      <View style={styles.buttons}>
        {isOpen ? (
          <TransitionView animDuration={MOTION_TIME} style={styles.line}>
            <Button primary text={t('cancelBtnLabel')} onPress={onCancel} style={styles.button} />
            <Button text={t('finalizeBtnLabel')} onPress={onFinalize} style={styles.button} />
          </TransitionView>
        ) : null}
      </View>
    </Animated.View>
  );
}

/**
 * The row of buttons keeps its minimum height while it is empty, so that the panel, fixed at its
 * bottom edge, does not collapse when it closes.
 */
const styles = StyleSheet.create({
  panel: {
    ...css.shadows.floattingBlock,
    position: 'absolute',
    left: 0,
    bottom: 20,
    padding: sizes.smallPadding,
    borderTopRightRadius: sizes.borderRadius,
    borderBottomRightRadius: sizes.borderRadius,
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  texts: { flex: 1 },
  text: { fontSize: sizes.smallFont, color: colors.txtDarkGrey },
  picture: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
  buttons: { minHeight: TOUCH_TARGET },
  button: { flex: 1 },
});
