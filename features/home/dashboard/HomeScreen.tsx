import { useState } from 'react';
import { useFocusEffect, useIsFocused, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import type { DashboardEntry } from '@/api/home';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CreateBusinessModal } from '@/features/business/shared/CreateBusinessModal';
import { TodayDuesWidget } from '@/features/home/dues/TodayDuesWidget';
import { HomePrompts } from '@/features/home/prompts/HomePrompts';
import { NoAccessModal } from '@/features/home/prompts/NoAccessModal';
import { ReportsModal } from '@/features/home/prompts/ReportsModal';
import { DashboardItem } from '@/features/home/slides/DashboardItem';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { ScreenFrame } from '@/ui/pages/ScreenFrame';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { BusinessInvitesBanner } from './BusinessInvitesBanner';
import { FinancialYearNotice } from './FinancialYearNotice';
import { HomeHeader } from './HomeHeader';
import { HomeQuickActions } from './HomeQuickActions';
import { useAppSettings } from './useAppSettings';
import { useExitOnSecondPress } from './useExitOnSecondPress';

/** What the user has opened over the screen. */
type HomeSheet = 'reports' | 'comingSoon' | 'noAccess' | 'createBusiness';

const TAB_BAR_ROOM = 72;

/** What a signed-in user sees first: the business at a glance, and the ways to everything else. */
const HomeScreen = observer(function HomeScreen() {
  const { t } = useTranslation();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const navigation = useNavigation<AppNavigation>();
  const isFocused = useIsFocused();
  const settings = useAppSettings();
  const [sheet, setSheet] = useState<HomeSheet>();
  const show = (name: HomeSheet) => (isShown: boolean) => setSheet(isShown ? name : undefined);

  useExitOnSecondPress(isFocused);
  useFocusEffect(allowAndroidShare);

  const entries = userAccountStore.dashboardStructure as DashboardEntry[];
  const isFirstLoad = userAccountStore.dashboardTimestamp === null && entries.length === 0 && !settings.isChecked;
  return (
    <ScreenFrame>
      <HomeHeader navigation={navigation} />
      <ScrollView contentContainerStyle={{ gap: 16, paddingTop: 8, paddingBottom: 16 + TAB_BAR_ROOM }}>
        <BusinessInvitesBanner navigation={navigation} />
        <FinancialYearNotice navigation={navigation} />
        {isFirstLoad ? <Skeleton width="100%" style={{ aspectRatio: 20 / 11, borderRadius: 0 }} /> : null}
        {entries.map((item, index) => (
          <DashboardItem key={index} item={item} navigation={navigation} />
        ))}
        <View style={{ gap: 16, paddingHorizontal: 16 }}>
          <TodayDuesWidget navigation={navigation} shouldFetchTodayInvoice={businessStore.shouldFetchTodayInvoice} />
          <HomeQuickActions
            navigation={navigation}
            setShowReportsModal={show('reports')}
            setShowComingSoonModal={show('comingSoon')}
            setIsNoAccessModalVisible={show('noAccess')}
            setShowBusinessCreateModal={show('createBusiness')}
          />
        </View>
      </ScrollView>
      <HomePrompts {...settings} isInFront={isFocused && !sheet} />
      <ReportsModal isModalVisible={sheet === 'reports'} setIsModalVisible={show('reports')} />
      <NoAccessModal isModalVisible={sheet === 'noAccess'} setIsModalVisible={show('noAccess')} />
      <ConfirmModal
        isModalVisible={sheet === 'comingSoon'}
        onModalClose={() => setSheet(undefined)}
        alertTitle={t('COMING_SOON')}
        modalMessage={t('AREA_COMING_SOON')}
        actionButtonText={t('GOT_IT')}
        handleConfirm={() => setSheet(undefined)}
        confirmBg={minor}
        titleStyle={{ color: major }}
      />
      <CreateBusinessModal
        isModalVisible={sheet === 'createBusiness'}
        onModalClose={() => setSheet(undefined)}
        onSuccess={() => setSheet(undefined)}
      />
    </ScreenFrame>
  );
});

export default HomeScreen;
