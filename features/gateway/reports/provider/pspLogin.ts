import type { PspCredentials } from '@/api/gatewayReports';
import {
  openEntry,
  removeEntry,
  saveEntry,
  takesFingerprints,
  type PromptTexts,
} from '@/core/platform/fingerprintEntry';
import { t } from '@/core/translations/LanguageProvider';

export interface KnownLogin extends PspCredentials {
  /** The terminal for which the device stores the login, as soon as the provider has accepted it. */
  keepFor?: string;
  /** The device has stored it already. */
  isKept?: boolean;
}

const entryOf = (terminalId: string) => `credentials_${terminalId}`;

const promptTexts = (): PromptTexts => ({
  title: t('AUTHENTICATE_TO_VIEW_REPORTS'),
  subtitle: t('GATEWAY_AUTHENTICATION'),
  cancel: t('cancel'),
});

/** The login to the provider's panel that is kept for a terminal. Asks for the fingerprint; nothing for any other reason. */
export async function readPspLogin(terminalId: string): Promise<KnownLogin | undefined> {
  try {
    const entry = await openEntry(entryOf(terminalId), promptTexts());
    if (!entry || 'cancelled' in entry) return undefined;
    const { username, password } = JSON.parse(entry.value) as Partial<PspCredentials>;
    return username && password ? { username, password, keepFor: terminalId, isKept: true } : undefined;
  } catch {
    return undefined;
  }
}

/** Stores the login behind the fingerprint, in place of an earlier one. Without fingerprints it does nothing. */
export async function savePspLogin(terminalId: string, { username, password }: PspCredentials): Promise<void> {
  try {
    if (!(await takesFingerprints())) return;
    await saveEntry(entryOf(terminalId), 'credentials', JSON.stringify({ username, password }), promptTexts());
  } catch {
    // The login still works for this visit.
  }
}

export async function forgetPspLogin(terminalId: string): Promise<void> {
  try {
    await removeEntry(entryOf(terminalId));
  } catch {
    // Nothing was stored.
  }
}
