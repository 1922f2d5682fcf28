import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type SupportStackRoutes = {
  SupportScreen: undefined;
  GoftinoScreen: undefined;
};

/** The guides, and the chat with support. */
export default stackOf<SupportStackRoutes>({
  SupportScreen: comingSoon,
  GoftinoScreen: comingSoon,
});
