import { useQuery, useQueryClient } from '@tanstack/react-query';
import { createOpeningBalanceSheet, getOpeningBalance, updateOpeningBalance } from '@/api/balances';
import { getCompanyOwners } from '@/api/registers';
import type { Voucher, VoucherItem } from '@/api/vouchers';
import { expectSuccess } from '@/core/request/apiRequest';
import { sendOrLook, useSendOnce } from '@/core/request/sendOrLook';
import { useListChange } from '@/core/request/useListChange';
import type { FinancialYear } from '@/core/stores/types';
import { useResolvedPostingPaths } from '@/features/accounting/shared/coaQueries';
import { slugsOf } from '@/features/accounting/shared/coaTree';
import { voucherKeys } from '@/features/journal/shared/voucherQueries';
import { readOpeningDraft, removeOpeningDraft, toOpeningVoucher } from './openingDraft';

/** A year without an opening voucher is a success with nothing in it. */
async function loadOpeningVoucher(companyId: string, fyId: string) {
  const reply = await getOpeningBalance(companyId, fyId);
  const isMissing = !reply?.success && reply?.message?.includes('NOT_FOUND');
  return isMissing ? { success: true, itemInfo: undefined } : reply;
}

type SavedOpening = Pick<Voucher, '_id' | 'voucherItems'>;

const keyOf = (companyId: string, fyId: string) => ['openingBalance', companyId, fyId];

async function loadOpening(companyId: string, fyId: string) {
  const [owners, opening] = await Promise.all([
    expectSuccess(getCompanyOwners(companyId)),
    expectSuccess(loadOpeningVoucher(companyId, fyId)),
  ]);
  const { itemInfo } = opening;
  return {
    owners: owners.itemInfo ?? [],
    voucher: itemInfo?.voucherItems ? { _id: itemInfo._id, voucherItems: itemInfo.voucherItems } : null,
    draft: (await readOpeningDraft(companyId, fyId))?.voucherItems ?? null,
  };
}
type Opening = Awaited<ReturnType<typeof loadOpening>>;

/**
 * The opening balance of a year: what is being entered on this device, else what is saved. Owners, voucher and draft come
 * together, so that one year's lines never stand over another year's voucher.
 */
export function useOpeningBalance(companyId: string, fyId: string) {
  const queryClient = useQueryClient();
  const opening = useQuery({
    queryKey: keyOf(companyId, fyId),
    enabled: fyId !== '',
    queryFn: () => loadOpening(companyId, fyId),
    staleTime: 0,
    gcTime: 0,
    // A reload takes the place of all that is open.
    refetchOnWindowFocus: false,
    refetchOnReconnect: ({ state }) => state.status === 'error',
  });
  const paths = useResolvedPostingPaths(companyId, fyId);
  const { owners = [], voucher = null, draft = null } = opening.data ?? {};
  return {
    owners,
    voucherId: voucher?._id,
    /** The lines are those of the draft, or will become one. */
    isDraft: draft !== null || voucher === null,
    lines: draft ?? voucher?.voucherItems ?? [],
    resolvedPaths: paths.data,
    isLoading: opening.isFetching || paths.isLoading,
    failure: opening.error?.message ?? (paths.error ? 'problem' : undefined),
    reload: () => {
      if (paths.error) void paths.refetch();
      return opening.refetch();
    },
    /** Shows what has just been stored: as the draft, or as the voucher. */
    setOpening: (stored: Partial<Pick<Opening, 'voucher' | 'draft'>>) =>
      queryClient.setQueryData<Opening>(keyOf(companyId, fyId), (before) => before && { ...before, ...stored }),
  };
}

const textOf = (lines: readonly VoucherItem[] = []) =>
  lines
    .map((line) => [...slugsOf(line), line.accountSlug2 ?? '', line.debitAmount || 0, line.creditAmount || 0].join('/'))
    .join();

/** A draft, or what the server has made of another year. */
export type OpeningContent = Parameters<typeof toOpeningVoucher>[0];

/**
 * Saves lines as the opening voucher of a year, in place of the one that it has, and forgets the draft. It fails with a
 * text; when nobody knows whether it worked, this is `MAY_HAVE_BEEN_SAVED`.
 */
export function useSaveOpeningVoucher(companyId: string, year: FinancialYear | undefined) {
  const fyId = year?._id ?? '';
  const sendOnce = useSendOnce<{ itemInfo: Pick<Voucher, '_id'> }>(`opening/${companyId}/${fyId}`);
  const { mutateAsync } = useListChange(
    voucherKeys.all,
    ({ content, voucherId }: { content: OpeningContent; voucherId: string | undefined }) => {
      const voucher = toOpeningVoucher(content, year!);
      const load = () => loadOpeningVoucher(companyId, fyId);
      const find = ({ itemInfo }: { itemInfo?: Voucher }) =>
        itemInfo && textOf(itemInfo.voucherItems) === textOf(voucher.voucherItems) ? { itemInfo } : undefined;
      return voucherId
        ? sendOrLook(() => updateOpeningBalance(companyId, fyId, voucherId, voucher), load, find)
        : sendOnce(() => createOpeningBalanceSheet(voucher), load, find, textOf(voucher.voucherItems));
    },
    'problem',
  );
  return async (content: OpeningContent, voucherId: string | undefined): Promise<SavedOpening | undefined> => {
    const { itemInfo } = await mutateAsync({ content, voucherId });
    await removeOpeningDraft(companyId, fyId);
    const _id = itemInfo?._id ?? voucherId;
    return _id ? { _id, voucherItems: content.voucherItems } : undefined;
  };
}
