import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens, StackParams } from '@/ui/pages/stackOf';
import type { SupportStackRoutes } from './SupportStack';

/** Help, messages and rating, in the main stack. */
export type SupportRoutes = {
  InboxScreen: undefined;
  SupportStack: StackParams<SupportStackRoutes>;
  RateUsScreen: undefined;
  /** With the answer that the user has chosen. */
  RateUsCommentScreen: { rate: string };
};

export const supportScreens: Screens<SupportRoutes> = {
  InboxScreen: lazyScreen(() => import('./inbox/InboxScreen')),
  SupportStack: lazyScreen(() => import('./SupportStack'), 'support'),
  RateUsScreen: lazyScreen(() => import('./rating/RateUsScreen')),
  RateUsCommentScreen: lazyScreen(() => import('./rating/RateUsCommentScreen')),
};
