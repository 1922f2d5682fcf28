import {
  filterDepositStatement,
  getDepositStatement,
  getDepositStatementAccountant,
  type StatementFilter,
} from '@/api/bankDeposits';
import { businessStore } from '@/core/stores/business';

/**
 * A page of a deposit's statement. The owner of the bank account reads it at the bank itself; whom the owner lets see the
 * deposit does so without a bank session.
 */
export function readStatement(depositNumber: string, page = 0, filters: StatementFilter = {}) {
  const { selectedBankDetailsObj, selectedBusinessId } = businessStore;
  const { _id = '', bankId, cif = '', isAdmin } = selectedBankDetailsObj;
  if (!isAdmin) return getDepositStatementAccountant(_id, bankId, depositNumber, cif, page, filters);
  const { order: _order, ...narrowing } = filters;
  return Object.keys(narrowing).length
    ? filterDepositStatement(bankId, depositNumber, filters, page)
    : getDepositStatement(bankId, depositNumber, page, filters, selectedBusinessId);
}
