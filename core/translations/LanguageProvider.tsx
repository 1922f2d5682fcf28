import { createContext, useContext, useEffect, useMemo, useState, type ReactNode } from 'react';
import { reaction } from 'mobx';
import { forState } from '@/core/forState';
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
  forState(userAccountStore.translations, key) ?? builtInText(key, userAccountStore.language);

/** Words in capitals, joined by underscores. Short codes that users type, such as VIP_1, don't count as keys. */
const KEY = /^[A-Z]{2,}(_[A-Z0-9]+)*_[A-Z]{3,}(_[A-Z0-9]+)*$/;

/**
 * What is shown for a key without a text. A key that only the server knows, such as a new state, is shown as its words.
 * All else is a text already, such as an account's name that the user typed.
 */
function withoutText(key: string): string {
  if (!KEY.test(key)) return key;
  // Walks and journeys watch the console for this line.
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
  return (forState(businessTranslations, key) || builtInText(key, selectedBusinessSettings.lang)) ?? withoutText(key);
}

interface LanguageContextValue {
  t: typeof t;
  hasTranslation: typeof hasTranslation;
  bt: typeof bt;
  /** True until the layout direction has been checked. */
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
 * Switches the layout to the direction of the user's language and tells whether the app must start again for it. It
 * asks only once: a device that refuses the switch must not restart for ever.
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

/** Starts the app again if the user's language has another direction, after signing in or a change on another device. */
export async function turnToLanguage(): Promise<void> {
  if (wantsRightToLeft(userAccountStore.selectedLangDir) === isRtl()) return;
  if (await checkDirection()) restartApp();
}

export function useTranslation(): LanguageContextValue {
  const value = useContext(LanguageContext);
  if (!value) throw new Error('useTranslation must be used within a LanguageProvider');
  return value;
}
