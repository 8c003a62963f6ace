import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { MedicalTeamList } from '@/components/entity/careTeam/MedicalTeamList';
import { useQueryMedicalTeam } from '@/components/entity/careTeam/useQueryMedicalTeam';
import { colors } from '@/theme/colors';

export function PatientMedicalTeams() {
  const medicalTeamQuery = useQueryMedicalTeam();
  return (
    <LinearGradient {...colors.gradientHeader} style={styles.page}>
      <View style={styles.panel}>
        <MedicalTeamList medicalTeamQuery={medicalTeamQuery} />
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  panel: {
    flex: 1,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
    backgroundColor: colors.trueWhite,
  },
});
