export const balancesTexts = {
  // The opening balance
  OPENING_BALANCE: { en: 'Opening balance', fa: 'تراز افتتاحیه' },
  ASSETS: { en: 'Assets', fa: 'دارایی‌ها' },
  LIABILITIES: { en: 'Liabilities', fa: 'بدهی‌ها' },
  LIABILITY: { en: 'Liabilities', fa: 'بدهی‌ها' },
  EQUITIES: { en: 'Equity', fa: 'حقوق مالکانه' },
  EQUITY: { en: 'Equity', fa: 'حقوق مالکانه' },
  ACCOUNTS_RECEIVABLE: { en: 'Accounts receivable', fa: 'حساب‌های دریافتنی' },
  NOTES_RECEIVABLE: { en: 'Cheques receivable', fa: 'اسناد دریافتنی' },
  OTHER_CURRENT_ASSETS: { en: 'Other current assets', fa: 'سایر دارایی‌های جاری' },
  OPENING_ASSET_TOTAL: { en: 'Total assets', fa: 'جمع دارایی‌ها' },
  ACCOUNTS_PAYABLE: { en: 'Accounts payable', fa: 'حساب‌های پرداختنی' },
  NOTES_PAYABLE: { en: 'Cheques payable', fa: 'اسناد پرداختنی' },
  OPENING_LIABILITY_TOTAL: { en: 'Total liabilities', fa: 'جمع بدهی‌ها' },
  OWNER_S_EQUITY: { en: 'Owners’ equity', fa: 'سرمایه مالکان' },
  RETAINED_EARNINGS: { en: 'Retained earnings', fa: 'سود و زیان انباشته' },
  OPENING_EQUITY_TOTAL: { en: 'Total equity', fa: 'جمع حقوق مالکانه' },
  OPENING_DEBIT_AMOUNT: { en: 'Debit', fa: 'بدهکار' },
  OPENING_CREDIT_AMOUNT: { en: 'Credit', fa: 'بستانکار' },
  IN_OPENING_BALANCE: { en: 'In the opening balance', fa: 'در تراز افتتاحیه' },
  RESET: { en: 'Reset', fa: 'بازنشانی' },
  RESET_DRAFT_CONFIRM: {
    en: 'Everything entered since the last save is lost. Reset?',
    fa: 'هر آنچه پس از آخرین ذخیره وارد شده است از بین می‌رود. بازنشانی شود؟',
  },
  SAVE_OPENING_BALANCE_CONFIRM: {
    en: 'Save these amounts as the year’s opening balance?',
    fa: 'این مبالغ به‌عنوان تراز افتتاحیه سال ذخیره شود؟',
  },
  OWNER_LIST_NOT_VALID_TITLE: { en: 'Owners are missing', fa: 'فهرست مالکان کامل نیست' },
  OWNER_LIST_NOT_VALID_DESCRIPTION: {
    en: 'The opening balance is divided among the owners. Add all of them first, with shares that add up to 100 percent.',
    fa: 'تراز افتتاحیه میان مالکان تقسیم می‌شود. ابتدا همه مالکان را وارد کنید؛ جمع سهم‌ها باید 100 درصد باشد.',
  },
  GO_OWNERS_PAGE_LINK_TITLE: { en: 'Go to the owners', fa: 'رفتن به فهرست مالکان' },
  NO_OWNER_ACCOUNT: { en: 'There are no owners.', fa: 'مالکی ثبت نشده است.' },

  // The opening balance out of another year
  SET_OPENING_BALANCE_FROM_ANOTHER_YEAR: {
    en: 'Carry forward from another year',
    fa: 'انتقال از سال مالی دیگر',
  },
  GENERATE_FROM_CLOSING_BALANCE: {
    en: 'Opening balance from a closed year',
    fa: 'تراز افتتاحیه از تراز اختتامیه',
  },
  GENERATE_FROM_CLOSING_BALANCE_DESCRIPTION: {
    en: 'The closing balance of the previous year becomes this year’s opening balance, and replaces what was entered here.',
    fa: 'تراز اختتامیه سال قبل به‌عنوان تراز افتتاحیه این سال ثبت و جایگزین مبالغ واردشده می‌شود.',
  },
  YOU_MUST_HAVE_CLOSING_BALANCE_IN_ANOTHER_YEAR: {
    en: 'The previous year must be closed.',
    fa: 'سال قبل باید بسته شده باشد.',
  },
  SELECT_SOURCE_FINANCIAL_YEAR: { en: 'Year to carry forward from', fa: 'سال مالی مبدأ' },
  GENERATE: { en: 'Carry forward', fa: 'ایجاد تراز افتتاحیه' },

  // Money from one of the business's accounts to another
  TRANSFER_MONEY: { en: 'Move money', fa: 'انتقال وجه بین حساب‌ها' },
  TRANSFER_FROM: { en: 'From', fa: 'از حساب' },
  TRANSFER_TO: { en: 'To', fa: 'به حساب' },
  SELECT_ACCOUNT_TYPE_FIRST: { en: 'Choose the account type first.', fa: 'ابتدا نوع حساب را انتخاب کنید.' },

  // People's balances
  CREDITORS: { en: 'Who you owe', fa: 'بستانکاران' },
  NO_DEBITORS: { en: 'Nobody owes you anything.', fa: 'کسی به شما بدهکار نیست.' },
  NO_CREDITORS: { en: 'You owe nobody anything.', fa: 'به کسی بدهکار نیستید.' },
  OWES_NOTHING: { en: 'Owes you nothing', fa: 'به شما بدهکار نیست' },
  OWED_NOTHING: { en: 'You owe them nothing', fa: 'به او بدهکار نیستید' },
  WEB_RECEIVABLE_REPORT_TAB_GROUPED: { en: 'Grouped receipts', fa: 'دریافت‌های گروهی' },
  WEB_PAYABLE_REPORT_TAB_GROUPED: { en: 'Grouped payments', fa: 'پرداخت‌های گروهی' },
  WEB_CONFIRM_DELETE_GROUPED_PAYMENT: {
    en: 'The whole group will be deleted, and its invoices will be open again. Delete it?',
    fa: 'همه ردیف‌های این گروه حذف و فاکتورهای آن دوباره باز می‌شوند. حذف شود؟',
  },
  WEB_THE_PAYMENT_SUCCESSFULLY_REMOVED: { en: 'The payment was deleted.', fa: 'پرداخت حذف شد.' },

  // People's accounts
  order: { en: 'Order', fa: 'ترتیب' },
  REORDER_VOUCHERS: { en: 'Sort the vouchers', fa: 'مرتب‌سازی اسناد' },
  fullName: { en: 'Name', fa: 'نام' },
  PEOPLE_ACCOUNT_LIST: { en: 'People’s accounts', fa: 'گردش حساب اشخاص' },
  NO_PEOPLE_ADDED: { en: 'There is nobody here yet.', fa: 'هنوز شخصی ثبت نشده است.' },
  CARRIED_OVER: { en: 'Carried over', fa: 'مانده از قبل' },
  CREDIT_FLOW: { en: 'Credited', fa: 'گردش بستانکار' },
  DEBIT_FLOW: { en: 'Debited', fa: 'گردش بدهکار' },
  NO_FLOW_FOUND: { en: 'Nothing was recorded in this period.', fa: 'در این بازه گردشی ثبت نشده است.' },
  ACCOUNT_FLOW: { en: 'Vouchers', fa: 'گردش حساب' },
  WEB_REGISTER_MONEY_PAYMENT: { en: 'Record money paid', fa: 'ثبت پرداخت وجه' },
  WEB_REGISTER_MONEY_RECEIPT: { en: 'Record money received', fa: 'ثبت دریافت وجه' },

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
  YEAR_STILL_RUNS: { en: 'This year isn’t over yet.', fa: 'این سال مالی هنوز تمام نشده است.' },
  YEAR_IS_WORKED_IN: {
    en: 'Your business still works in this year. Choose the next one first under “Financial years”.',
    fa: 'کسب‌وکار شما هنوز در این سال کار می‌کند. ابتدا سال بعد را در «سال‌های مالی» انتخاب کنید.',
  },
  YEAR_WILL_TAKE_NO_RESULT: {
    en: 'After this step, no sales, purchases, income or expenses can be recorded or changed in it.',
    fa: 'پس از این مرحله، دیگر نمی‌توان فروش، خرید، درآمد یا هزینه‌ای در آن ثبت یا ویرایش کرد.',
  },
  YEAR_WILL_TAKE_NOTHING: {
    en: 'After this step, nothing at all can be recorded or changed in it, not even a payment.',
    fa: 'پس از این مرحله، دیگر هیچ چیزی، حتی دریافت و پرداخت، در آن ثبت یا ویرایش نمی‌شود.',
  },
  CLOSING_BALANCE_SHEET_VOUCHER: { en: 'Balance sheet', fa: 'سند اختتامیه' },
  TEMPORARY_ACCOUNTS: { en: 'Income and expenses', fa: 'حساب‌های موقت' },
};
