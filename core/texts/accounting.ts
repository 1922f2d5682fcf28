export const accountingTexts = {
  // VAT accounts
  CREATE_VAT_ACCOUNT: { en: 'New VAT account', fa: 'حساب مالیات جدید' },
  EDIT_VAT_ACCOUNT: { en: 'Edit VAT account', fa: 'ویرایش حساب مالیات' },
  VAT_TITLE: { en: 'Name of the account', fa: 'عنوان حساب' },
  VAT_PERCENT: { en: 'Rate in percent', fa: 'نرخ به درصد' },
  INVALID_VAT_RATE: { en: 'The rate must be from 0 to 100.', fa: 'نرخ باید از ۰ تا ۱۰۰ باشد.' },
  UPDATE: { en: 'Save', fa: 'ذخیره' },
};
