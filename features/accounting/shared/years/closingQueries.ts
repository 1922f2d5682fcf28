import { queryOptions } from '@tanstack/react-query';
import { getClosingAccountsVoucher, getClosingTemporaryAccounts } from '@/api/balances';
import { expectSuccess, type ApiEnvelope } from '@/core/request/apiRequest';
import { voucherKeys } from '@/features/accounting/shared/vouchers/voucherQueries';

/** For a year that isn't closed, the server may answer that there is no such voucher. */
async function vouchersIn<P>(request: Promise<ApiEnvelope<P> | undefined>) {
  const reply = await request;
  return reply?.message?.includes('NOT_FOUND') ? undefined : expectSuccess(Promise.resolve(reply));
}

/** How far the closing of a year has come: the vouchers of both steps, as far as they have been made. */
export const closingQuery = (companyId: string, fyId: string) =>
  queryOptions({
    queryKey: [...voucherKeys.all, 'closing', companyId, fyId],
    queryFn: async () => {
      const temporary = await vouchersIn(getClosingTemporaryAccounts(companyId, fyId));
      const balance = (await vouchersIn(getClosingAccountsVoucher(companyId, fyId)))?.itemInfo;
      return { temporary: temporary?.itemInfo ?? [], balance: balance?._id ? [balance] : [] };
    },
    staleTime: 0,
    refetchOnWindowFocus: false,
  });

/** Why a closed year takes no entries, or not all of them; nothing while it takes all. */
export function closedYearText(closing?: { temporary: readonly unknown[]; balance: readonly unknown[] }) {
  if (closing?.balance.length) return 'YEAR_TAKES_NOTHING';
  return closing?.temporary.length ? 'YEAR_TAKES_NO_RESULT' : undefined;
}
