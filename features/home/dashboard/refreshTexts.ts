import type { AppSettings } from '@/api/appSettings';
import { translationStore } from '@/core/stores/translations';
import { userAccountStore } from '@/core/stores/userAccount';

/** Loads the interface's text table when the server names another version than the one at hand. */
export async function refreshTexts(version: AppSettings['translationVersion']): Promise<void> {
  const stored = translationStore.getTranslationVersion();
  if (stored && (!version || String(version) === stored)) return;
  const reply = await userAccountStore.fetchTranslations(userAccountStore.language);
  if (reply?.success && version) translationStore.setTranslationVersion(version);
}
