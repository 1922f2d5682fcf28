import { queryOptions } from '@tanstack/react-query';
import { getVoucherFullDetails, getVoucherFullDetailsByNumber } from '@/api/vouchers';
import { expectSuccess } from '@/core/request/apiRequest';

/** Any document changes the books, so screens load vouchers anew at each opening, with a `staleTime` of 0. */
export const voucherKeys = {
  all: ['vouchers'] as const,
  lists: () => ['vouchers', 'list'] as const,
  /** `query` holds the pairs of the filters, as they are sent. */
  list: (companyId: string, fyId: string, query = '') => ['vouchers', 'list', companyId, { fyId, query }] as const,
  /** Those that name a record outside the books. */
  ofRecord: (companyId: string, module: string, referenceId: string) =>
    ['vouchers', 'ofRecord', companyId, module, referenceId] as const,
  /** Those that may be the same money as a line of a bank statement. */
  likely: (companyId: string, fyId: string, query: string) =>
    ['vouchers', 'likely', companyId, { fyId, query }] as const,
  details: (companyId: string, fyId: string, voucher: string | number) =>
    ['vouchers', 'details', companyId, fyId, voucher] as const,
};

/**
 * A voucher with the names of its accounts and its files, found by its id or by its number in the year. Screens that
 * open its edit page fetch it first, with `staleTime: 0`, and the page takes it from the cache.
 */
export const voucherDetailsQuery = (companyId: string, fyId: string, voucher: string | number) =>
  queryOptions({
    queryKey: voucherKeys.details(companyId, fyId, voucher),
    queryFn: async () => {
      const reply =
        typeof voucher === 'number'
          ? getVoucherFullDetailsByNumber(companyId, fyId, voucher)
          : getVoucherFullDetails(companyId, fyId, voucher);
      const { itemInfo } = await expectSuccess(reply);
      if (!itemInfo) throw new Error('problem');
      return itemInfo;
    },
    staleTime: 30_000,
    refetchOnWindowFocus: false,
  });
