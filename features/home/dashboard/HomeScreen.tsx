/*
 * Puts the home screen together. The result of the settings check is fetched at the top and passed
 * down two ways: to the content, where the entries use it, and to the prompts. The content scrolls
 * beneath a fixed header, with notices first, then the entries at full width, then the padded
 * group of first steps, dues and quick actions.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { TodayDuesWidget } from '@/features/home/dues/TodayDuesWidget';
import { HomePrompts } from '@/features/home/prompts/HomePrompts';
import { FirstSteps } from '@/features/home/steps/FirstSteps';
import { scrollsBehindTabBar } from '@/ui/look/layout';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenBoundary } from '@/ui/pages/ScreenBoundary';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import { BusinessInvitesBanner } from './BusinessInvitesBanner';
import { FinancialYearNotice } from './FinancialYearNotice';
import { HomeActions } from './HomeActions';
import { HomeEntries } from './HomeEntries';
import { HomeHeader } from './HomeHeader';
import { useAppSettings, type HomeNews } from './useAppSettings';

/**
 * Added to the 16 of ordinary padding, so the content ends 88 above the bottom and its last part
 * can be scrolled clear of the tab bar.
 */
const TAB_BAR_ROOM = 72;

/**
 * What a signed-in user sees first: the business at a glance, and the ways to everything else. The check for news stands
 * outside the boundary: it may bring what mends a home that can't be drawn.
 */
export default function HomeScreen() {
  const navigation = useNavigation<AppNavigation>();
  const news = useAppSettings();
  // Passed as a module-level function because useFocusEffect runs again when its callback changes;
  // an inline function would be a new one at each render.
  useFocusEffect(allowAndroidShare);
  return (
    <ScreenFrame>
      <ScreenBoundary>
        <HomeContent news={news} navigation={navigation} />
      </ScreenBoundary>
      <HomePrompts news={news} />
    </ScreenFrame>
  );
}

/**
 * A component of its own, so that its errors arise below ScreenBoundary. The same markup written
 * directly in HomeScreen would run its store reads above the boundary, which could not catch them.
 */
const HomeContent = observer(function HomeContent({ news, navigation }: { news: HomeNews; navigation: AppNavigation }) {
  return (
    <>
      <HomeHeader navigation={navigation} />
      <ScrollView
        style={scrollsBehindTabBar}
        contentContainerStyle={{ gap: 16, paddingTop: 8, paddingBottom: 16 + TAB_BAR_ROOM }}
      >
        <BusinessInvitesBanner navigation={navigation} />
        <FinancialYearNotice navigation={navigation} />
        <HomeEntries news={news} navigation={navigation} />
        <View style={{ gap: 16, paddingHorizontal: 16 }}>
          <FirstSteps navigation={navigation} />
          <TodayDuesWidget navigation={navigation} />
          <HomeActions navigation={navigation} />
        </View>
      </ScrollView>
    </>
  );
});
