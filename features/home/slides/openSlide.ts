import type { DashboardSlide } from '@/api/home';
import { openTypedAddress } from '@/core/platform/openAddress';
import { handlePageNavigation } from '@/features/home/shared/handlePageNavigation';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

type SlideLink = Pick<DashboardSlide, 'clickActionType' | 'url'>;

export const leadsSomewhere = ({ clickActionType, url }: SlideLink): boolean =>
  Boolean(url) && (clickActionType === 'link' || clickActionType === 'page');

/** Follows a slide to its web address, which may lack the scheme, or to its page of the app. */
export function openSlide({ clickActionType, url }: SlideLink, navigation: AppNavigation): void {
  if (!url) return;
  if (clickActionType === 'link') void openTypedAddress(url);
  if (clickActionType === 'page') handlePageNavigation(url, navigation);
}
