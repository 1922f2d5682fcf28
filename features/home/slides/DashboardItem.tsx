import type { DashboardEntry } from '@/api/home';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { GeneralDashboardSlider } from './GeneralDashboardSlider';

interface DashboardItemProps {
  item?: DashboardEntry;
  navigation: AppNavigation;
}

/** An entry of the home screen as the server describes it. Kinds that this version doesn't know stay out of sight. */
export function DashboardItem({ item, navigation }: DashboardItemProps) {
  if (!item?.active || item.type !== 'GENERAL') return null;
  return <GeneralDashboardSlider item={item} navigation={navigation} />;
}
