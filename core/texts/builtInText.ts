import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { firstTexts } from './firstTexts';

type Texts = Record<string, { en: string; fa: string } | undefined>;

/** Observable, so that a screen that was drawn before its texts arrived is drawn again. */
const later = makeAutoObservable<{ texts?: Texts }>({ texts: undefined }, { texts: observableRef });

let loading: Promise<void> | undefined;

/** Fetches the texts of all areas, once. After a failure the next caller tries again. */
export function loadTexts(): Promise<void> {
  loading ??= import('./laterTexts').then(
    ({ laterTexts }) => runInAction(() => void (later.texts = laterTexts)),
    (error: unknown) => {
      loading = undefined;
      throw error;
    },
  );
  return loading;
}

/** Whether the texts of all areas are loaded: a key without a text by then has none at all. */
export const hasAllTexts = () => later.texts !== undefined;

/** The text that ships with the app; English for any language it does not ship. */
export function builtInText(key: string, language: string): string | undefined {
  const text = (firstTexts as Texts)[key] ?? later.texts?.[key];
  return text?.[language === 'fa' ? 'fa' : 'en'];
}
