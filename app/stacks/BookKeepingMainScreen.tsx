import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { EntryRow } from '@/ui/buttons/EntryRow';
import { AddBusinessFirst } from '@/ui/pages/AddBusinessFirst';
import { MainPageLayout } from '@/ui/pages/frames/MainPageLayout';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

/** The books' tab: the way to all their screens. */
export default observer(function BookKeepingMainScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  if (!businessStore.businessData.length) return <AddBusinessFirst isTab />;
  return (
    <MainPageLayout navigation={navigation} sideMenu hasTabs nokeyboard title={t('accounting')}>
      <View style={{ gap: 12 }}>
        <EntryRow
          icon="accounting"
          title={t('CHART_OF_ACCOUNTS')}
          onPress={() => navigation.navigate('BookKeepingStack', { screen: 'CoATabNavigator' })}
        />
        <EntryRow
          icon="calendar"
          title={t('FINANCIAL_YEARS')}
          onPress={() => navigation.navigate('BookKeepingStack', { screen: 'FinancialYearsScreen' })}
        />
      </View>
    </MainPageLayout>
  );
});
