export const treasuryTexts = {
  // A cheque's form
  CHECK_TYPE: { en: 'Kind of cheque', fa: 'نوع چک' },
  CHECK_NUMBER: { en: 'Cheque number', fa: 'شماره چک' },
  CHECK_PARTY: { en: 'Person', fa: 'طرف حساب' },
  CHOOSE_CHECK_PARTY: { en: 'Choose a person', fa: 'انتخاب طرف حساب' },
  CHOOSE_CHECK_BANK_ACCOUNT: { en: 'Choose the bank account', fa: 'انتخاب حساب بانکی' },
  CHECK_ISSUED_DATE: { en: 'Issued on', fa: 'تاریخ صدور' },
};
