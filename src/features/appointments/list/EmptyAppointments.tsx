import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/atoms/Button';
import { Text } from '@/components/atoms/Text';
import { navigation } from '@/navigation/navigation';
import { MAIN_SEARCH } from '@/navigation/routes';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { EmptyAppointmentsIllustration } from './EmptyAppointmentsIllustration';

export const EmptyAppointments = () => (
  <View style={styles.view}>
    <EmptyAppointmentsIllustration width={150} height={150} />
    <Text center style={styles.text}>
      Vous n&apos;avez pas de rendez-vous.
    </Text>
    <Button
      testID="EmptyAppointments/Search"
      text="Prendre rendez-vous"
      onPress={() => navigation.navigate(MAIN_SEARCH)}
      style={styles.button}
      styleText={styles.label}
    />
  </View>
);

const styles = StyleSheet.create({
  view: { alignItems: 'center' },
  text: { marginTop: 8, fontSize: sizes.tiny, color: colors.txtDarkGrey },
  button: {
    marginTop: 150,
    paddingHorizontal: 24,
    borderRadius: 22,
    backgroundColor: colors.secondary,
  },
  label: { color: colors.trueWhite },
});
