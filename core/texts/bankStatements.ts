/** Statements with their notes and files, a deposit's details, and who else may see them. */
export const bankStatementsTexts = {
  SEARCH_TRANSACTION_DESCRIPTION: { en: 'Search descriptions', fa: 'جست‌وجو در شرح تراکنش' },
  NO_TRANSACTION_FOUND: { en: 'No transactions found.', fa: 'تراکنشی پیدا نشد.' },
  DEBIT_STATEMENTS: { en: 'Money out', fa: 'برداشت' },
  CREDIT_STATEMENTS: { en: 'Money in', fa: 'واریز' },
  DESC: { en: 'Newest first', fa: 'جدیدترین' },
  ASC: { en: 'Oldest first', fa: 'قدیمی‌ترین' },
  STATEMENT_DETAILS: { en: 'Transaction details', fa: 'جزئیات تراکنش' },
  STATEMENT_AMOUNT: { en: 'Amount', fa: 'مبلغ' },
  BALANCE_AFTER_TRANSACTION: { en: 'Balance afterwards', fa: 'موجودی پس از تراکنش' },
  STATEMENT_SERIAL: { en: 'Serial number', fa: 'شماره سریال' },
  ENTER_NOTE: { en: 'Your note', fa: 'یادداشت شما' },
  ENTER_NOTE_FOR_THIS_TRANSACTION: {
    en: 'Write a note for this transaction',
    fa: 'برای این تراکنش یادداشت بنویسید',
  },
  STATEMENT_ATTACHMENTS: { en: 'Attachments', fa: 'پیوست‌های تراکنش' },
  ADD_ATTACHMENTS_FOR_THIS_TRANSACTION: {
    en: 'Add files to this transaction',
    fa: 'برای این تراکنش پیوست اضافه کنید',
  },
  UPLOAD_STATEMENT_ATTACHMENTS: { en: 'Add a file', fa: 'افزودن پیوست' },
  DEPOSIT_DETAILS: { en: 'Account details', fa: 'جزئیات سپرده' },
  DEPOSIT_STATUS: { en: 'Status', fa: 'وضعیت سپرده' },
  DEPOSIT_TYPE: { en: 'Type', fa: 'نوع سپرده' },
  DEPOSIT_GROUP: { en: 'Group', fa: 'گروه سپرده' },
  DEPOSIT_PERSONALITY: { en: 'Holder type', fa: 'نوع شخصیت' },
  DEPOSIT_SIGNATURE: { en: 'Signature', fa: 'شرایط امضا' },
  DEPOSIT_OWNERSHIP: { en: 'Ownership', fa: 'نوع مالکیت' },
  DEPOSIT_INAUGRATION_DATE: { en: 'Opened on', fa: 'تاریخ افتتاح' },

  // Access of other members
  ACCESS_MANAGEMENT: { en: 'Access', fa: 'مدیریت دسترسی‌ها' },
  HAS_ACCESS_TO: { en: 'Has access to', fa: 'دسترسی به' },
  GIVE_ACCESS: { en: 'Give access', fa: 'ثبت دسترسی' },
  GIVE_ACCESS_TO_AN_ACCOUNTANT: {
    en: 'Let an accountant see your accounts.',
    fa: 'به حسابدار خود اجازه دهید سپرده‌ها را ببیند.',
  },
  EDIT_ACCESS_FOR: { en: 'Access for', fa: 'ویرایش دسترسی' },
  SELECT_ACCOUNTANT: { en: 'Choose a person', fa: 'انتخاب حسابدار' },
  SELECT_DEPOSITS_TO_GIVE_ACCESS_TO_ACCOUNTANT: {
    en: 'Choose the accounts this person can see',
    fa: 'سپرده‌هایی را که این فرد می‌تواند ببیند انتخاب کنید',
  },
  NO_MORE_ACCOUNTANTS_REMAINING: {
    en: 'Everyone in this business already has access.',
    fa: 'همه اعضای این کسب‌وکار از قبل دسترسی دارند.',
  },
  DELETE_ACCOUNTANT_ACCESS_ALERT: {
    en: 'This person will no longer see these accounts.',
    fa: 'این فرد دیگر این سپرده‌ها را نمی‌بیند.',
  },
  LOADING_STAFF: { en: 'Loading the team…', fa: 'در حال دریافت اعضای تیم…' },
  ERROR_LOADING_STAFF: { en: 'The team couldn’t be loaded.', fa: 'اعضای تیم دریافت نشدند.' },
};
