import type { ChangeName } from '@/core/request/openChanges';
import type { TextKey } from '@/core/texts/tables';
import { t } from './LanguageProvider';

/** Keeps a name or an amount whole within a line that runs the other way. */
const whole = (text: string) => `\u2068${text}\u2069`;

/** What a form makes, as its user would call it: `named('TASK', title)`. */
export const named = (what: TextKey, ...facts: (string | undefined)[]): ChangeName => ({
  title: [t(what), ...facts.flatMap((fact) => (fact ? whole(fact) : []))].join(' - '),
});

/** The same for a change of what is there. */
export const edited = (...change: Parameters<typeof named>): ChangeName => ({ ...named(...change), isEdit: true });
