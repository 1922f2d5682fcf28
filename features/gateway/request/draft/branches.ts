/** The partner bank's branches by their codes. */
const branchNames: Readonly<Record<number, string>> = {
  110: 'مرکزی',
  111: 'میدان فردوسی',
  112: 'بازار بزرگ',
  113: 'سعادت‌آباد',
  114: 'تهرانپارس',
  115: 'نازی‌آباد',
  116: 'شهرک غرب',
  121: 'کرج',
  122: 'فردیس',
  131: 'اصفهان، چهارباغ',
  132: 'اصفهان، خیابان کاوه',
  141: 'مشهد، احمدآباد',
  142: 'مشهد، بلوار سجاد',
  151: 'شیراز، زند',
  161: 'تبریز، آبرسان',
  171: 'رشت',
  172: 'بندر انزلی',
  181: 'اهواز، کیان‌پارس',
  191: 'کرمان',
  201: 'یزد',
  211: 'قم',
  221: 'ارومیه',
  231: 'کیش',
};

/** The branch's name, or an empty one. Deposit numbers begin with the code, which may have leading zeros there. */
export const findBranchNameByCode = (code: string | number): string => branchNames[Number(code)] ?? '';
