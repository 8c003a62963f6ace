import { useQuery } from '@tanstack/react-query';
import type { RequestFailure } from '@core/types';
import { useReturn } from '@/hooks/useReturn';
import { fetchMedicalTeam, medicalTeamKey, noMedicalTeam, type MedicalTeamGroups } from './medicalTeam';

/**
 * The care team, as all who show it share it. A failed read keeps the team that was there; without one, it gives an
 * empty team beside the `error`.
 */
export function useQueryMedicalTeam() {
  const { data, error, isLoading, status, refetch } = useQuery<MedicalTeamGroups, RequestFailure>({
    queryKey: medicalTeamKey,
    queryFn: fetchMedicalTeam,
    // A patient without a network is told so at once, and asks again when there is one.
    networkMode: 'always',
    retry: false,
    refetchOnWindowFocus: false,
  });
  // Meanwhile the members' free times have passed, or been taken. On phones the library doesn't notice the return.
  useReturn(() => void refetch({ cancelRefetch: false }));
  return { data: data ?? (error ? noMedicalTeam : undefined), error, isLoading, status, refetch };
}
