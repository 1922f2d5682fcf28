import type { ChangeName } from '@/core/request/openChanges';
import type { TextKey } from '@/core/texts/tables';
import { t } from './LanguageProvider';

/** What a form makes, as its user would call it: `named('TASK', title)`. */
export const named = (kind: TextKey, ...facts: (string | undefined)[]): ChangeName => ({
  kind,
  title: [t(kind), ...facts].filter(Boolean).join(' - '),
});
