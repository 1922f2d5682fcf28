import { AppState } from 'react-native';
import { whenRefused } from '@/core/request/refusals';
import { currentSession } from '@/core/request/session';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { toastStore } from '@/ui/toasts/toasts';
import { reloadBusinesses } from './reloadBusinesses';

/** Asks at most once in this time, as several requests of a page may be refused together. */
const REFUSALS_PAUSE_MS = 10_000;
const RETURNS_PAUSE_MS = 60_000;

/**
 * Loads the user's roles again when the server refuses something, and when the user comes back to the app: a manager may
 * have invited them, changed their role or removed them. Returns a function that stops it.
 */
export function followRole(): () => void {
  let askedAt = 0;
  const look = async (pauseMs: number) => {
    const before = businessStore.selectedBusinessData;
    if (Date.now() - askedAt < pauseMs) return;
    askedAt = Date.now();
    const session = currentSession();
    await reloadBusinesses();
    // Whoever has signed out meanwhile has no business either.
    if (session !== currentSession()) return;
    if (before && businessStore.businessData.every(({ _id }) => _id !== before._id)) {
      toastStore.updateMessages(`${t('NO_LONGER_IN_TEAM')} ${before.name}`, 'alert');
    }
  };
  const stopRefusals = whenRefused(() => {
    // A deposit that colleagues had shared may be refused from now on.
    businessStore.updateHasFetchedBankDataBefore(false);
    void look(REFUSALS_PAUSE_MS);
  });
  const returns = AppState.addEventListener('change', (state) => {
    if (state === 'active') void look(RETURNS_PAUSE_MS);
  });
  return () => {
    stopRefusals();
    returns.remove();
  };
}
