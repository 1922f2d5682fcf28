/** What stands on more than one page about people, and the codes in their records. */
export const customersTexts = {
  // `customerCategory`
  EMPLOYEE: { en: 'Employee', fa: 'کارمند' },
  PARTNER: { en: 'Partner', fa: 'شریک' },
  INVESTOR: { en: 'Investor', fa: 'سرمایه‌گذار' },
  // `salutation`
  MR: { en: 'Mr', fa: 'آقای' },
  MS: { en: 'Ms', fa: 'خانم' },
  DR: { en: 'Dr', fa: 'دکتر' },
  // Custom fields
  TEXT: { en: 'Text', fa: 'متن' },
  NUMBER: { en: 'Number', fa: 'عدد' },
  DATE: { en: 'Date', fa: 'تاریخ' },
  BOOLEAN: { en: 'Yes or no', fa: 'بله یا خیر' },
  LINK: { en: 'Link', fa: 'پیوند' },
  // `method` of a payment
  CASH: { en: 'Cash', fa: 'نقد' },
  BANK_TRANSFER: { en: 'Bank transfer', fa: 'واریز بانکی' },
  CHECK: { en: 'Cheque', fa: 'چک' },
  clientProblem: { en: 'This person couldn’t be saved.', fa: 'این شخص ذخیره نشد.' },
};
