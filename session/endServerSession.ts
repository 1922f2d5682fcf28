import { logOut } from '@/api/account';
import { waitAtMost } from '@/core/waitAtMost';

/** Tells the server that this device signs out. One that is down must not keep the user from leaving. */
export const endServerSession = (): Promise<void> => waitAtMost(3000, logOut());
