import { keyOfText } from '@/core/translations/keyOfText';
import { t } from '@/core/translations/LanguageProvider';

/** What payers can be asked by a switch. */
export const QUESTIONS = [
  'mobile',
  'FIRST_LAST_NAME',
  'email',
  'address',
  'NATIONAL_CODE',
  'PAYMENT_DESCRIPTION',
] as const;

/** Which of them a link has stored by its text. */
export const questionOf = (text: string | undefined) => keyOfText(text, QUESTIONS);

/** A stored question in the user's own language. */
export const questionText = (text: string): string => t(questionOf(text) ?? text);
