export const balancesTexts = {
  SUCCESSFUL: { en: 'Done', fa: 'با موفقیت انجام شد' },

  // People's accounts
  fullName: { en: 'Name', fa: 'نام' },
  PEOPLE_ACCOUNT_LIST: { en: 'People’s accounts', fa: 'گردش حساب اشخاص' },
  NO_PEOPLE_ADDED: { en: 'Nobody here yet', fa: 'هنوز شخصی ثبت نشده است' },
  CREDIT_FLOW: { en: 'Credited', fa: 'گردش بستانکار' },
  DEBIT_FLOW: { en: 'Debited', fa: 'گردش بدهکار' },
  NO_FLOW_FOUND: { en: 'Nothing was posted in this time.', fa: 'در این بازه گردشی ثبت نشده است.' },
  ACCOUNT_FLOW: { en: 'Vouchers', fa: 'گردش حساب' },
  DETAILS: { en: 'Details', fa: 'مشخصات' },
  WEB_REGISTER_MONEY_PAYMENT: { en: 'Enter a payment', fa: 'ثبت پرداخت وجه' },
  WEB_REGISTER_MONEY_RECEIPT: { en: 'Enter money received', fa: 'ثبت دریافت وجه' },

  // Closing a year
  CLOSING_BALANCE: { en: 'Closing balance', fa: 'تراز اختتامیه' },
  CLOSE_TEMPORARY_ACCOUNTS: { en: 'Close income and expenses', fa: 'بستن حساب‌های موقت' },
  HAS_CLOSED_TEMPORARY_ACCOUNTS: { en: 'Income and expenses are closed', fa: 'حساب‌های موقت بسته شده‌اند' },
  CLOSE_BALANCE_SHEET: { en: 'Close the balance sheet', fa: 'بستن حساب‌های دائم' },
  HAS_CLOSED_BALANCE_SHEET: { en: 'The balance sheet is closed', fa: 'حساب‌های دائم بسته شده‌اند' },
  DONE: { en: 'Done', fa: 'انجام شده' },
  NOT_DONE: { en: 'Not done', fa: 'انجام نشده' },
  CLOSING_TEMPORARY_CONFIRM: {
    en: 'Close all income and expense accounts of this year? This can’t be undone.',
    fa: 'همه حساب‌های درآمد و هزینه این سال بسته شوند؟ این کار برگشت‌پذیر نیست.',
  },
  CLOSING_BALANCE_CONFIRM: {
    en: 'Close the balance sheet of this year? This can’t be undone.',
    fa: 'حساب‌های دائم این سال بسته شوند؟ این کار برگشت‌پذیر نیست.',
  },
  CLOSING_BALANCE_SHEET_VOUCHER: { en: 'Balance sheet', fa: 'سند اختتامیه' },
  TEMPORARY_ACCOUNTS: { en: 'Income and expenses', fa: 'حساب‌های موقت' },
};
