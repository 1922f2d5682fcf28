/*
 * Fetches the selected business's key figures from the path its dashboard entry names and shows
 * them as tiles, two to a row. The reply goes into the business store rather than into component
 * state, and the observer draws whatever the store holds. A request starts only while the store
 * has no figures, and its reply counts only if the same business is still selected.
 */
import { useEffect } from 'react';
import { observer } from 'mobx-react-lite';
import { useWindowDimensions, View } from 'react-native';
import { getDashboardKPIs, type DashboardEntry, type DashboardKpi } from '@/api/home';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { TextButton } from '@/ui/buttons/TextButton';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';

interface DashboardKpiWidgetProps {
  /** The first element of its data is the path that answers with the figures. */
  item: DashboardEntry<string>;
  navigation: AppNavigation;
}

/**
 * The id is given through a function because a replacement string would treat signs such as $& as
 * patterns. Encoding keeps a slash in an id from splitting the path.
 */
const processEndpoint = (path: string) =>
  path.replace(':companyId', () => encodeURIComponent(businessStore.selectedBusinessId));

async function fetchKPIs(path: string): Promise<void> {
  // The id must be read before the await, so that it can be compared with the selection once the
  // reply is there.
  const { selectedBusinessId } = businessStore;
  const reply = await getDashboardKPIs(processEndpoint(path));
  // The user has selected another business meanwhile.
  if (businessStore.selectedBusinessId !== selectedBusinessId) return;
  // An unsuccessful or malformed reply leaves the store as it was. The figures are copied one by
  // one, so the store doesn't share objects with the reply.
  const figures = reply?.success && reply.items?.data;
  if (Array.isArray(figures)) businessStore.updateKPIData(figures.map((figure) => ({ ...figure })));
}

/** The selected business's key figures, once they are there. */
export const DashboardKpiWidget = observer(function DashboardKpiWidget({ item, navigation }: DashboardKpiWidgetProps) {
  const { t } = useTranslation();
  const { selectedBusinessId } = businessStore;
  const figures = businessStore.kpiData as unknown as DashboardKpi[];
  const path = item.data?.[0];

  // Runs again when the path or the business changes, but asks for nothing while figures are held.
  useEffect(() => {
    if (path && businessStore.kpiData.length === 0) void fetchKPIs(path);
  }, [path, selectedBusinessId]);

  // Also covers the time of loading: heading and tiles appear together, with no placeholder before
  // them.
  if (!path || figures.length === 0) return null;
  return (
    <View style={{ gap: 8 }}>
      {item.title ? (
        <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
          <Heading>{t(item.title)}</Heading>
          <TextButton
            title={t('VIEW_ALL')}
            onPress={() => navigation.navigate('ReportScreen')}
            titleStyle={{ fontSize: 12 }}
          />
        </View>
      ) : null}
      <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        {figures.map((figure, index) => (
          <Figure key={index} figure={figure} />
        ))}
      </View>
    </View>
  );
});

const Figure = observer(function Figure({ figure: { title, count, amount } }: { figure: DashboardKpi }) {
  const { t } = useTranslation();
  // Two tiles leave 30 of the window's width for the margins around them: at 390 each is 180 wide.
  // A count of 0 is left out like a missing one, so the title then stands without brackets.
  const { width } = useWindowDimensions();
  const fontWeight = userAccountStore.isPersian ? '900' : '700';
  return (
    <View style={{ width: width / 2 - 15, padding: 4 }}>
      <View
        style={{
          flex: 1,
          justifyContent: 'space-between',
          gap: 8,
          padding: 12,
          borderRadius: 20,
          backgroundColor: preferencesStore.NEWCOLORS.backgroundGray,
        }}
      >
        <AppText style={{ fontSize: 12, fontWeight }}>{count ? `${t(title)} (${count})` : t(title)}</AppText>
        <CurrencyText style={{ fontSize: 14, fontWeight }}>{amount}</CurrencyText>
      </View>
    </View>
  );
});
