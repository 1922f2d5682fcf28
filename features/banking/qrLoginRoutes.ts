import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';

/** The approval of a sign-in elsewhere, in the main stack. */
export type QrLoginRoutes = {
  QRLoginScreen: { sessionId: string; signature: string };
};

export const qrLoginScreens: Screens<QrLoginRoutes> = {
  QRLoginScreen: lazyScreen(() => import('./signIn/QRLoginScreen')),
};
