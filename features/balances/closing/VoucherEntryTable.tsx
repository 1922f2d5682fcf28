import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CoaNode } from '@/api/chartOfAccounts';
import type { VoucherPiece } from '@/features/accounting/shared/vouchers/useVoucherPieces';
import { VoucherHead } from '@/features/accounting/shared/vouchers/VoucherHead';
import { VoucherPieceFrame } from '@/features/accounting/shared/vouchers/VoucherPieceFrame';

interface VoucherEntryTableProps extends VoucherPiece {
  /** The chart that names the accounts. */
  coaJson: readonly CoaNode[];
}

/** A voucher to be read, or a piece of it. */
export const VoucherEntryTable = observer(function VoucherEntryTable({ entryData, ...piece }: VoucherEntryTableProps) {
  return (
    <VoucherPieceFrame {...piece}>
      <View style={{ gap: 4 }}>
        <VoucherHead voucher={entryData} sign="#" />
      </View>
    </VoucherPieceFrame>
  );
});
