import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getVatReport, type VatReportRow } from '@/api/ledger';
import { readAtOpening } from '@/core/queryClient';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import { useCompanyLanguages } from '@/features/business/shared/useCompanyLanguages';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { DateRangeFields } from '@/ui/dates/DateRangeFields';
import { EmptyList } from '@/ui/lists/EmptyList';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';

const wholeYear = { fromDate: null, toDate: null } as { fromDate: number | null; toDate: number | null };

/** How much VAT was received and paid at each rate, in a year or between two days of it. */
export default observer(function VatReportScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { selectedBusinessId } = businessStore;
  useCompanyLanguages(true);
  const [range, setRange] = useState(wholeYear);
  const { selectedFY, yearSelector, isLoadingYears } = useScreenYear({ onSelect: () => setRange(wholeYear) });
  const fyId = selectedFY?._id ?? '';
  const report = useQuery({
    queryKey: ['vatReport', selectedBusinessId, fyId, range],
    enabled: Boolean(fyId),
    queryFn: async () => {
      const reply = await expectSuccess(getVatReport(selectedBusinessId, fyId, range.fromDate, range.toDate));
      if (!reply.itemInfo?.items) throw new Error(reply.message || 'problem');
      return reply.itemInfo.items;
    },
    // Any document changes it.
    ...readAtOpening,
  });

  let body = null;
  if (report.isFetching || isLoadingYears) body = <Loading />;
  else if (report.isError) {
    body = <LoadFailed isInset failure={report.error.message} onRetry={() => void report.refetch()} />;
  } else if (report.data?.length === 0) {
    body = (
      <View style={{ alignItems: 'center' }}>
        <EmptyList imageSource={noItemsPicture()} title={t('nothingToShow')} />
      </View>
    );
  } else body = report.data?.map((row) => <ReportRow key={row.name} {...row} />);
  return (
    <ScreenContainer navigation={navigation} title={t('VAT_REPORT')} style={{ gap: 16 }}>
      {yearSelector}
      <DateRangeFields
        from={range.fromDate}
        till={range.toDate}
        setFrom={(fromDate) => setRange({ ...range, fromDate })}
        setTill={(toDate) => setRange({ ...range, toDate })}
      />
      {body}
    </ScreenContainer>
  );
});

const line = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  alignContent: 'center',
  justifyContent: 'space-between',
  columnGap: 8,
  paddingHorizontal: 12,
} as const;

const ReportRow = observer(function ReportRow({ name, totalAmount, paidVatList, receivedVatList }: VatReportRow) {
  const { t } = useTranslation();
  const strong = { fontSize: 14, fontWeight: '700' } as const;
  return (
    <View style={{ gap: 8 }}>
      <View
        style={[line, { minHeight: 48, borderRadius: 10, backgroundColor: preferencesStore.NEWCOLORS.neutralBody }]}
      >
        <AppText style={strong}>{t(name)}</AppText>
        <CurrencyText style={strong}>{totalAmount}</CurrencyText>
      </View>
      {[...(paidVatList ?? []), ...(receivedVatList ?? [])].map((rate, place) => (
        <View key={place} style={line}>
          <AppText>{`${rate.vatRate}%`}</AppText>
          <CurrencyText>{rate.totalAmount}</CurrencyText>
        </View>
      ))}
    </View>
  );
});
