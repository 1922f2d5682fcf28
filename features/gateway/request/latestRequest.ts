import { useQuery } from '@tanstack/react-query';
import { getCompanyLatestRequest, type LatestIpgRequest } from '@/api/gatewayRequests';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';

/** What the business has last sent, without any field where there is nothing. Undefined when the server can't tell. */
export async function readLatestRequest(companyId: string): Promise<LatestIpgRequest | undefined> {
  const reply = await getCompanyLatestRequest(companyId);
  // Only a refusal means that there is no earlier application. Any other failure could lead to a second one.
  if (!reply || reply.status) return undefined;
  return (reply.success && reply.data) || {};
}

const latestKey = (companyId: string) => ['ipgRequest', companyId] as const;

/** The contract that a manager still has to confirm for the application that was sent, by its address. For observers. */
export function useOpenContract() {
  const { selectedBusinessId, role } = businessStore;
  const latest = useQuery({
    queryKey: latestKey(selectedBusinessId),
    queryFn: async () => {
      const request = await readLatestRequest(selectedBusinessId);
      if (!request) throw new Error('problem');
      return request;
    },
    enabled: role === 'MANAGER',
    // A colleague may have confirmed it.
    staleTime: 0,
  });
  const { isConfirmed, documents } = latest.data ?? {};
  return { ...latest, contractUrl: isConfirmed ? undefined : documents?.contractUrl };
}

/** Call it once an application was sent, or its contract confirmed. */
export const refreshLatestRequest = (companyId: string) =>
  void appQueryClient.invalidateQueries({ queryKey: latestKey(companyId) });
