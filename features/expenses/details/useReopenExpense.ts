import { useState } from 'react';
import { useQuery } from '@tanstack/react-query';
import type { Expense } from '@/api/expenses';
import { getVoucherByVoucherId } from '@/api/vouchers';
import { readAtOpening } from '@/core/queryClient';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useCoaJsonData } from '@/features/accounting/shared/coaQueries';
import { refuseClosedYear } from '@/features/accounting/shared/years/refuseClosedYear';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import { prepareExpenseData } from '@/features/expenses/entry/prepareExpenseData';
import { useExpenseNavigation } from '@/features/expenses/useExpenseNavigation';
import { useBusy } from '@/ui/waiting/useBusy';

/** Takes a stored record back into the wizard. Its accounts are in its voucher alone. */
export function useReopenExpense(expense: Expense) {
  const navigation = useExpenseNavigation();
  const { kind, startExpense } = useExpense();
  const { selectedBusinessId: companyId, selectedFYId: fyId } = businessStore;
  const { voucherId } = expense;
  const chart = useCoaJsonData(companyId, fyId);
  const voucher = useQuery({
    queryKey: ['expenseVoucher', companyId, fyId, voucherId],
    enabled: Boolean(voucherId),
    queryFn: async () => (await expectSuccess(getVoucherByVoucherId(companyId, fyId, voucherId!))).itemInfo,
    ...readAtOpening,
  });
  const { isBusy, run } = useBusy();
  const [asked, setAsked] = useState<'copy' | 'edit'>();
  const [hasFailed, setHasFailed] = useState(false);

  /** Waits for a running request, and repeats a failed one. */
  const settled = async <Data>({ data, isFetching, refetch }: Query<Data>) =>
    data && !isFetching ? data : (await refetch({ cancelRefetch: false })).data;
  const reopen = (purpose: 'copy' | 'edit') =>
    run(async (isHere) => {
      setAsked(purpose);
      setHasFailed(false);
      const [accounts = [], ownVoucher] = await Promise.all([settled(chart), voucherId ? settled(voucher) : undefined]);
      if (!isHere()) return;
      if (voucherId && !ownVoucher) {
        setHasFailed(true);
        return;
      }
      const isCopy = purpose === 'copy';
      if (!isCopy && ownVoucher && refuseClosedYear(ownVoucher)) return;
      startExpense(prepareExpenseData(expense, isCopy, ownVoucher, accounts));
      navigation.navigate(isCopy ? kind.routes.add : kind.routes.edit);
    });

  return {
    copy: () => void reopen('copy'),
    edit: () => void reopen('edit'),
    /** The action that waits for the voucher. */
    waiting: isBusy ? asked : undefined,
    /** Repeats the action that failed without the voucher. */
    retry: hasFailed && asked ? () => void reopen(asked) : undefined,
  };
}

interface Query<Data> {
  data: Data | undefined;
  isFetching: boolean;
  refetch: (options: { cancelRefetch: boolean }) => Promise<{ data: Data | undefined }>;
}
