import { runInAction } from 'mobx';
import { readRecord } from '@/core/persistence/persistStore';
import { createMMKVStorage } from '@/core/persistence/storage';
import { restartApp } from '@/core/platform/window/restart';
import { endRequestSession } from '@/core/request/session';
import { userAccountStore } from '@/core/stores/userAccount';

const RECORD = 'userAccountStore';
const storage = createMMKVStorage();

/**
 * The windows of a browser share one session. This one takes over the tokens that another has renewed, since the server
 * replaces them each time, and starts again when another has signed out or in. Returns a function that stops it.
 */
export const followOtherWindows = (): (() => void) => storage.watchItem(RECORD, () => void follow());

async function follow(): Promise<void> {
  await userAccountStore.getStoredData();
  const stored = (await readRecord(storage, RECORD)) as Record<string, string | undefined>;
  const { id = '', token = '', refreshToken = '' } = stored;
  if (id !== userAccountStore.id || Boolean(token) !== Boolean(userAccountStore.token)) {
    endRequestSession();
    restartApp(true);
    return;
  }
  runInAction(() => {
    userAccountStore.updateToken(token);
    userAccountStore.updateRefreshToken(refreshToken);
  });
}
