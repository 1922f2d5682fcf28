import type { Voucher, VoucherReference } from '@/api/vouchers';

/** A line of a bank statement, as the vouchers name it that enter it in the books. */
export const ofStatementLine = (statementId: string): VoucherReference => ({
  module: 'NEOBANK_TRANSACTION',
  referenceId: statementId,
});

/** The same for what a customer has paid online. */
export const ofOnlinePayment = (paymentId: string): VoucherReference => ({
  module: 'IPG_TRANSACTION',
  referenceId: paymentId,
});

/** Whether it names a line of a bank statement. */
export const isOfLine = ({ module }: VoucherReference) => module === 'NEOBANK_TRANSACTION';

/** Whether it names money, which belongs into the books only once. */
export const isOfMoney = (reference: VoucherReference) => isOfLine(reference) || reference.module === 'IPG_TRANSACTION';

/** Whether both name the same record outside the books. */
export const isSameRecord = (one: VoucherReference, other: VoucherReference) =>
  one.module === other.module && one.referenceId === other.referenceId;

/** Whether a voucher names this record. */
export const isLinkedTo = ({ references }: Pick<Voucher, 'references'>, link: VoucherReference): boolean =>
  references?.some((one) => isSameRecord(one, link)) ?? false;
