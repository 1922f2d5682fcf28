import type { TextKey } from '@/core/texts/tables';
import type { BalanceKind } from '@/features/balances/shared/peopleBalanceQueries';

interface DebtPages {
  title: TextKey;
  people: { route: string; title: TextKey; empty: TextKey };
  groups: { route: string; title: TextKey };
}

/** What customers owe the business, and what it owes itself: the same pages in other words. */
export const debtPages = {
  receivable: {
    title: 'ACCOUNTS_RECEIVABLE',
    people: { route: 'BusinessDebitorsScreen', title: 'DEBITORS', empty: 'NO_DEBITORS' },
    groups: { route: 'ReceivedPaymentsTab', title: 'WEB_RECEIVABLE_REPORT_TAB_GROUPED' },
  },
  payable: {
    title: 'ACCOUNTS_PAYABLE',
    people: { route: 'BusinessCreditorsScreen', title: 'CREDITORS', empty: 'NO_CREDITORS' },
    groups: { route: 'PaidRecordsTab', title: 'WEB_PAYABLE_REPORT_TAB_GROUPED' },
  },
} as const satisfies Record<BalanceKind, DebtPages>;
