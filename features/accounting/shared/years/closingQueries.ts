import { queryOptions } from '@tanstack/react-query';
import { getClosingAccountsVoucher, getClosingTemporaryAccounts } from '@/api/balances';
import { expectSuccess, type ApiEnvelope } from '@/core/request/apiRequest';
import { voucherKeys } from '@/features/accounting/shared/vouchers/voucherQueries';

/** A year that isn't closed may answer that there is no such voucher. */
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

/** What a year takes no more since it was closed; nothing while it takes all. */
export function closedYearText(closing?: { temporary: readonly unknown[]; balance: readonly unknown[] }) {
  if (closing?.balance.length) return 'YEAR_TAKES_NOTHING';
  return closing?.temporary.length ? 'YEAR_TAKES_NO_RESULT' : undefined;
}
