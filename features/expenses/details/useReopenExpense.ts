import { useQuery } from '@tanstack/react-query';
import type { Expense } from '@/api/expenses';
import { getVoucherByVoucherId } from '@/api/vouchers';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useCoaJsonData } from '@/features/accounting/shared/coaQueries';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import { prepareExpenseData } from '@/features/expenses/entry/prepareExpenseData';
import { useExpenseNavigation } from '@/features/expenses/useExpenseNavigation';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

/** Takes a stored record back into the wizard. Its accounts are in its voucher alone. */
export function useReopenExpense(expense: Expense) {
  const { t } = useTranslation();
  const navigation = useExpenseNavigation();
  const { kind, startExpense } = useExpense();
  const { selectedBusinessId: companyId, selectedFYId: fyId } = businessStore;
  const { voucherId } = expense;
  const chart = useCoaJsonData(companyId, fyId);
  const voucher = useQuery({
    queryKey: ['expenseVoucher', companyId, fyId, voucherId],
    enabled: Boolean(voucherId),
    queryFn: async () => (await expectSuccess(getVoucherByVoucherId(companyId, fyId, voucherId!))).itemInfo,
    staleTime: 0,
  });
  const { isBusy, run } = useBusy();

  const copy = () => {
    startExpense(prepareExpenseData(expense, true, voucher.data, chart.coaJson));
    navigation.navigate(kind.routes.add);
  };

  /** What is still on its way is waited for, and what failed is asked for again. */
  const settled = async <Data>({ data, isFetching, refetch }: Query<Data>) =>
    data && !isFetching ? data : (await refetch({ cancelRefetch: false })).data;
  const edit = () =>
    run(async (isHere) => {
      const [accounts = [], ownVoucher] = await Promise.all([settled(chart), voucherId ? settled(voucher) : undefined]);
      if (!isHere()) return;
      if (voucherId && !ownVoucher) {
        ToastItAlert(t('EXPENSE_VOUCHER_NOT_LOADED'));
        return;
      }
      startExpense(prepareExpenseData(expense, false, ownVoucher, accounts));
      navigation.navigate(kind.routes.edit);
    });

  return { copy, edit: () => void edit(), isBusy };
}

interface Query<Data> {
  data: Data | undefined;
  isFetching: boolean;
  refetch: (options: { cancelRefetch: boolean }) => Promise<{ data: Data | undefined }>;
}
