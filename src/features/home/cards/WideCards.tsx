import { StyleSheet, View } from 'react-native';
import { CareTeam } from '@/assets/illustrations/CareTeam';
import { WalkMedication } from '@/assets/illustrations/WalkMedication';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { navigation } from '@/navigation/navigation';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';
import { homeCardStyles, HomeTitle } from './HomeCard';

/** A visitor is asked to sign in first. */
export const HomeMedicalTeam = ({ isLoggedIn }: { isLoggedIn: boolean }) => (
  <>
    <HomeTitle>{t('my_healthcare_team')}</HomeTitle>
    <TouchableOpacity
      testID="applicationCard/practitionerTeams"
      style={[homeCardStyles.card, styles.wide]}
      onPress={() => navigation.navigate(isLoggedIn ? 'Patient_Medical_Teams' : 'login')}
    >
      <View style={styles.team}>
        <CareTeam />
      </View>
      <Text style={styles.text}>{t('HOME_APPLICATION_CARD_QUICK_ACCESS_PATIENT_PRACTITIONNER')}</Text>
    </TouchableOpacity>
  </>
);

export const HomeMedicamentInformationCard = () => (
  <>
    <HomeTitle>{t('HOME_INFO_MEDICAMENT')}</HomeTitle>
    <TouchableOpacity
      testID="applicationCard/posolex"
      style={[homeCardStyles.card, styles.wide, styles.medication]}
      onPress={() => navigation.navigate('medication')}
    >
      <View style={styles.box}>
        <WalkMedication />
      </View>
      <Text style={[styles.text, styles.white]}>{t('HOME_APPLICATION_CARD_MEDICAMENT_EXPLANATION')}</Text>
    </TouchableOpacity>
  </>
);

const styles = StyleSheet.create({
  wide: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  team: { width: 129, height: 92 },
  medication: { backgroundColor: '#4EB4CD' },
  box: { width: 105, height: 105 },
  text: { flex: 1, fontSize: normalize(12), lineHeight: normalize(18), color: colors.txtDarkGrey },
  white: { color: colors.trueWhite },
});
