import { useMemo } from 'react';
import { useQuery } from '@tanstack/react-query';
import { getPaymentAccounts, type PaymentAccountOption, type PaymentAccountOptions } from '@/api/payments';
import type { CoaNode } from '@/api/chartOfAccounts';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import type { AccountSide } from '@/core/stores/types';
import { useCoaJsonData, useResolvedPostingPaths } from '@/features/accounting/shared/coaQueries';
import { getResolvedPath } from '@/features/accounting/shared/postingPaths';
import { accountNameOf, type VoucherLineDraft } from '@/features/accounting/shared/voucherLines';

/** An account option as pickers show it: its name is its type, which is a text key. */
export type TitledOption = PaymentAccountOption & Pick<VoucherLineDraft, 'defaultDebitCredit' | 'selectedAccountTitle'>;

export interface QuickAccounts {
  /** The way of paying. */
  key: string;
  accounting: TitledOption[];
}

export const addSelectedAccountTitle = (
  quick: PaymentAccountOptions['quick'],
  coaJson: readonly CoaNode[],
): QuickAccounts[] =>
  quick.map((group) => ({
    ...group,
    accounting: group.accounting.map((option) => ({
      ...option,
      // With the code of a record goes its own name.
      selectedAccountTitle: option.accountSlug2 ? option.name : accountNameOf(option as VoucherLineDraft, coaJson),
      defaultDebitCredit: option.debitCredit,
      name: option.accountType,
    })),
  }));

interface PaymentAccountsOptions {
  /** The side of the account where payments begin, when the server names none. */
  usualSide?: AccountSide;
  /** Payments begin in the business's main cash box, as far as it has a path for it, whatever the server says. */
  beginsInCashBox?: boolean;
}

/**
 * The accounts that money can come into ("receipt") or leave ("payment"). They are read again each time the user comes
 * back to the screen; what was read before stays meanwhile. Call it inside an observer.
 */
export function usePaymentAccounts(
  kind: 'receipt' | 'payment',
  { usualSide = 'DEBIT', beginsInCashBox = false }: PaymentAccountsOptions = {},
) {
  const { selectedBusinessId: companyId, selectedFYId } = businessStore;
  const chart = useCoaJsonData(companyId, selectedFYId);
  const paths = useResolvedPostingPaths(companyId, selectedFYId);
  const accounts = useQuery({
    queryKey: ['paymentAccounts', companyId, kind],
    enabled: Boolean(companyId),
    queryFn: async () => {
      const { items } = await expectSuccess(getPaymentAccounts(companyId, kind));
      if (!Array.isArray(items?.quick)) throw new Error('problem');
      return items;
    },
    staleTime: 0,
    gcTime: 0,
    refetchOnWindowFocus: false,
  });

  const { coaJson } = chart;
  const resolvedPaths = paths.data;
  const { data } = accounts;
  const options = useMemo(() => {
    if (!data || coaJson.length === 0 || !resolvedPaths) return undefined;
    const side = data.default?.debitCredit ?? usualSide;
    const cashBox = beginsInCashBox ? getResolvedPath(resolvedPaths, 'PAYMENT_CASH_MAIN') : undefined;
    const known = Object.entries(cashBox ?? {}).filter(([, value]) => value);
    const account = { ...data.default, ...Object.fromEntries(known) } as VoucherLineDraft;
    // With the code of a cash box goes its own name, not "Cash boxes".
    const isNamed = Boolean(account.accountSlug2) && account.accountSlug2 === data.default?.accountSlug2;
    const usual: VoucherLineDraft = {
      ...account,
      selectedAccountTitle: (isNamed && data.default?.name) || accountNameOf(account, coaJson) || data.default?.name,
      debitCredit: side,
      defaultDebitCredit: side,
    };
    return { default: usual, quick: addSelectedAccountTitle(data.quick, coaJson) };
  }, [data, coaJson, resolvedPaths, usualSide, beginsInCashBox]);

  const queries = [chart, paths, accounts];
  const isLoading = queries.some(({ isFetching }) => isFetching);
  return {
    /** Undefined until all accounts are loaded. */
    options,
    resolvedPaths,
    isLoading: !options && isLoading,
    failure: options || isLoading ? undefined : (queries.find(({ error }) => error)?.error?.message ?? 'problem'),
    retry: () => {
      for (const query of queries) if (!query.data || query.error) void query.refetch();
    },
  };
}
