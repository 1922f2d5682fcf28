import { useQuery } from '@tanstack/react-query';
import { getPostingDefaultsHealth, type PostingDefaultsHealth, type PostingRole } from '@/api/chartOfAccounts';
import { coaKeys } from '@/core/queryClient';

// The tab bar loads this file with the start, so it must import nothing else from this area.

/** Roles that no user chooses an account for. */
const hiddenRoles: readonly PostingRole[] = [
  'SETTLEMENT_SHAPARAK_BANK',
  'SETTLEMENT_SHAPARAK_EXPENSE',
  'PELORA_PAY_PLATFORM_FEE_REVENUE',
];

/** The health without hidden roles: they neither show nor block. */
export function filterPostingHealthForCoaPage<Health extends PostingDefaultsHealth | undefined>(
  health: Health,
): Health {
  if (!health?.roles) return health;
  const roles = health.roles.filter(({ role }) => !hiddenRoles.includes(role));
  return { ...health, roles, postingAllowed: roles.every(({ ok }) => ok) };
}

/** Whether documents can be posted in a business's financial year, and by which roles they can't. */
export function useCoaPostingHealth(companyId: string, fyId: string) {
  return useQuery({
    queryKey: coaKeys.healthFor(companyId, fyId),
    enabled: Boolean(companyId && fyId),
    queryFn: async () => {
      const reply = await getPostingDefaultsHealth(companyId, fyId);
      if (!reply?.success || !reply.itemInfo) {
        throw new Error(reply?.message || 'Failed to fetch posting-defaults health', { cause: reply });
      }
      return filterPostingHealthForCoaPage(reply.itemInfo);
    },
    staleTime: 300_000,
    gcTime: 600_000,
    refetchOnWindowFocus: false,
  });
}
