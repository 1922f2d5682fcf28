import { firstScreen } from '@/ui/pages/lazyScreen';

/** Apart from its stack, so that the landing screen can fetch it ahead. */
export const LoginScreen = firstScreen(() => import('./signIn/LoginScreen'));
