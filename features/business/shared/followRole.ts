import { AppState } from 'react-native';
import { whenRefused } from '@/core/request/refusals';
import { currentSession } from '@/core/request/session';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { reloadBusinesses } from './reloadBusinesses';

/** Several requests of a page may be refused, and some are refused for other reasons. */
const REFUSALS_PAUSE_MS = 10_000;
const RETURNS_PAUSE_MS = 60_000;

/**
 * A manager may invite the user, give them another role, or take them out of the team, while the app is open. It finds out when the
 * server refuses something, and when the user comes back to it. Returns a function that stops it.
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
      ToastItAlert(`${t('NO_LONGER_IN_TEAM')} ${before.name}`);
    }
  };
  const stopRefusals = whenRefused(() => void look(REFUSALS_PAUSE_MS));
  const returns = AppState.addEventListener('change', (state) => {
    if (state === 'active') void look(RETURNS_PAUSE_MS);
  });
  return () => {
    stopRefusals();
    returns.remove();
  };
}
