/** Texts of the start-up gates and the tabs. */
export const coreTexts = {
  dashboard: { en: 'Home', fa: 'خانه' },
  home: { en: 'Start', fa: 'شروع' },
  SHOP: { en: 'Shop', fa: 'فروشگاه' },
  BANK: { en: 'Bank', fa: 'بانک' },
  IPG: { en: 'Gateway', fa: 'درگاه' },
  accounting: { en: 'Accounting', fa: 'حسابداری' },
};
