const ONES = ['', 'یک', 'دو', 'سه', 'چهار', 'پنج', 'شش', 'هفت', 'هشت', 'نه'];
const TEENS = ['ده', 'یازده', 'دوازده', 'سیزده', 'چهارده', 'پانزده', 'شانزده', 'هفده', 'هجده', 'نوزده'];
const TENS = ['', '', 'بیست', 'سی', 'چهل', 'پنجاه', 'شصت', 'هفتاد', 'هشتاد', 'نود'];
const HUNDREDS = ['', 'یکصد', 'دویست', 'سیصد', 'چهارصد', 'پانصد', 'ششصد', 'هفتصد', 'هشتصد', 'نهصد'];
const SCALES = [
  '',
  ' هزار',
  ' میلیون',
  ' میلیارد',
  ' بیلیون',
  ' بیلیارد',
  ' تریلیون',
  ' تریلیارد',
  ' کوآدریلیون',
  ' کادریلیارد',
  ' کوینتیلیون',
  ' کوانتینیارد',
  ' سکستیلیون',
  ' سکستیلیارد',
  ' سپتیلیون',
  ' سپتیلیارد',
  ' اکتیلیون',
  ' اکتیلیارد',
  ' نانیلیون',
  ' نانیلیارد',
  ' دسیلیون',
  ' دسیلیارد',
];
const AND = ' و ';

function wordsBelowThousand(value: number): string {
  const rest = value % 100;
  const tail = rest >= 10 && rest < 20 ? [TEENS[rest - 10]] : [TENS[Math.floor(rest / 10)], ONES[rest % 10]];
  return [HUNDREDS[Math.floor(value / 100)], ...tail].filter(Boolean).join(AND);
}

/** The digits of the whole part, exact for a text of any length. */
function wholeDigits(amount: string | number): string {
  const written = /^[+-]?(\d*)(\.\d*)?$/.exec(String(amount).trim());
  return written ? written[1] : BigInt(Math.trunc(Math.abs(Number(amount)))).toString();
}

const OUT_OF_RANGE = 'خارج از محدوده';

function wordsOf(digits: string): string {
  const whole = digits.replace(/^0+/, '');
  if (!whole) return 'صفر';
  if (whole.length > SCALES.length * 3) return OUT_OF_RANGE;
  const groups = whole.padStart(Math.ceil(whole.length / 3) * 3, '0').match(/\d{3}/g) ?? [];
  return groups
    .map((group, index) => ({ words: wordsBelowThousand(Number(group)), scale: SCALES[groups.length - 1 - index] }))
    .filter(({ words }) => words)
    .map(({ words, scale }) => words + scale)
    .join(AND);
}

type Amount = string | number | null | undefined;

/** The whole part of an amount in Persian words, without its sign. Other texts stay as they are. */
export function rialToPersianWords<T extends Amount>(amount: T): T | string {
  if (!String(amount ?? '').trim() || Number.isNaN(Number(amount))) return amount;
  return Number.isFinite(Number(amount)) ? wordsOf(wholeDigits(amount!)) : OUT_OF_RANGE;
}

/** A rial amount in Persian words, in tomans: ten rials are one toman, and what is less than one is dropped. */
export function rialToPersianWordsToman<T extends Amount>(amount: T): T | string {
  if (!amount || Number.isNaN(Number(amount))) return amount;
  return Number.isFinite(Number(amount)) ? wordsOf(wholeDigits(amount).slice(0, -1)) : OUT_OF_RANGE;
}
