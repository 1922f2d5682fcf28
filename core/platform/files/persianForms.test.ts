import { joinLetters } from './persianForms';

test.each([
  // Initial, medial, medial, final, alone.
  ['پیمان', [0xfb58, 0xfbff, 0xfee4, 0xfe8e, 0xfee5]],
  // Two letters in one, and a letter that joins nothing after it.
  ['سلام', [0xfeb3, 0xfefc, 0xfee1]],
  ['دریا', [0xfea9, 0xfead, 0xfbfe, 0xfe8e]],
  // The sign that keeps letters apart.
  ['می‌شد', [0xfee3, 0xfbfd, 0x200c, 0xfeb7, 0xfeaa]],
  ['INV1', [0x49, 0x4e, 0x56, 0x31]],
])('%s is written joined', (word, codes) => {
  expect(joinLetters(word)).toEqual(codes);
});
