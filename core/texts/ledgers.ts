/** Texts of the ledgers: the postings, the accounts with their balances, and the VAT report. */
export const ledgersTexts = {
  // The groups of screens in the books' tab
  BOOKS: { en: 'Books', fa: 'دفترها' },
  CASH_AND_BANK: { en: 'Cash, bank and cheques', fa: 'صندوق، بانک و چک' },
  VAT_AND_REPORTS: { en: 'VAT and reports', fa: 'مالیات و گزارش‌ها' },
  // All postings
  GENERAL_LEDGER_HISTORY: { en: 'General ledger', fa: 'گردش دفتر کل' },
  ADVANCED_SEARCH: { en: 'More filters', fa: 'جست‌وجوی پیشرفته' },
  SEARCH_BASED_ON_ACCOUNT: { en: 'By account', fa: 'جست‌وجو بر اساس حساب' },
  // What is chosen in its search, by the names of its fields
  generalType: { en: 'Group', fa: 'گروه' },
  subsidiaryType: { en: 'General ledger account', fa: 'حساب کل' },
  detailedType: { en: 'Subsidiary ledger account', fa: 'حساب معین' },
  accountSlug: { en: 'Account', fa: 'حساب تفصیلی' },
  accountSlug2: { en: 'Code', fa: 'کد تفصیلی' },
  // The accounts
  ACCOUNTS_REVIEW: { en: 'Accounts and balances', fa: 'مرور حساب‌ها' },
  ACCOUNT_HISTORY: { en: 'Account history', fa: 'گردش حساب' },
  voucherNumber: { en: 'Voucher number', fa: 'شماره سند' },
  totalDebit: { en: 'Total debit', fa: 'جمع بدهکار' },
  totalCredit: { en: 'Total credit', fa: 'جمع بستانکار' },
  // VAT
  VAT_REPORT: { en: 'VAT report', fa: 'گزارش مالیات بر ارزش افزوده' },
  VAT_RECEIVED: { en: 'VAT received', fa: 'مالیات دریافتی' },
  VAT_PAID: { en: 'VAT paid', fa: 'مالیات پرداختی' },
  VAT_DIFFERENCE: { en: 'Received minus paid', fa: 'دریافتی منهای پرداختی' },
};
