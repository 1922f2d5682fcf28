import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { firstTexts } from './firstTexts';

const { hot } = module as { hot?: { accept: (callback: () => void) => void } };
// While somebody develops in a browser, the bundler would put a changed text into some of the running app, which then looked
// signed out. It leaves out what nobody has read yet, as the server's table has all texts.
if (hot && firstTexts && 'document' in globalThis) hot.accept(() => window.location.reload());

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
