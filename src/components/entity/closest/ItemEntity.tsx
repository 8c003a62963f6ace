/*
 * Draws one pressable card: picture and distance at the start, texts in the middle, and a panel
 * for the waiting room or the first free slot at the end. The outer component chooses the panel
 * and hands its props on to the texts, so picture, name and panel all follow the same tlc flag.
 * Given a delay, the finished card is wrapped in an animated view; otherwise it is returned bare.
 */
import { memo } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { Icon } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import type { CardHcd } from '@/models/CardHcd';
import { convertDistance } from '@/services/geolocation';
import { append } from '@/services/strings';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { css } from '@/theme/styles';
import { EntityPicture } from '../card/EntityPicture';
import { FavoritesIcon } from '../favorites/FavoritesIcon';
import { CardHcdExpertiseTag, type SearchObject } from './CardHcdExpertiseTag';
import type { ClosestState } from './closestAvailability';
import { ClosestPanel, WaitingRoomPanel } from './ClosestPanel';

export interface ItemEntityProps {
  item: CardHcd;
  onItemPress: (item: CardHcd) => void;
  /** The first free slot, or why there is none to show. */
  closest?: ClosestState;
  /** Shows the waiting room instead, and who stands in. */
  tlc?: boolean;
  /** How long the card waits before it fades in, in milliseconds; without it, it is simply there. */
  animationDelay?: number;
  /**
   * Not enough by itself: the warning also needs isPratLimitTlcToKnownPatient() to hold for the
   * item.
   */
  withPratRefuseOldPatientWarning?: boolean;
  /** What was searched. */
  speciality?: SearchObject;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * Only the start is given, so the animation ends at the card's own style: it slides down 20 points
 * into place while it turns opaque.
 */
const fallingIn = { from: { opacity: 0, transform: [{ translateY: -20 }] } } as const;

function Texts({ item, tlc, speciality, withPratRefuseOldPatientWarning }: ItemEntityProps) {
  const isCenter = item.type === 'CENTER';
  // Without an address the whole line with city and postal code is left out.
  const { address } = item.publicInformation;
  // A substitute's name is used only for a practitioner with tlc on. When there is no substitute,
  // or the name is empty, the || falls through to the item's own name.
  const name = (!isCenter && tlc && item.getSubstituteName()) || item.getName();
  // A centre's speciality may be missing; then the whole line goes, building icon included.
  const profession = isCenter ? item.center.speciality?.name : item.getSpecialityName();
  return (
    <View style={styles.texts}>
      <View style={styles.line}>
        <Typography numberOfLines={1} fontSize={14} fontFamily={fonts.bold} style={styles.name}>
          {name}
        </Typography>
        <FavoritesIcon disabled cardHcd={item} size={14} testID={isCenter ? 'center' : 'practitioner'} />
      </View>
      {profession ? (
        <View style={styles.line}>
          {isCenter ? (
            <Icon type="FontAwesome" name="building-o" size={12} color={colors.txtGrey} style={styles.icon} />
          ) : null}
          <Typography numberOfLines={1} style={styles.text}>
            {profession}
          </Typography>
        </View>
      ) : null}
      {address ? (
        <Typography numberOfLines={1} style={styles.text}>
          {append(address.city?.toUpperCase(), address.zipCode, { separator: ', ' })}
        </Typography>
      ) : null}
      <CardHcdExpertiseTag item={item} searchObject={speciality} />
      {withPratRefuseOldPatientWarning && item.isPratLimitTlcToKnownPatient() ? (
        <View style={styles.line}>
          <Icon name="warning-outline" size={12} color={colors.darkOrange} style={styles.icon} />
          <Typography numberOfLines={2} fontSize={11} color={colors.darkOrange} style={styles.text}>
            {t('PRAT_REFUSE_OLD_PATIENT')}
          </Typography>
        </View>
      ) : null}
    </View>
  );
}

/** A practitioner or centre in a list that asks when each of them is free. */
export const ItemEntity = memo(function ItemEntity(props: ItemEntityProps) {
  // memo compares props one by one by identity, so a parent that passes a new onItemPress or style
  // object on each render makes the card render again.
  const { item, onItemPress, closest, tlc = false, animationDelay, testID, style } = props;
  // An empty result draws nothing under the picture.
  const distance = convertDistance(item.distance);
  // The caller's style comes last and so wins over the two before it. The favourite marker among
  // the texts is disabled, which makes it a plain image and not a second button inside this one.
  const card = (
    <TouchableOpacity
      testID={testID}
      style={[styleContainerItemEntity, styles.card, style]}
      onPress={() => onItemPress(item)}
    >
      <View style={styles.start}>
        <EntityPicture
          cardHcd={item}
          size={50}
          isSubstitute={tlc && Boolean(item.getSubstituteName())}
          testID="Cardhcd/DemoFlag"
        />
        {distance ? (
          <Typography fontSize={11} color={colors.textGray}>
            {distance}
          </Typography>
        ) : null}
      </View>
      <Texts {...props} />
      {tlc ? <WaitingRoomPanel item={item} /> : <ClosestPanel item={item} closest={closest} />}
    </TouchableOpacity>
  );
  // Compared with undefined and not tested for truth, so a delay of 0 still animates.
  if (animationDelay === undefined) return card;
  // Filling backwards applies the first keyframe during the delay too. Without it the card would
  // stand there at first, vanish when the animation starts, and then fade in. With a delay of 590
  // ms the card is settled after 790.
  return (
    <Animated.View
      style={{
        animationName: fallingIn,
        animationDuration: 200,
        animationDelay,
        animationFillMode: 'backwards',
      }}
    >
      {card}
    </Animated.View>
  );
});

/**
 * A minimum height and not a fixed one, so that a card with extra lines, such as the warning, can
 * grow.
 */
export const { styleContainerItemEntity } = StyleSheet.create({
  styleContainerItemEntity: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 120,
    marginBottom: 10,
    borderRadius: 8,
    // A browser may be set to larger letters: the panel then moves below the texts, and takes the whole line.
    flexWrap: Platform.OS === 'web' ? 'wrap' : 'nowrap',
    alignContent: 'stretch',
  },
});

/**
 * The start column is always 70 wide, so the texts begin at the same place with or without a
 * distance. Name and text may shrink, so that a long one is cut short and leaves room for the icon
 * on its line.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: colors.trueWhite, ...css.shadows.floattingBlockVeryLight },
  start: { alignItems: 'center', gap: 4, width: 70 },
  // Beside the panel they take all the room that is left; the panel only grows on a line of its own.
  texts: { flexGrow: 10000, flexShrink: 1, flexBasis: '51%', gap: 2, paddingRight: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1, color: colors.black },
  text: { flexShrink: 1 },
  icon: { padding: 0 },
});
