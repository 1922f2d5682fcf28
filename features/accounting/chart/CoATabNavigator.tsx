/*
 * Lays out the tabs of the chart of accounts and shares one financial year among them through a
 * context. The year is held here, above the tabs, so a tab that changes it changes it for the
 * others too. The same year feeds the posting health query, whose answer decides whether the tab
 * of defaults carries a warning mark. Tabs reach the year with useCoaTabFy, which throws when
 * there is no provider above it.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ChartTabs } from '@/features/accounting/accountingRoutes';
import { CoaPostingDefaultsTab } from '@/features/accounting/postingDefaults/CoaPostingDefaultsTab';
import { useCoaPostingHealth } from '@/features/accounting/shared/postingHealth';
import { useScreenYear } from '@/features/accounting/shared/years/useScreenYear';
import { CoATemplatesTab } from '@/features/accounting/years/CoATemplatesTab';
import { AppIcon } from '@/ui/icons/AppIcon';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import { createTopTabs } from '@/ui/tabs/topTabs';
import { CoaChartTabScreen } from './CoaChartTabScreen';
import { CoaTabFyContext } from './coaTabFy';

/**
 * Made once for the module: a navigator created while rendering would be a new component type each
 * time, and React would remount the tabs and lose their state.
 */
const Tabs = createTopTabs<ChartTabs>();

/** The chart of accounts, where documents are posted in it, and others that can take its place, all in one year. */
export default observer(function CoATabNavigator() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { errorRed, minor } = preferencesStore.NEWCOLORS;
  const year = useScreenYear();
  // A hook has to run on each render, so a year that is not there yet is passed as an empty id.
  const health = useCoaPostingHealth(businessStore.selectedBusinessId, year.selectedFY?._id ?? '');
  // Compared with false and not just negated, so that no warning shows while there is no answer,
  // when data is undefined.
  const isCoaUnhealthy = health.data?.postingAllowed === false;
  return (
    <CoaTabFyContext value={year}>
      <SafeScreen navigation={navigation} title={t('CHART_OF_ACCOUNTS')}>
        <Tabs.Navigator
          fitsNames
          tabBarStyle={{ minHeight: 56 }}
          inactiveColor={minor}
          labelStyle={{ fontWeight: '500' }}
          indicatorStyle={{ height: 1, backgroundColor: minor }}
        >
          <Tabs.Screen name="CoAChartTab" component={CoaChartTabScreen} options={{ title: t('COA_TAB_CHART') }} />
          <Tabs.Screen
            name="CoADefaultsTab"
            component={CoaPostingDefaultsTab}
            options={{
              title: t('COA_TAB_DEFAULTS'),
              mark: isCoaUnhealthy ? (
                <View accessibilityRole="image" accessibilityLabel={t('RED_ACCOUNTS_MISSING')}>
                  <AppIcon name="triangle-alert-red" size={14} ink={errorRed} />
                </View>
              ) : null,
            }}
          />
          <Tabs.Screen name="CoATemplatesTab" component={CoATemplatesTab} options={{ title: t('COA_TAB_TEMPLATES') }} />
        </Tabs.Navigator>
      </SafeScreen>
    </CoaTabFyContext>
  );
});
