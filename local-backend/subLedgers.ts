import { collection } from './server/records';

/** The last code that each business has given, so that the code of a removed record never comes back. */
const lastCodes = collection<{ _id: string; companyId: string; code: number }>('lastSubLedgerCodes');

/** The code of a new sub-ledger: of a customer, an item, a bank account, a cash box… No two of a business share one. */
export function nextAccCode(companyId: string): number {
  const code = (lastCodes.get(companyId)?.code ?? 1000) + 1;
  lastCodes.put({ _id: companyId, companyId, code });
  return code;
}
