import { MedicalTeamList } from '@/components/entity/careTeam/MedicalTeamList';
import { useQueryMedicalTeam } from '@/components/entity/careTeam/useQueryMedicalTeam';
import { PanelScreen } from '@/components/organisms/PanelScreen';

export function PatientMedicalTeams() {
  const medicalTeamQuery = useQueryMedicalTeam();
  return (
    <PanelScreen>
      <MedicalTeamList medicalTeamQuery={medicalTeamQuery} />
    </PanelScreen>
  );
}
