import { MedicalTeamList } from '@/components/entity/careTeam/MedicalTeamList';
import { useQueryMedicalTeam } from '@/components/entity/careTeam/useQueryMedicalTeam';

/** The care team, as those who could get a document. */
export const DocumentRecipientsList = () => <MedicalTeamList medicalTeamQuery={useQueryMedicalTeam()} />;
