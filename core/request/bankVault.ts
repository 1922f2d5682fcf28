import {
  openEntry,
  removeEntry,
  saveEntry,
  takesFingerprints,
  type PromptTexts,
} from '@/core/platform/fingerprintEntry';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { builtInText } from '@/core/texts/builtInText';
import type { TextKey } from '@/core/texts/tables';

/** The tokens of a bank session, or the fact that the user has dismissed the prompt. */
type StoredTokens = { refreshToken: string; token: string } | { cancelled: true };

/** The bank's token is longer than the 200 characters or so that an entry holds, so it is split. */
const PARTS = [1, 2, 3, 4];

const refreshEntry = (cif: string) => `refresh_${cif}`;
const partEntry = (cif: string) => (part: number) => `token_${cif}_part${part}`;
const entriesOf = (cif: string) => [refreshEntry(cif), ...PARTS.map(partEntry(cif))];

const textOf = (key: TextKey) =>
  userAccountStore.translations[key] ?? builtInText(key, userAccountStore.language) ?? key;

const promptTexts = (): PromptTexts => ({
  title: textOf('AUTHENTICATION_REQUIRED'),
  subtitle: textOf('AUTHENTICATE_TO_ENTER_BANK_ACCOUNT'),
  cancel: textOf('cancel'),
});

/** Keeps the tokens of a customer's bank session where only a fingerprint opens them. False when it couldn't. */
async function keepTokens(refreshToken: string, token: string, cif: string): Promise<boolean> {
  try {
    if (!(await takesFingerprints())) throw new Error('BIOMETRIC_AUTHENTICATION_IS_NOT_SUPPORTED_OR_NOT_AVAILABLE');
    const quarters = PARTS.map((part) =>
      token.slice(Math.floor(((part - 1) * token.length) / 4), Math.floor((part * token.length) / 4)),
    );
    const values = [refreshToken, ...quarters];
    for (const [index, service] of entriesOf(cif).entries()) {
      await saveEntry(service, businessStore.selectedBusinessId, values[index], promptTexts());
    }
    return true;
  } catch {
    return false;
  }
}

let underWay: { cif: string; tokens: Promise<StoredTokens | null> } | undefined;

/** Asks for the fingerprint and gives the customer's stored tokens. Undefined if one of them is missing. */
function readTokens(cif: string): Promise<StoredTokens | null> {
  if (underWay?.cif !== cif) {
    const current = {
      cif,
      tokens: openEntries(cif).finally(() => {
        if (underWay === current) underWay = undefined;
      }),
    };
    underWay = current;
  }
  return underWay.tokens;
}

async function openEntries(cif: string): Promise<StoredTokens | null> {
  const values: string[] = [];
  try {
    for (const service of entriesOf(cif)) {
      const entry = await openEntry(service, promptTexts());
      if (!entry || 'cancelled' in entry) return entry;
      values.push(entry.value);
    }
  } catch {
    return null;
  }
  const [refreshToken, ...parts] = values;
  const token = parts.join('');
  return refreshToken && token ? { refreshToken, token } : null;
}

/** Deletes the customer's stored tokens. False if some may be left. */
async function removeTokens(cif: string): Promise<boolean> {
  try {
    for (const service of entriesOf(cif)) await removeEntry(service);
    return true;
  } catch {
    return false;
  }
}

export { keepTokens as ssd, readTokens as gsd, removeTokens as rsd };
