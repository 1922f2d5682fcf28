import { useMemo } from 'react';
import { View } from 'react-native';
import type { Voucher, VoucherItem } from '@/api/vouchers';
import type { getJournalReorderAnchors } from '@/features/accounting/shared/postingPaths';
import { useLineOrder } from './useOrderedLines';
import { linesAbout, reorderJournalVoucherItems } from './voucherOrder';

/** Lines in a piece of a card. */
const PIECE_LENGTH = 10;

/** A part of a voucher's card. */
export interface VoucherPiece {
  entryData: Voucher;
  /** Those that stand in this piece, in their order. */
  lines: readonly VoucherItem[];
  /** Counted from 0, which has the head of the card. */
  piece: number;
  isLast: boolean;
}

function cut(entryData: Voucher, lines: readonly VoucherItem[]): VoucherPiece[] {
  const count = Math.max(1, Math.ceil(lines.length / PIECE_LENGTH));
  return Array.from({ length: count }, (_, piece) => ({
    entryData,
    lines: lines.slice(piece * PIECE_LENGTH, (piece + 1) * PIECE_LENGTH),
    piece,
    isLast: piece === count - 1,
  }));
}

/** Remembers each voucher's pieces, so that a further page leaves the cards above it as they are. */
function cutBy(anchors: ReturnType<typeof getJournalReorderAnchors>, accCode: string | undefined) {
  const known = new WeakMap<Voucher, VoucherPiece[]>();
  return (voucher: Voucher) => {
    const pieces =
      known.get(voucher) ?? cut(voucher, reorderJournalVoucherItems(linesAbout(voucher, accCode) ?? [], anchors));
    known.set(voucher, pieces);
    return pieces;
  };
}

const keyOf = ({ entryData, piece }: VoucherPiece) => `${entryData._id} ${piece}`;

const GapBetweenCards = ({ leadingItem }: { leadingItem: VoucherPiece }) =>
  leadingItem.isLast ? <View style={{ height: 12 }} /> : null;

/**
 * What a list needs to show vouchers as cards. A voucher that closes a year has a line for each person and item, so
 * each row of the list is only a piece of a card. `accCode` is the person or cheque to which the shown vouchers belong.
 * For observers.
 */
export function useVoucherPieces(vouchers: readonly Voucher[], accCode?: string) {
  const anchors = useLineOrder();
  const piecesOf = useMemo(() => cutBy(anchors, accCode), [anchors, accCode]);
  const data = useMemo(() => vouchers.flatMap(piecesOf), [vouchers, piecesOf]);
  return {
    data,
    keyExtractor: keyOf,
    ItemSeparatorComponent: GapBetweenCards,
    // Two pieces of a long card fill a screen.
    initialNumToRender: data.length > 0 && !data[0].isLast ? 3 : 10,
  };
}
