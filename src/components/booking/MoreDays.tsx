import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';

interface MoreDaysProps {
  /** There are no days to follow. */
  isEmpty: boolean;
  isLoading: boolean;
  onPress: () => void;
}

/** Goes on to the next days, which take the place of those on show. */
export const MoreDays = ({ isEmpty, isLoading, onPress }: MoreDaysProps) => (
  <View>
    {isEmpty ? (
      <Text center style={styles.text}>
        {t('noAvailability')}
      </Text>
    ) : null}
    <TouchableOpacity
      testID="AvailabilityPicker/Button/SeeMore"
      disabled={isLoading}
      aria-busy={isLoading}
      onPress={onPress}
      style={styles.button}
    >
      <Text center underline style={styles.text}>
        {t('seeMoreAvailabilities')}
      </Text>
      {isLoading ? (
        <ActivityIndicator color={colors.primary} accessibilityLabel="Chargement en cours" />
      ) : null}
    </TouchableOpacity>
  </View>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: TOUCH_TARGET,
    marginTop: 8,
  },
  text: { fontSize: sizes.smallFont, color: colors.txtDarkGrey },
});
