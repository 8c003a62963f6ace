import { StyleSheet } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { useLogin } from '@/hooks/useLogin';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';

/** Looks like the search's field, and leads to it. */
export function HomeInput({ onPress }: { onPress: () => void }) {
  const [, isLoggedIn] = useLogin();
  const text = t(isLoggedIn ? 'HOME_SEARCH__USER_CONNECTED' : 'HOME_SEARCH__USER_NOT_CONNECTED');
  return (
    <TouchableOpacity
      testID="Home/HomeInput"
      accessibilityLabel={`Rechercher : ${text.trim()}`}
      style={styles.bar}
      onPress={onPress}
    >
      <Icon name="search" type="MaterialIcons" color={colors.gradientHeader.colors[0]} size={normalize(24)} />
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
        {text}
      </Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    marginHorizontal: 20,
    paddingHorizontal: 14,
    borderRadius: 24,
    backgroundColor: colors.trueWhite,
  },
  text: { flexShrink: 1, marginLeft: 8, color: colors.textGray, fontSize: normalize(13) },
});
