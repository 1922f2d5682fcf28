import { useQuery } from '@tanstack/react-query';
import { getPeopleCashFlowBalance } from '@/api/balances';
import { getResolvedPostingPaths, type PostingRole } from '@/api/chartOfAccounts';
import type { Check } from '@/api/checks';
import { businessStore } from '@/core/stores/business';
import { loadFinancialYears, usualFinancialYear } from '@/features/accounting/shared/yearRecords';
import { getResolvedPath, voucherPathMatches } from '@/features/accounting/shared/postingPaths';

interface CheckParty {
  businessId: string;
  /** The person's code in the books. */
  accCode?: string | number;
  type: Check['type'];
  enabled?: boolean;
}

async function loadBalance(businessId: string, accCode: string, type: Check['type'], selectedFYId: string) {
  if (!selectedFYId) await loadFinancialYears(businessId);
  const fyId = selectedFYId || usualFinancialYear()?._id;
  if (!fyId) return null;
  const [resolved, balances] = await Promise.all([
    getResolvedPostingPaths(businessId, fyId),
    getPeopleCashFlowBalance(businessId, fyId, accCode),
  ]);
  const paths = resolved?.paths ?? resolved?.itemInfo?.paths;
  const lines = balances?.itemInfo;
  if (!paths || !Array.isArray(lines)) return null;
  const isIssued = type === 'ISSUED';
  const role: PostingRole = isIssued ? 'PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE' : 'INVOICE_ACCOUNTS_RECEIVABLE';
  const line = lines.find((one) => voucherPathMatches(one, getResolvedPath({ paths }, role)));
  const { totalDebit = 0, totalCredit = 0 } = line ?? {};
  return isIssued ? totalCredit - totalDebit : totalDebit - totalCredit;
}

/**
 * What the person on a cheque owes the business, or is owed for a cheque that the business issues. Without an answer
 * there is no balance, and nobody is told. Call it inside an observer.
 */
export function useCheckPartyBalance({ businessId, accCode, type, enabled = true }: CheckParty) {
  const code = String(accCode ?? '').trim();
  const { selectedFYId } = businessStore;
  const { data, isFetching } = useQuery({
    queryKey: ['checkPartyBalance', businessId, code, type, selectedFYId],
    enabled: Boolean(enabled && businessId && code),
    queryFn: () => loadBalance(businessId, code, type, selectedFYId),
    staleTime: 0,
    gcTime: 0,
    retry: false,
    refetchOnWindowFocus: false,
  });
  return { balance: isFetching ? undefined : (data ?? undefined), isLoading: isFetching };
}
