/*
 * Draws the dashboard entries kept in the account store, each inside its own boundary so that one
 * failing entry does not take the others with it.
 */
import { observer } from 'mobx-react-lite';
import type { DashboardEntry } from '@/api/home';
import { userAccountStore } from '@/core/stores/userAccount';
import { DashboardItem } from '@/features/home/slides/DashboardItem';
import { PartBoundary } from '@/ui/pages/PartBoundary';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { Skeleton } from '@/ui/waiting/Skeleton';
import type { HomeNews } from './useAppSettings';

/** The entries that the server describes, as they were last received. */
export const HomeEntries = observer(function HomeEntries({
  news,
  navigation,
}: {
  news: HomeNews;
  navigation: AppNavigation;
}) {
  const { dashboardStructure, dashboardTimestamp } = userAccountStore;
  // The placeholder is for a first visit: nothing received, nothing stored and the check still
  // running. Once the check is done, an empty list draws nothing.
  if (dashboardTimestamp === null && dashboardStructure.length === 0 && !news.isChecked) {
    return <Skeleton width="100%" style={{ aspectRatio: 20 / 11, borderRadius: 0 }} />;
  }
  return dashboardStructure.map((item, index) => (
    <PartBoundary key={index} content={item}>
      <DashboardItem item={item as DashboardEntry} navigation={navigation} />
    </PartBoundary>
  ));
});
