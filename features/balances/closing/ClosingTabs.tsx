import type { CoaNode } from '@/api/chartOfAccounts';
import type { Voucher } from '@/api/vouchers';
import { List } from '@/ui/lists/List';
import { piecesOf, VoucherEntryTable } from './VoucherEntryTable';

const cards = (vouchers: readonly Voucher[], coaJson: readonly CoaNode[]) => (
  <List
    data={piecesOf(vouchers)}
    keyExtractor={({ entryData, piece }) => `${entryData._id} ${piece}`}
    renderItem={({ item }) => <VoucherEntryTable {...item} coaJson={coaJson} />}
    contentContainerStyle={{ padding: 16 }}
  />
);

interface ClosingTemporaryTabProps {
  closingBalanceTemporary: readonly Voucher[];
  coaJson: readonly CoaNode[];
}

/** The vouchers that have closed income and expenses. */
export const ClosingTemporaryTab = ({ closingBalanceTemporary, coaJson }: ClosingTemporaryTabProps) =>
  cards(closingBalanceTemporary, coaJson);

interface ClosingBalanceTabProps {
  closingBalanceVoucher: Voucher;
  coaJson: readonly CoaNode[];
}

/** The voucher that has closed the balance sheet. */
export const ClosingBalanceTab = ({ closingBalanceVoucher, coaJson }: ClosingBalanceTabProps) =>
  cards([closingBalanceVoucher], coaJson);
