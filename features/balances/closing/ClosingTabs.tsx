import { useMemo } from 'react';
import { observer } from 'mobx-react-lite';
import type { CoaNode } from '@/api/chartOfAccounts';
import type { Voucher } from '@/api/vouchers';
import { useVoucherPieces } from '@/features/accounting/shared/vouchers/useVoucherPieces';
import { List } from '@/ui/lists/List';
import { VoucherEntryTable } from './VoucherEntryTable';

interface CardsProps {
  vouchers: readonly Voucher[];
  coaJson: readonly CoaNode[];
}

const Cards = observer(function Cards({ vouchers, coaJson }: CardsProps) {
  return (
    <List
      {...useVoucherPieces(vouchers)}
      renderItem={({ item }) => <VoucherEntryTable {...item} coaJson={coaJson} />}
      contentContainerStyle={{ padding: 16 }}
    />
  );
});

interface ClosingTemporaryTabProps {
  closingBalanceTemporary: readonly Voucher[];
  coaJson: readonly CoaNode[];
}

/** The vouchers that have closed income and expenses. */
export const ClosingTemporaryTab = ({ closingBalanceTemporary, coaJson }: ClosingTemporaryTabProps) => (
  <Cards vouchers={closingBalanceTemporary} coaJson={coaJson} />
);

interface ClosingBalanceTabProps {
  closingBalanceVoucher: Voucher;
  coaJson: readonly CoaNode[];
}

/** The voucher that has closed the balance sheet. */
export function ClosingBalanceTab({ closingBalanceVoucher, coaJson }: ClosingBalanceTabProps) {
  const vouchers = useMemo(() => [closingBalanceVoucher], [closingBalanceVoucher]);
  return <Cards vouchers={vouchers} coaJson={coaJson} />;
}
