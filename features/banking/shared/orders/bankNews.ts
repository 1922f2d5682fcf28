import type { ChangeName } from '@/core/request/openChanges';
import { bankSession } from '@/session/bankSession';
import type { PageDestination } from '@/ui/pages/pageNavigation';
import { doneOf } from './doneOf';

/** The deposit whose statement shows whether money has moved. */
function statementOf({ source }: ChangeName): PageDestination | undefined {
  const { allDeposits, selectedAccountDeposits } = bankSession.state;
  const depositData = [...selectedAccountDeposits, ...allDeposits].find(
    ({ depositNumber }) => depositNumber === source,
  );
  return depositData && ['BankingStack', { screen: 'DepositTransactionScreen', params: { depositData } }];
}

/** What the dialog that tells of changes has to know of the bank's. */
export const bankNews = { doneOf, statementOf };
