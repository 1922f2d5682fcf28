import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CoaNode } from '@/api/chartOfAccounts';
import type { Voucher } from '@/api/vouchers';
import { preferencesStore } from '@/core/stores/preferences';
import { useOrderedLines } from '@/features/accounting/shared/vouchers/useOrderedLines';
import { VoucherHead } from '@/features/accounting/shared/vouchers/VoucherHead';
import { VoucherLinesTable } from '@/features/accounting/shared/vouchers/VoucherLinesTable';

/** Lines in a piece of a card. */
const PIECE_LENGTH = 10;

interface VoucherEntryTableProps {
  entryData: Voucher;
  /** The chart that names the accounts. */
  coaJson: readonly CoaNode[];
  /** Draws this piece of the card alone, counted from 0. */
  piece?: number;
}

/** A voucher to be read. One that closes a year has a line for each person and item, so a list draws it in pieces. */
export const VoucherEntryTable = observer(function VoucherEntryTable({
  entryData,
  coaJson,
  piece,
}: VoucherEntryTableProps) {
  const { border, major } = preferencesStore.NEWCOLORS;
  const lines = useOrderedLines(entryData.voucherItems);
  const start = (piece ?? 0) * PIECE_LENGTH;
  const end = piece === undefined ? lines.length : start + PIECE_LENGTH;
  const isFirst = start === 0;
  if (!isFirst && start >= lines.length) return null;
  return (
    <View
      style={[
        { paddingHorizontal: 12, borderStartWidth: 1, borderEndWidth: 1, borderColor: border, backgroundColor: major },
        isFirst && { paddingTop: 12, borderTopWidth: 1, borderTopStartRadius: 16, borderTopEndRadius: 16 },
        end >= lines.length && {
          ...{ paddingBottom: 12, marginBottom: 12 },
          ...{ borderBottomWidth: 1, borderBottomStartRadius: 16, borderBottomEndRadius: 16 },
        },
      ]}
    >
      {isFirst ? (
        <View style={{ gap: 4, paddingBottom: 8, marginBottom: 4, borderBottomWidth: 1, borderColor: border }}>
          <VoucherHead voucher={entryData} sign="#" />
        </View>
      ) : null}
      <VoucherLinesTable lines={lines.slice(start, end)} coaJson={coaJson} isContinued={!isFirst} />
    </View>
  );
});

/** Which pieces the cards of these vouchers have, in their order. */
export const piecesOf = (vouchers: readonly Voucher[]) =>
  vouchers.flatMap((entryData) =>
    Array.from({ length: Math.max(1, Math.ceil(entryData.voucherItems.length / PIECE_LENGTH)) }, (_, piece) => ({
      entryData,
      piece,
    })),
  );
