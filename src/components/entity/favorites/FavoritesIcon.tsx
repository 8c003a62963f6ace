/*
 * Shows what a card is to the people of the account and, unless disabled, lets them change it. The
 * outer component decides whether there is a marker at all; the inner one reads the state through
 * hooks and picks the icon. A press either toggles the favourite of the only profile or opens a
 * sheet that lists all profiles.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Spinner } from '@/components/atoms/Spinner';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { useLogin } from '@/hooks/useLogin';
import { useProfiles } from '@/hooks/useProfiles';
import type { CardHcd } from '@/models/CardHcd';
import { openSheet } from '@/services/messages';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import { canBeReferring, isCenterCard, toggleFavorite } from './favorites';
import { PatientFavoritesList } from './PatientFavoritesList';
import { useCustomAction, useIsOneFavorite, useIsOneReferring } from './useFavorites';

export interface FavoritesIconProps {
  cardHcd: CardHcd;
  testID?: string;
  /** Only shows what holds. */
  disabled?: boolean;
  size?: number;
}

/** The star of a favourite, or the heart of a referring practitioner. Who isn't signed in has neither. */
export function FavoritesIcon(props: FavoritesIconProps) {
  const [, isLoggedIn] = useLogin();
  // Even somebody signed in sees no marker on a card without clientNorvelle. The marker is a
  // component of its own, so its hooks run only when both conditions hold.
  return isLoggedIn && props.cardHcd.settings.clientNorvelle ? <Marker {...props} /> : null;
}

function Marker({ cardHcd, testID = '', disabled = false, size = 20 }: FavoritesIconProps) {
  const profiles = useProfiles();
  const isFavorite = useIsOneFavorite(cardHcd);
  const isReferring = useIsOneReferring(cardHcd);
  const { serialCustomFavoriteActions, isLoading } = useCustomAction();

  // Referring is tested first, so a card that is both shows the heart.
  const icon = isReferring ? (
    <Icon type="FontAwesome" name="heart" size={size} color={colors.secondary} />
  ) : (
    <Icon
      type="FontAwesome"
      name={isFavorite ? 'star' : 'star-o'}
      size={size}
      color={isFavorite ? colors.yellow : colors.trueWhite}
    />
  );
  // This return stays below the hooks, which have to run in the same order on each render. A card
  // that is neither favourite nor referring leaves no gap, as nothing is drawn.
  if (disabled) {
    const label = isReferring ? 'Médecin traitant' : 'Favori';
    return isReferring || isFavorite ? (
      <View role="img" accessibilityLabel={label}>
        {icon}
      </View>
    ) : null;
  }

  const [profile] = profiles;
  // A press can act directly only when there is nothing to choose: exactly one profile, and a card
  // that can't be referring. With two profiles, or with none, the sheet opens.
  const isToggle = profile && profiles.length === 1 && !canBeReferring(cardHcd);
  const press = () => {
    if (isToggle) {
      void serialCustomFavoriteActions(toggleFavorite(profile, cardHcd, false));
      return;
    }
    openSheet({ content: <PatientFavoritesList card={cardHcd} />, snapPoints: ['50%'] });
  };
  const toggleLabel = isFavorite ? 'Retirer des favoris' : 'Ajouter aux favoris';
  // The id joins the caller's prefix with the kind of card: with an empty prefix a practitioner's
  // button is "-prat_favorite_icon". The label tells apart a press that toggles from one that
  // opens the sheet.
  return (
    <TouchableOpacity
      testID={`${testID}-${isCenterCard(cardHcd) ? 'center' : 'prat'}_favorite_icon`}
      accessibilityLabel={isToggle ? toggleLabel : 'Choisir qui suit cette fiche'}
      aria-busy={isLoading}
      style={styles.button}
      onPress={press}
    >
      {isLoading ? <Spinner size="small" color={colors.trueWhite} /> : icon}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', minWidth: TOUCH_TARGET, minHeight: TOUCH_TARGET },
});
