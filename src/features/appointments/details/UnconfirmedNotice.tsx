import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';

/** Above an appointment whose last change got no answer: what stands below may be old. */
export const UnconfirmedNotice = () => (
  <View accessibilityRole="alert" style={styles.box}>
    <Spinner size="small" color={colors.primary} />
    <Text style={styles.text}>
      Nous vérifions si votre changement a été pris en compte. Cette page se met à jour toute seule.
    </Text>
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.trueWhite,
  },
  text: { flex: 1, fontSize: normalize(12), color: colors.txtBlack },
});
