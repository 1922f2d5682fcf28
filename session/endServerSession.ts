import { logOut } from '@/api/account';

const LONGEST_WAIT_MS = 3000;

/** Tells the server that this device signs out. One that is down must not keep the user from leaving. */
export async function endServerSession(): Promise<void> {
  await Promise.race([logOut(), new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT_MS))]);
}
