/*
 * Puts the home screen together: a header, a scrolling column of notices, dashboard entries and
 * quick actions, and the sheets that open over them. One state value names the open sheet; the
 * quick actions set it and the sheets clear it, so two of them can't be open at once. HomePrompts
 * learns from the same value, together with the focus, whether the screen is in front. The entries
 * come from the user's store, while the settings hook tells whether its check is done.
 */
import { useState } from 'react';
import { useFocusEffect, useIsFocused, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import type { DashboardEntry } from '@/api/home';
import { businessStore } from '@/app/stores/business';
import { preferencesStore } from '@/app/stores/preferences';
import { userAccountStore } from '@/app/stores/userAccount';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { CreateBusinessModal } from '@/features/business/shared/CreateBusinessModal';
import { ConfirmModal } from '@/ui/ConfirmModal';
import type { AppNavigation } from '@/ui/pageNavigation';
import { allowAndroidShare } from '@/ui/screenCapture';
import { ScreenFrame } from '@/ui/ScreenFrame';
import { Skeleton } from '@/ui/Skeleton';
import { BusinessInvitesBanner } from '../components/BusinessInvitesBanner';
import { DashboardItem } from '../components/DashboardItem';
import { FinancialYearNotice } from '../components/FinancialYearNotice';
import { HomeHeader } from '../components/HomeHeader';
import { HomePrompts } from '../components/HomePrompts';
import { HomeQuickActions } from '../components/HomeQuickActions';
import { NoAccessModal } from '../components/NoAccessModal';
import { ReportsModal } from '../components/ReportsModal';
import { TodayDuesWidget } from '../components/TodayDuesWidget';
import { useAppSettings } from '../hooks/useAppSettings';
import { useExitOnSecondPress } from '../hooks/useExitOnSecondPress';

/** What the user has opened over the screen. */
type HomeSheet = 'reports' | 'comingSoon' | 'noAccess' | 'createBusiness';

/**
 * Added to the bottom padding of the scrolling content, 16 + 72 = 88 in all, so that the last
 * items can be scrolled clear of the tab bar.
 */
const TAB_BAR_ROOM = 72;

/** What a signed-in user sees first: the business at a glance, and the ways to everything else. */
const HomeScreen = observer(function HomeScreen() {
  const { t } = useTranslation();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const navigation = useNavigation<AppNavigation>();
  const isFocused = useIsFocused();
  const settings = useAppSettings();
  // Undefined while no sheet is open. Setting another name replaces the open sheet.
  const [sheet, setSheet] = useState<HomeSheet>();
  // Makes a setter for one sheet, in the shape that both the quick actions and the sheets expect:
  // show('reports')(true) stores 'reports'. With false it clears the state whatever name it was
  // made for.
  const show = (name: HomeSheet) => (isShown: boolean) => setSheet(isShown ? name : undefined);

  useExitOnSecondPress(isFocused);
  // useFocusEffect runs its callback again when it gets a new function. This one is imported and
  // stays the same, so it runs when the screen gains focus and not after each render.
  useFocusEffect(allowAndroidShare);

  // Read while rendering, so that the observer draws the entries again when the store changes.
  // They appear in the store's order.
  const entries = userAccountStore.dashboardStructure as DashboardEntry[];
  // The placeholder needs all three conditions. Entries that are already in the store are shown at
  // once, and when the check ends without any, the placeholder goes away instead of staying for
  // good.
  const isFirstLoad = userAccountStore.dashboardTimestamp === null && entries.length === 0 && !settings.isChecked;
  // The sheets are rendered all the time and switched by isModalVisible alone. The last two clear
  // the state directly, since their callbacks aren't setters that take a boolean. In the one for
  // areas that are still to come, confirming and closing do the same, as it only informs.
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
