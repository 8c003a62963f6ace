/*
 * Draws one person's row: avatar and name, a switch for the favourite and, if the card allows it,
 * one for the referring practitioner. Each switch has its own action, so the spinner shows on the
 * one that was pressed, while a shared busy flag makes both ignore presses until the change is
 * over. Replacing another referring practitioner is confirmed first; other changes start at once.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Spinner } from '@/components/atoms/Spinner';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import { Avatar } from '@/components/molecules/Avatar';
import type { CardHcd } from '@/models/CardHcd';
import type { UserPatientProfile } from '@/models/UserPatientProfile';
import { messageConfirm } from '@/services/messages';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import {
  canBeReferring,
  hasOtherReferring,
  isCenterCard,
  isFavorite,
  isReferring,
  toggleFavorite,
  toggleReferring,
} from './favorites';
import { useCustomAction } from './useFavorites';

interface ItemProps {
  profile: UserPatientProfile;
  card: CardHcd;
}

interface ToggleProps {
  isOn: boolean;
  isLoading: boolean;
  /**
   * The name of the filled icon. The off state appends "-o", as in star and star-o, so both forms
   * have to exist in FontAwesome.
   */
  icon: string;
  size: number;
  color: string;
  text: string;
  /** Names the control to tests and to the usage's measurement. */
  name: string;
  profile: UserPatientProfile;
  onPress: () => void;
}

/**
 * The spinner takes the icon's place inside a box of fixed size, so the text doesn't shift during
 * a change. The spoken label adds the person's full name, because the same texts return in each
 * row.
 */
const Toggle = ({ isOn, isLoading, icon, size, color, text, name, profile, onPress }: ToggleProps) => (
  <TouchableOpacity
    testID={`${name}_item_${profile.id}`}
    accessibilityRole="switch"
    aria-checked={isOn}
    aria-busy={isLoading}
    accessibilityLabel={`${text}, ${profile.getFullName()}`}
    style={styles.toggle}
    onPress={onPress}
  >
    <View style={styles.icon}>
      {isLoading ? (
        <Spinner size="small" color={colors.txtDarkGrey} />
      ) : (
        <Icon
          type="FontAwesome"
          name={isOn ? icon : `${icon}-o`}
          size={size}
          color={color}
          testID={`${isOn ? 'is' : 'is_not'}_${name}_icon_${profile.id}`}
        />
      )}
    </View>
    <Typography fontSize={12} style={styles.text}>
      {text}
    </Typography>
  </TouchableOpacity>
);

function favoriteText(card: CardHcd): string {
  // Tested before the centre, so a pharmacy gets its own text even if isCenterCard() holds for it
  // as well.
  if (card.isPharmacy()) return t('FAVORITE_PHARMACY');
  return t(isCenterCard(card) ? 'FAVORITE_CENTER' : 'favoritePrat');
}

interface ItemToggleProps extends ItemProps {
  /**
   * Belongs to this toggle alone: its isLoading drives the spinner, whereas isBusy covers the
   * neighbour too.
   */
  change: ReturnType<typeof useCustomAction>;
  /** One of the person's two toggles is changing. */
  isBusy: boolean;
}

function FavoriteItem({ profile, card, change, isBusy }: ItemToggleProps) {
  // A press during a change is dropped and not queued.
  const press = () => {
    if (!isBusy) void change.serialCustomFavoriteActions(toggleFavorite(profile, card));
  };
  return (
    <Toggle
      isOn={isFavorite(profile, card)}
      isLoading={change.isLoading}
      icon="star"
      size={25}
      color={colors.yellow}
      text={favoriteText(card)}
      name="favorite"
      profile={profile}
      onPress={press}
    />
  );
}

function ReferringItem({ profile, card, change, isBusy }: ItemToggleProps) {
  const isOn = isReferring(profile, card);
  // Shared by the direct path and the confirmation, so both send the same change. It is worked out
  // when it runs, not when the row renders.
  const toggle = () => void change.serialCustomFavoriteActions(toggleReferring(profile, card));
  const press = () => {
    if (isBusy) return;
    // Switching off, or setting a referring practitioner where there is no other, replaces nobody
    // and needs no question.
    if (isOn || !hasOtherReferring(profile, card)) {
      toggle();
      return;
    }
    // x is the last name of the practitioner who is replaced, y that of the one on the card.
    const names = { x: profile.referringPractitioner?.lastName, y: card.professional.lastName };
    const title = t('MODIFY_REFERRING_PRAT');
    // The text already went through t() with the names filled in, hence noTraduction. The toggle
    // is handed over uncalled, so the press itself changes nothing.
    messageConfirm(t('MODIFY_REFERRING_PRAT_X_BY_Y', names), toggle, null, { title, noTraduction: true });
  };
  return (
    <Toggle
      isOn={isOn}
      isLoading={change.isLoading}
      icon="heart"
      size={23}
      color={colors.secondary}
      text={t('referringPrat')}
      name="referring"
      profile={profile}
      onPress={press}
    />
  );
}

/** One person of the account, and what the practitioner or centre is to them. */
export function PatientFavoriteItem({ profile, card }: ItemProps) {
  // One action for each switch: if they shared one, both would show the spinner at the same time.
  const favorite = useCustomAction();
  const referring = useCustomAction();
  // A practitioner is one or the other: each change starts from what the one before has left.
  const toggled = { profile, card, isBusy: favorite.isLoading || referring.isLoading };
  return (
    <View style={styles.row}>
      <View style={styles.person}>
        <Avatar noPress patient={profile} sizeBadge={50} />
        <Typography numberOfLines={2} ellipsizeMode="middle" fontSize={12} style={styles.name}>
          {`${profile.firstName ?? ''} ${profile.lastName ?? ''}`}
        </Typography>
      </View>
      <FavoriteItem {...toggled} change={favorite} />
      {canBeReferring(card) ? <ReferringItem {...toggled} change={referring} /> : null}
    </View>
  );
}

/**
 * Each of the three columns is at least 94 wide, which with two gaps of 8 makes 298; in a narrower
 * row the last one wraps.
 */
const styles = StyleSheet.create({
  // Large letters put the three below each other.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  person: { flex: 1, minWidth: 94, alignItems: 'center' },
  name: { marginTop: 4, textAlign: 'center', color: colors.txtDarkGrey },
  toggle: { flex: 1, flexDirection: 'row', alignItems: 'center', minWidth: 94, minHeight: TOUCH_TARGET },
  icon: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36 },
  text: { flexShrink: 1 },
});
