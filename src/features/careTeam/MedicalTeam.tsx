import { MedicalTeamList } from '@/components/entity/careTeam/MedicalTeamList';

/** The account's own entrance to the care team, which nothing opens yet. */
export const MedicalTeam = () => <MedicalTeamList />;
