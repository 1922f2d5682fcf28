import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { filterSortJournalLedger, type Voucher } from '@/api/vouchers';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useCoaJsonData } from '@/features/accounting/shared/coaQueries';
import { JournalEntryCard } from '@/features/accounting/shared/vouchers/JournalEntryCard';
import { openVoucherDetails } from '@/features/accounting/shared/vouchers/openVoucherDetails';
import { useVoucherPieces } from '@/features/accounting/shared/vouchers/useVoucherPieces';
import { voucherKeys } from '@/features/accounting/shared/vouchers/voucherQueries';
import { resolveFinancialYearId } from '@/features/accounting/shared/yearRecords';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { usePagedList } from '@/ui/lists/usePagedList';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';

interface CheckRelatedVouchersModalProps {
  onClose: () => void;
  /** The cheque's code in the books. */
  accCode?: string | number;
}

/** The vouchers of the year that name a cheque, the newest first. */
export const CheckRelatedVouchersModal = whileOpen(function CheckRelatedVouchersModal({
  onClose,
  accCode = '',
}: CheckRelatedVouchersModalProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const companyId = businessStore.selectedBusinessId;
  const code = String(accCode).trim();
  const year = useQuery({
    queryKey: ['checkVouchersYear', companyId],
    queryFn: async () => {
      const yearId = await resolveFinancialYearId(companyId);
      if (yearId === undefined) throw new Error('problem');
      return yearId;
    },
    gcTime: 0,
  });
  const fyId = year.data ?? '';
  const { coaJson } = useCoaJsonData(companyId, fyId);
  const query = `&accCode=${encodeURIComponent(code)}&sortBy=number&order=desc`;
  const { rows, listProps } = usePagedList<Voucher>({
    queryKey: voucherKeys.list(fyId && code && companyId, fyId, query),
    loadPage: (page) => filterSortJournalLedger(companyId, fyId, page, query),
    staleTime: 0,
    gcTime: 0,
  });
  const pieces = useVoucherPieces(rows, code);

  return (
    <BottomSheetModal
      hasCloseBtn
      hasOwnScroll
      fixedHeight
      modalHeight="75%"
      label={t('WEB_VAT_REPORT_VOUCHERS')}
      onModalClose={onClose}
      style={{ padding: 0, paddingTop: 16 }}
    >
      <View style={{ gap: 4, marginEnd: 84, paddingHorizontal: 16, paddingBottom: 8 }}>
        <Heading>{t('WEB_VAT_REPORT_VOUCHERS')}</Heading>
        {code ? (
          <AppText style={{ fontSize: 12, color: preferencesStore.NEWCOLORS.neutralDarker }}>{code}</AppText>
        ) : null}
      </View>
      <List
        {...listProps}
        {...pieces}
        isLoading={listProps.isLoading || year.isFetching}
        hasFailed={listProps.hasFailed || year.isError}
        onRetry={year.isError ? () => void year.refetch() : listProps.onRetry}
        extraData={coaJson}
        onEndReachedThreshold={0.4}
        style={{ flex: 1 }}
        contentContainerStyle={{ flexGrow: 1, paddingHorizontal: 16, paddingVertical: 8 }}
        renderItem={({ item }) => (
          <JournalEntryCard
            {...item}
            coaJson={coaJson}
            showViewDetailsAction
            onViewDetailsPress={({ _id }) => {
              onClose();
              openVoucherDetails(navigation, _id, fyId);
            }}
          />
        )}
        emptyState={
          <View style={{ flex: 1, justifyContent: 'center' }}>
            <EmptyList title={t('nothingToShow')} />
          </View>
        }
      />
    </BottomSheetModal>
  );
});
