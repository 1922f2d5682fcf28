import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { CoaNode } from '@/api/chartOfAccounts';
import { preferencesStore } from '@/core/stores/preferences';
import type { VoucherPiece } from './useVoucherPieces';
import { VoucherLinesTable } from './VoucherLinesTable';

interface VoucherPieceFrameProps extends Omit<VoucherPiece, 'entryData'> {
  /** The chart that names the accounts. */
  coaJson: readonly CoaNode[];
  /** The head of the card. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A piece of an outlined card, which joins the pieces above and below it. */
export const VoucherPieceFrame = observer(function VoucherPieceFrame({
  lines,
  piece,
  isLast,
  coaJson,
  children,
  style,
}: VoucherPieceFrameProps) {
  const { border, major } = preferencesStore.NEWCOLORS;
  const isFirst = piece === 0;
  return (
    <View
      style={[
        { paddingHorizontal: 12, borderStartWidth: 1, borderEndWidth: 1, borderColor: border, backgroundColor: major },
        isFirst && { paddingTop: 12, borderTopWidth: 1, borderTopStartRadius: 16, borderTopEndRadius: 16 },
        isLast && { paddingBottom: 12, borderBottomWidth: 1, borderBottomStartRadius: 16, borderBottomEndRadius: 16 },
        style,
      ]}
    >
      {isFirst ? <View style={{ paddingBottom: 8, borderBottomWidth: 1, borderColor: border }}>{children}</View> : null}
      <VoucherLinesTable lines={lines} coaJson={coaJson} isContinued={!isFirst} />
    </View>
  );
});
