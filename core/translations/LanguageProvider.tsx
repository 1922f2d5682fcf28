import { createContext, useContext, useEffect, useMemo, useState, type ReactNode } from 'react';
import { reaction } from 'mobx';
import { forceRightToLeft, isRtl } from '@/core/platform/direction';
import { openKeyValueStore } from '@/core/platform/keyValueStore';
import { setPageLanguage } from '@/core/platform/window/pageLanguage';
import { restartApp } from '@/core/platform/window/restart';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { wantsRightToLeft } from '@/core/texts/language';
import { builtInText, hasAllTexts } from '@/core/texts/builtInText';
import type { TextKey } from '@/core/texts/tables';

/** A text put together or sent by the server, as opposed to one written out in the code. */
type IsOpenText<K extends string> = string extends K
  ? true
  : K extends `${infer First}${infer Rest}`
    ? string extends First
      ? true
      : IsOpenText<Rest>
    : false;
/** A key written out in the code must exist in the tables. */
type CheckedKey<K> = K extends TextKey | undefined
  ? K
  : K extends string
    ? IsOpenText<K> extends true
      ? K
      : never
    : never;

/** The text of a key; what ships with the app answers for a key that the server's table does not have yet. */
const find = (key = ''): string | undefined =>
  userAccountStore.translations[key] ?? builtInText(key, userAccountStore.language);

/** Words in capitals, joined by underscores: a key, and no short code that somebody has typed, such as VIP_1. */
const KEY = /^[A-Z]{2,}(_[A-Z0-9]+)*_[A-Z]{3,}(_[A-Z0-9]+)*$/;

/**
 * What stands where there is no text. A key, such as of a state that the server has learnt since, is shown as its words;
 * all else is a text already, such as the name that a user has given an account.
 */
function withoutText(key: string): string {
  if (!KEY.test(key)) return key;
  // Walks and journeys listen for it.
  if (hasAllTexts()) console.debug(`No text for ${key}`);
  return key[0] + key.slice(1).replaceAll('_', ' ').toLowerCase();
}

/** The text of a key in the interface's language. */
export function t<K extends string | undefined>(key: CheckedKey<K>): string {
  return find(key) ?? (key && withoutText(key));
}

export function hasTranslation(key: string): boolean {
  return Boolean(find(key));
}

/** The text of a key in the language of the selected business's documents. */
export function bt(key: string): string {
  const { businessTranslations, selectedBusinessSettings } = businessStore;
  return (businessTranslations[key] || builtInText(key, selectedBusinessSettings.lang)) ?? withoutText(key);
}

interface LanguageContextValue {
  t: typeof t;
  hasTranslation: typeof hasTranslation;
  bt: typeof bt;
  /** True until the layout direction is known to be the wanted one. */
  loading: boolean;
  rtlCheckComplete: boolean;
}

export const LanguageContext = createContext<LanguageContextValue | null>(null);

const RESTART_DELAY_MS = 500;
const restartMark = openKeyValueStore('pelora-direction-restart');

export function LanguageProvider({ children }: { children: ReactNode }) {
  const [rtlCheckComplete, setRtlCheckComplete] = useState(false);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    void mustRestartForDirection().then((mustRestart) => {
      if (mustRestart) timer = setTimeout(restartApp, RESTART_DELAY_MS);
      else setRtlCheckComplete(true);
    });
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => reaction(() => userAccountStore.language, setPageLanguage, { fireImmediately: true }), []);

  const value = useMemo(
    () => ({ t, hasTranslation, bt, loading: !rtlCheckComplete, rtlCheckComplete }),
    [rtlCheckComplete],
  );
  return <LanguageContext.Provider value={value}>{children}</LanguageContext.Provider>;
}

let directionCheck: Promise<boolean> | undefined;

/** Whether the app must start again to lay out in the wanted direction; found out once in a run. */
export function mustRestartForDirection(): Promise<boolean> {
  directionCheck ??= checkDirection();
  return directionCheck;
}

/**
 * Switches the layout to the direction the user wants and tells whether the app must start again for it. It asks
 * for that once only: a device that does not take the switch must not start for ever.
 */
async function checkDirection(): Promise<boolean> {
  try {
    await userAccountStore.getStoredData();
    const wanted = wantsRightToLeft(userAccountStore.selectedLangDir);
    if (wanted === isRtl()) {
      restartMark.clear();
      return false;
    }
    if (restartMark.get('tried')) return false;
    restartMark.set('tried', 'yes');
    forceRightToLeft(wanted);
    return true;
  } catch {
    return false;
  }
}

/** For whoever brings a language of their own: signed in on a device, or after having chosen it on another one. */
export async function turnToLanguage(): Promise<void> {
  if (wantsRightToLeft(userAccountStore.selectedLangDir) === isRtl()) return;
  if (await checkDirection()) restartApp();
}

export function useTranslation(): LanguageContextValue {
  const value = useContext(LanguageContext);
  if (!value) throw new Error('useTranslation must be used within a LanguageProvider');
  return value;
}
