import { getTranslationFile } from './tables';

test('Persian texts write numbers like the values beside them, and each of these words in one way', () => {
  const odd = /[۰-۹٪]|پیوند|صورتحساب|مبدا(?![ء-ی])|طرف حساب/;
  expect(Object.entries(getTranslationFile('fa')).filter(([, text]) => odd.test(text))).toEqual([]);
});
