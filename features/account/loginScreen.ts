import { lazyScreen } from '@/ui/pages/lazyScreen';

/** Apart from its stack, so that the landing screen can fetch it ahead. */
export const LoginScreen = lazyScreen(() => import('./signIn/LoginScreen'));
