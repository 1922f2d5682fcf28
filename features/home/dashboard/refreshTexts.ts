/*
 * Compares the stored version of the texts with the server's, fetches the table where they differ,
 * and records the new version only after a successful fetch.
 */
import type { AppSettings } from '@/api/appSettings';
import { businessStore } from '@/core/stores/business';
import { translationStore } from '@/core/stores/translations';
import { userAccountStore } from '@/core/stores/userAccount';

/** Loads the interface's text table when the server names another version than the one at hand. */
export async function refreshTexts(version: AppSettings['translationVersion']): Promise<void> {
  const stored = translationStore.getTranslationVersion();
  if (stored && (!version || String(version) === stored)) return;
  const { language } = userAccountStore;
  const reply = await userAccountStore.fetchTranslations(language);
  // After a failure or a change of language during the fetch the old version stays, so the next
  // call asks again.
  if (!reply?.success || !version || language !== userAccountStore.language) return;
  translationStore.setTranslationVersion(version, language);
  void businessStore.fetchTranslations(businessStore.selectedBusinessSettings.lang);
}
