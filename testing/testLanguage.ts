import { bt, hasTranslation, t } from '@/core/translations/LanguageProvider';

/** What screens get of the language provider once the app has started, for tests that draw them without it. */
export const testLanguage = { t, bt, hasTranslation, loading: false, rtlCheckComplete: true };
