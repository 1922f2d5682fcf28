import type { DepositBean } from '@/api/bankDeposits';
import type { BusinessUserBankAccount } from '@/core/stores/types';
import { isPeloraDeposit } from '@/features/banking/shared/numbers/bankNumbers';

/** The deposits that come with the app and that the business shows: only these may get a gateway's money. */
export const productDepositsOf = (accounts: readonly BusinessUserBankAccount[]) =>
  accounts
    .filter(({ bankId }) => bankId === '1')
    .flatMap(({ accountDepositNumbers }) => accountDepositNumbers.filter(isPeloraDeposit));

/**
 * Where the gateway's money goes. Whoever is signed in at the bank may have others: their private ones, and some that are
 * closed.
 */
export const chooseProductDeposit = (deposits: readonly DepositBean[], accounts: readonly BusinessUserBankAccount[]) =>
  deposits.find(
    ({ depositNumber, depositStatus }) =>
      depositStatus !== 'CLOSED' && productDepositsOf(accounts).includes(depositNumber),
  );
