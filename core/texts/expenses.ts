/** Texts of expenses and incomes. The two kinds have twins of most. */
export const expensesTexts = {
  CREATE_EXPENSE: { en: 'New expense', fa: 'هزینه جدید' },
  CREATE_INCOME: { en: 'New income', fa: 'درآمد جدید' },
  updateExpense: { en: 'Edit expense', fa: 'ویرایش هزینه' },
  updateIncome: { en: 'Edit income', fa: 'ویرایش درآمد' },

  // The summary of an entry
  BOOKKEEPING_ACCOUNTS: { en: 'Accounts', fa: 'حساب‌ها' },
  CALCULATIONS: { en: 'Amount and VAT', fa: 'مبلغ و مالیات' },
  label: { en: 'Labels', fa: 'برچسب‌ها' },
  expenseAttachment: { en: 'Pictures of the receipt', fa: 'تصویر رسید' },
  incomeAttachment: { en: 'Pictures of the receipt', fa: 'تصویر رسید' },
  SAVE_N_EXIT: { en: 'Save', fa: 'ذخیره' },
  SAVE_N_GO_BACK: { en: 'Review', fa: 'بازبینی' },
  SAVE_N_CONTINUE: { en: 'Continue', fa: 'ادامه' },
  EXPENSE_CREATE_CANCEL: { en: 'Cancel without saving?', fa: 'بدون ذخیره انصراف می‌دهید؟' },
  INCOME_CREATE_CANCEL: { en: 'Cancel without saving?', fa: 'بدون ذخیره انصراف می‌دهید؟' },
  CREATE_EXPENSE_CANCEL_ALERT: {
    en: 'What you entered for this expense will be lost.',
    fa: 'آنچه برای این هزینه وارد کرده‌اید از بین می‌رود.',
  },
  CREATE_INCOME_CANCEL_ALERT: {
    en: 'What you entered for this income will be lost.',
    fa: 'آنچه برای این درآمد وارد کرده‌اید از بین می‌رود.',
  },
  CONTINUE_FORM: { en: 'Keep editing', fa: 'ادامه ویرایش' },

  // The basics
  EXPENSE_BASIC_INFO_DESCRIPTION: {
    en: 'What was it for, and when did you pay?',
    fa: 'این هزینه بابت چه بود و چه زمانی پرداخت شد؟',
  },
  INCOME_BASIC_INFO_DESCRIPTION: {
    en: 'What was it for, and when did the money come?',
    fa: 'این درآمد بابت چه بود و چه زمانی دریافت شد؟',
  },
  EXPENSES_BESIDE_PURCHASES: {
    en: 'What you’ve entered as a purchase is counted already. Don’t enter it here again.',
    fa: 'آنچه در بخش خرید ثبت کرده‌اید، حساب شده است. آن را اینجا دوباره ثبت نکنید.',
  },
  INCOME_BESIDE_INVOICES: {
    en: 'Only for money that isn’t from an invoice. Invoices are counted already.',
    fa: 'فقط برای درآمدهای بدون فاکتور. فاکتورها خودکار حساب می‌شوند.',
  },
  expenseNumber: { en: 'Expense number', fa: 'شماره هزینه' },
  incomeNumber: { en: 'Income number', fa: 'شماره درآمد' },
  EXPENSE_TITLE: { en: 'Title of the expense', fa: 'عنوان هزینه' },
  INCOME_TITLE: { en: 'Title of the income', fa: 'عنوان درآمد' },

  // Its accounts
  EXPENSE_BOOKKEEPING_ACCOUNTS_DESCRIPTION: {
    en: 'Where did the money come from, and what was it spent on?',
    fa: 'پول از کجا پرداخت شد و بابت چه خرج شد؟',
  },
  INCOME_BOOKKEEPING_ACCOUNTS_DESCRIPTION: {
    en: 'How was the money earned, and where did it go?',
    fa: 'این درآمد از چه راهی به دست آمد و به کجا واریز شد؟',
  },
  CHOOSE_EXPENSE_FROM: { en: 'Choose where the money comes from', fa: 'محل پرداخت هزینه را انتخاب کنید' },
  CHOOSE_EXPENSE_TO: { en: 'Choose what it was spent on', fa: 'حساب هزینه را انتخاب کنید' },
  CHOOSE_INCOME_FROM: { en: 'Choose how it was earned', fa: 'حساب درآمد را انتخاب کنید' },
  CHOOSE_INCOME_TO: { en: 'Choose where the money goes', fa: 'محل واریز درآمد را انتخاب کنید' },

  // Its amount
  EXPENSE_CALCULATIONS: { en: 'Amount and VAT', fa: 'مبلغ و مالیات' },
  INCOME_CALCULATIONS: { en: 'Amount and VAT', fa: 'مبلغ و مالیات' },
  EXPENSE_CALCULATIONS_DESCRIPTION: {
    en: 'Enter what you paid, VAT included.',
    fa: 'مبلغ پرداختی را همراه با مالیات وارد کنید.',
  },
  INCOME_CALCULATIONS_DESCRIPTION: {
    en: 'Enter what you received, VAT included.',
    fa: 'مبلغ دریافتی را همراه با مالیات وارد کنید.',
  },
  SPLIT_EXPENSE: { en: 'Split the expense', fa: 'تقسیم هزینه' },
  SPLIT_INCOME: { en: 'Split the income', fa: 'تقسیم درآمد' },
  SPLIT_EXPENSE_HELPER: {
    en: 'For an expense with several parts, each with its own amount and VAT rate.',
    fa: 'برای هزینه‌ای که چند بخش دارد و هر بخش مبلغ و نرخ مالیات خودش را دارد.',
  },
  SPLIT_INCOME_HELPER: {
    en: 'For income with several parts, each with its own amount and VAT rate.',
    fa: 'برای درآمدی که چند بخش دارد و هر بخش مبلغ و نرخ مالیات خودش را دارد.',
  },
  amountTaxInc: { en: 'Amount with VAT', fa: 'مبلغ با مالیات' },
  VAT_NOT_SET_APART: {
    en: 'The whole amount counts. VAT is set apart only if you add a VAT account in Accounting.',
    fa: 'کل مبلغ حساب می‌شود. مالیات فقط وقتی جدا می‌شود که در حسابداری حساب مالیات بسازید.',
  },
  ITEM_TAX_AMOUNT: { en: 'VAT of this part', fa: 'مالیات این بخش' },
  TOTAL_TAX_AMOUNT: { en: 'VAT', fa: 'مالیات' },
  VAT_AMOUNT: { en: 'VAT', fa: 'مالیات' },
  totalAmount: { en: 'Amount', fa: 'مبلغ' },
  totalExpenseAmount: { en: 'Total of the expense', fa: 'جمع هزینه' },
  totalIncomeAmount: { en: 'Total of the income', fa: 'جمع درآمد' },
  totalVatAmount: { en: 'Total VAT', fa: 'جمع مالیات' },

  // Labels
  EXPENSE_LABEL_DESCRIPTION: {
    en: 'Labels help you find similar expenses again.',
    fa: 'با برچسب، هزینه‌های هم‌نوع را راحت‌تر پیدا می‌کنید.',
  },
  INCOME_LABEL_DESCRIPTION: {
    en: 'Labels help you find similar income again.',
    fa: 'با برچسب، درآمدهای هم‌نوع را راحت‌تر پیدا می‌کنید.',
  },
  CREATE_NEW_LABEL: { en: 'New label', fa: 'برچسب جدید' },
  DELETE_LABEL: { en: 'Delete label', fa: 'حذف برچسب' },
  DELETE_LABEL_ALERT: {
    en: 'The label will be removed from both expenses and income.',
    fa: 'این برچسب از فهرست مشترک هزینه‌ها و درآمدها حذف می‌شود.',
  },

  // Pictures
  EXPENSE_ATTACHMENTS: { en: 'Attachments', fa: 'پیوست‌ها' },
  INCOME_ATTACHMENTS: { en: 'Attachments', fa: 'پیوست‌ها' },
  EXPENSE_ATTACHMENTS_DESCRIPTION: {
    en: 'The receipt, for example. Up to three pictures.',
    fa: 'مثلاً رسید خرید. حداکثر سه تصویر.',
  },
  INCOME_ATTACHMENTS_DESCRIPTION: {
    en: 'A proof of payment, for example. Up to three pictures.',
    fa: 'مثلاً رسید واریز. حداکثر سه تصویر.',
  },
  UPLOAD_EXPENSE_ATTACHMENTS: { en: 'Add an attachment', fa: 'افزودن پیوست' },
  UPLOAD_INCOME_ATTACHMENTS: { en: 'Add an attachment', fa: 'افزودن پیوست' },

  // One record
  EXPENSE_DETAILS: { en: 'Expense', fa: 'هزینه' },
  INCOME_DETAILS: { en: 'Income', fa: 'درآمد' },
  paymentDate: { en: 'Paid on', fa: 'تاریخ پرداخت' },
  SPLITTED_EXPENSE_ITEMS: { en: 'Parts of the expense', fa: 'بخش‌های هزینه' },
  SPLITTED_INCOME_ITEMS: { en: 'Parts of the income', fa: 'بخش‌های درآمد' },
  deleteExpenseAlert: {
    en: 'The expense will be deleted, from the books too.',
    fa: 'این هزینه از دفترها هم حذف می‌شود.',
  },
  deleteIncomeAlert: {
    en: 'The income will be deleted, from the books too.',
    fa: 'این درآمد از دفترها هم حذف می‌شود.',
  },
  deleteExpenseProblem: {
    en: 'The expense couldn’t be deleted. Please try again.',
    fa: 'هزینه حذف نشد. دوباره تلاش کنید.',
  },
  deleteIncomeProblem: {
    en: 'The income couldn’t be deleted. Please try again.',
    fa: 'درآمد حذف نشد. دوباره تلاش کنید.',
  },
  DEFAULT_ACCOUNTS_NOT_LOADED: {
    en: 'The usual accounts couldn’t be loaded.',
    fa: 'حساب‌های پیش‌فرض دریافت نشد.',
  },
  EXPENSE_VOUCHER_NOT_LOADED: {
    en: 'Its accounts couldn’t be read from the books. Please try again.',
    fa: 'حساب‌های آن از دفترها خوانده نشد. دوباره تلاش کنید.',
  },

  // The lists
  EXPENSES: { en: 'Expenses', fa: 'هزینه‌ها' },
  INCOMES: { en: 'Other income', fa: 'سایر درآمدها' },
  SEARCH_EXPENSE_TITLE: { en: 'Search by title', fa: 'جست‌وجو در عنوان هزینه‌ها' },
  SEARCH_INCOME_TITLE: { en: 'Search by title', fa: 'جست‌وجو در عنوان درآمدها' },
  noExpense: { en: 'No matching expenses.', fa: 'هزینه‌ای پیدا نشد.' },
  noIncome: { en: 'No matching income.', fa: 'درآمدی پیدا نشد.' },

  // Their filters
  tax: { en: 'VAT', fa: 'مالیات' },
  expenseDate: { en: 'Date of the expense', fa: 'تاریخ هزینه' },
  incomeDate: { en: 'Date of the income', fa: 'تاریخ درآمد' },
  paymentDeadline: { en: 'To be paid by', fa: 'مهلت پرداخت' },
  paymentReminder: { en: 'Reminder', fa: 'یادآوری پرداخت' },
  paymentMethod: { en: 'Payment method', fa: 'روش پرداخت' },
  paymentFrequency: { en: 'How often', fa: 'تکرار پرداخت' },
  NONE_DEFAULT: { en: 'No reminder', fa: 'بدون یادآوری' },
  ONE_DAY_BEFORE: { en: 'One day before', fa: 'یک روز قبل' },
  ONE_WEEK_BEFORE: { en: 'One week before', fa: 'یک هفته قبل' },
  ONE_TIME: { en: 'Once', fa: 'یک بار' },
  WEEKLY: { en: 'Every week', fa: 'هر هفته' },
  MONTHLY: { en: 'Every month', fa: 'هر ماه' },
  YEARLY: { en: 'Every year', fa: 'هر سال' },
};
