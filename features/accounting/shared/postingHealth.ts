import { useQuery } from '@tanstack/react-query';
import { getPostingDefaultsHealth } from '@/api/chartOfAccounts';
import { COA_QUERY_KEY } from '@/core/queryClient';

export function useCoaPostingHealth(companyId: string, fyId: string) {
  return useQuery({
    queryKey: [COA_QUERY_KEY, 'posting-health', companyId, fyId],
    enabled: Boolean(companyId && fyId),
    queryFn: async () => {
      const reply = await getPostingDefaultsHealth(companyId, fyId);
      if (!reply?.success || !reply.itemInfo) throw new Error('Failed to fetch posting-defaults health');
      return reply.itemInfo;
    },
    staleTime: 300_000,
    gcTime: 600_000,
    retry: 1,
    refetchOnWindowFocus: false,
  });
}
