/*
 * Lists one account's vouchers of one year, page by page, as journal entry cards under a
 * collapsing header. The paged list supplies the rows and the list's props, the voucher pieces are
 * built from those rows, and both are spread into the same list. The chart of accounts is loaded
 * separately and handed to each card.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getVouchersByAccCode, type Voucher } from '@/api/vouchers';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useCoaJsonData } from '@/features/accounting/shared/coaQueries';
import { JournalEntryCard } from '@/features/accounting/shared/vouchers/JournalEntryCard';
import { useVoucherPieces } from '@/features/accounting/shared/vouchers/useVoucherPieces';
import { voucherKeys } from '@/features/accounting/shared/vouchers/voucherQueries';
import { EmptyList } from '@/ui/lists/EmptyList';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import { usePagedList } from '@/ui/lists/usePagedList';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { CollapsibleFlatList } from '@/ui/tabs/CollapsibleFlatList';

interface DebitorCreditorAccountFlowTabProps {
  /** The code of the person's sub-ledger. */
  accCode: string;
  /**
   * May be empty, when the parent knows no usual year.
   */
  yearId: string;
  navigation: Pick<AppNavigation, 'navigate'>;
}

/** The vouchers of a year that touch a person's account. */
export const DebitorCreditorAccountFlowTab = observer(function DebitorCreditorAccountFlowTab({
  accCode,
  yearId,
  navigation,
}: DebitorCreditorAccountFlowTabProps) {
  const { t } = useTranslation();
  const companyId = businessStore.selectedBusinessId;
  const { coaJson } = useCoaJsonData(companyId, yearId);
  // An empty code or an empty year is enough to make this false.
  const canAsk = Boolean(accCode && yearId);
  // Company, year and account are all part of the key, because the page loader depends on all
  // three: changing one has to start another list instead of adding pages to the old one.
  const { rows, listProps } = usePagedList<Voucher>({
    queryKey: voucherKeys.list(canAsk ? companyId : '', yearId, `&accCode=${accCode}`),
    loadPage: (page) => getVouchersByAccCode(companyId, yearId, accCode, page),
    staleTime: 0,
    gcTime: 0,
  });
  const pieces = useVoucherPieces(rows, accCode);
  // The order of the spreads matters: where both objects carry a prop of the same name, the pieces
  // win over the list's own.
  return (
    <CollapsibleFlatList
      {...listProps}
      {...pieces}
      renderItem={({ item }) => (
        <JournalEntryCard
          {...item}
          coaJson={coaJson}
          selectedFY={{ _id: yearId }}
          showViewDetailsAction
          navigation={navigation}
        />
      )}
      emptyState={
        <View style={{ alignItems: 'center' }}>
          <EmptyList imageSource={noItemsPicture()} title={t('NO_ENTRIES')} />
        </View>
      }
      contentContainerStyle={{ padding: 16 }}
    />
  );
});
