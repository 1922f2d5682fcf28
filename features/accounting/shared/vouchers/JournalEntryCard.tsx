import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { CoaNode } from '@/api/chartOfAccounts';
import type { Voucher } from '@/api/vouchers';
import type { FinancialYear } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { openVoucherDetails } from './openVoucherDetails';
import type { VoucherPiece } from './useVoucherPieces';
import { VoucherBadge, VoucherHead } from './VoucherHead';
import { VoucherPieceFrame } from './VoucherPieceFrame';

interface JournalEntryCardProps extends VoucherPiece {
  /** The chart that names the accounts: that of the voucher's year. */
  coaJson: readonly CoaNode[];
  /** The year whose vouchers the list shows; left out, the one in which the business works. */
  selectedFY?: Pick<FinancialYear, '_id'>;
  /** With `setIsActionModalVisible`: opens the owner's menu for this voucher. */
  setSelectedEntry?: (voucher: Voucher) => void;
  setIsActionModalVisible?: (isVisible: boolean) => void;
  /** The button leads to the voucher's page in place of the menu. */
  showViewDetailsAction?: boolean;
  /** Called in place of opening that page. */
  onViewDetailsPress?: (voucher: Voucher) => void;
  /** Opens that page. */
  navigation?: Pick<AppNavigation, 'navigate'>;
  cardStyle?: StyleProp<ViewStyle>;
}

/** A voucher with its lines, or a piece of it. The button at its head is there when there is something for it to do. */
export const JournalEntryCard = observer(function JournalEntryCard({
  entryData,
  coaJson,
  selectedFY,
  setSelectedEntry,
  setIsActionModalVisible,
  showViewDetailsAction = false,
  onViewDetailsPress,
  navigation,
  cardStyle,
  ...piece
}: JournalEntryCardProps) {
  const { t } = useTranslation();
  const openMenu =
    setIsActionModalVisible &&
    (() => {
      setSelectedEntry?.(entryData);
      setIsActionModalVisible(true);
    });
  const openDetails =
    onViewDetailsPress ?? (navigation && (({ _id }: Voucher) => openVoucherDetails(navigation, _id, selectedFY?._id)));
  const about = `${t('VOUCHER')} ${entryData.number}`;
  return (
    <VoucherPieceFrame {...piece} coaJson={coaJson} style={cardStyle}>
      <View style={{ flexDirection: 'row', alignItems: 'flex-start', gap: 8 }}>
        <View style={{ flex: 1, gap: 4, paddingTop: 8 }}>
          <VoucherHead voucher={entryData}>
            {entryData.locked ? <VoucherBadge icon="lock" text={t('VOUCHER_LOCKED_TOOLTIP')} /> : null}
          </VoucherHead>
        </View>
        {showViewDetailsAction && openDetails ? (
          <IconButton icon="eye" label={`${t('details')}, ${about}`} onPress={() => openDetails(entryData)} />
        ) : null}
        {!showViewDetailsAction && openMenu ? (
          <IconButton icon="dots-vertical" label={`${t('moreActions')}, ${about}`} onPress={openMenu} />
        ) : null}
      </View>
    </VoucherPieceFrame>
  );
});
