import { stackOf } from '@/ui/pages/stackOf';
import GoftinoScreen from './chat/GoftinoScreen';
import SupportScreen from './guides/SupportScreen';

export type SupportStackRoutes = {
  SupportScreen: undefined;
  GoftinoScreen: undefined;
};

/** The guides, and the chat with support. */
export default stackOf<SupportStackRoutes>({
  SupportScreen,
  GoftinoScreen,
});
