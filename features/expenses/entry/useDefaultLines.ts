import { businessStore } from '@/core/stores/business';
import {
  useCoaJsonData,
  useDefaultExpenseFrom,
  useDefaultExpenseTo,
  useDefaultIncomeFrom,
  useDefaultIncomeTo,
  useResolvedPostingPaths,
} from '@/features/accounting/shared/coaQueries';
import { getResolvedPath } from '@/features/accounting/shared/postingPaths';
import { accountNameOf, buildBankVoucherItemFromPath } from '@/features/accounting/shared/voucherLines';
import { bankAccountOf } from '@/features/registers/bankAccountOf';
import { useRegister } from '@/features/registers/registers';
import type { DefaultLines } from './expenseBody';
import { useExpense } from './ExpenseContext';

/**
 * The bank account in which the money is that an entry was begun with: an empty line, to be chosen, where the books have
 * none for that deposit. Other entries need no such line.
 */
function useBankLine() {
  const { start } = useExpense().expenseInfo;
  const isNeeded = Boolean(start?.isFromBank || start?.isFromPeloraPay);
  const { selectedBusinessId: companyId, selectedFYId: fyId } = businessStore;
  const paths = useResolvedPostingPaths(companyId, fyId);
  const chart = useCoaJsonData(companyId, fyId);
  const banks = useRegister('BANK', isNeeded);
  if (!isNeeded) return { isLoading: false, sources: [] };

  const deposit = start?.isFromBank ? start.depositData?.depositNumber : start?.settlementIBAN;
  const account = bankAccountOf(banks.records ?? [], deposit);
  const path = getResolvedPath(paths.data, 'PAYMENT_BANK');
  const line = path && buildBankVoucherItemFromPath(path, account, (one) => accountNameOf(one, chart.coaJson));
  return {
    isLoading: paths.isLoading || chart.isLoading || banks.isLoading,
    bankLine: line ? { ...line, debitCredit: 'DEBIT' as const, defaultDebitCredit: 'DEBIT' as const } : {},
    sources: [paths, { data: banks.records, isError: Boolean(banks.error), refetch: banks.refetch }],
  };
}

/** The business's own defaults for the kind that is written. */
function useDefaultAccounts() {
  const isExpense = useExpense().kind.name === 'expense';
  const { selectedBusinessId: companyId, selectedFYId: fyId } = businessStore;
  const hasYear = Boolean(companyId && fyId);
  const forExpenses = { enabled: hasYear && isExpense };
  const forIncomes = { enabled: hasYear && !isExpense };
  const expenseFrom = useDefaultExpenseFrom(companyId, fyId, forExpenses);
  const expenseTo = useDefaultExpenseTo(companyId, fyId, forExpenses);
  const incomeFrom = useDefaultIncomeFrom(companyId, fyId, forIncomes);
  const incomeTo = useDefaultIncomeTo(companyId, fyId, forIncomes);
  return isExpense ? { from: expenseFrom, to: expenseTo } : { from: incomeFrom, to: incomeTo };
}

interface LoadedLines extends DefaultLines {
  isLoading: boolean;
  /** It is unknown which accounts the business has for this. */
  hasFailed: boolean;
  reload: () => void;
}

/** The accounts that a new entry gets as long as no others are chosen. Call it inside an observer. */
export function useDefaultLines(): LoadedLines {
  const { kind } = useExpense();
  const { from, to } = useDefaultAccounts();
  const { bankLine, isLoading, sources } = useBankLine();
  const failed = [from, to, ...sources].filter((query) => query.isError && !query.data);
  const state = { hasFailed: failed.length > 0, reload: () => failed.forEach((query) => void query.refetch()) };
  // A business without one of them has null.
  if (from.data === undefined || to.data === undefined) {
    return { ...state, isLoading: from.isLoading || to.isLoading };
  }
  return {
    ...state,
    isLoading,
    defaultFrom: (kind.moneySide === 'fromVoucherItem' && bankLine) || kind.toFromLine(from.data),
    defaultTo: (kind.moneySide === 'toVoucherItem' && bankLine) || kind.toToLine(to.data),
  };
}
