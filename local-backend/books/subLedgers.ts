import type { AccountType } from '@/core/stores/types';
import { collection } from '@/local-backend/server/records';

/** The last code that each business has given, so that the code of a removed record never comes back. */
const lastCodes = collection<{ _id: string; companyId: string; code: number }>('lastSubLedgerCodes');

/** The code of a new sub-ledger: of a customer, an item, a bank account, a cash box… No two of a business share one. */
export function nextAccCode(companyId: string): number {
  const code = (lastCodes.get(companyId)?.code ?? 1000) + 1;
  lastCodes.put({ _id: companyId, companyId, code });
  return code;
}

/** A record that has an account of its own below one of the chart's accounts. */
interface SubLedger {
  accCode?: number;
  title: string;
}

/** A business's records. Asked with a code, it may leave out those that haven't got it. */
type Register = (companyId: string, code?: string) => SubLedger[];

const registers = new Map<AccountType, Register>();

/** Tells the books which records of a business the accounts of a type hold. */
export function holdsSubLedgers(type: AccountType, register: Register) {
  registers.set(type, register);
}

/** The records of a business that the accounts of a type hold. */
export const recordsOf = (companyId: string, type: AccountType) => registers.get(type)?.(companyId) ?? [];

/** The record with this code in the register of an account type. */
export const recordOf = (companyId: string, type: AccountType | undefined, code: string | number) =>
  registers
    .get(type ?? 'ACCOUNT')?.(companyId, String(code))
    .find(({ accCode }) => accCode !== undefined && String(accCode) === String(code));
