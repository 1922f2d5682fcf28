/**
 * Supplies the English and Persian wording for recording payments, either against one document or
 * as one amount shared among several invoices. Many entries come in pairs that follow the
 * direction of the money: one for money received from a customer, one for money paid to a
 * supplier. laterTexts spreads them into the same flat object as the texts of the other areas,
 * after paymentMethodsTexts and before purchasesTexts. A key repeated in a later part would
 * therefore take that part's wording on payment screens too, so new keys need names that no other
 * area uses.
 */
export const paymentsTexts = {
  // A payment of one document
  ADD_PURCHASE_INVOICE_PAYMENT: { en: 'Record payment', fa: 'پرداخت فاکتور خرید' },
  FULL_AMOUNT: { en: 'All', fa: 'کل مبلغ' },
  invoiceRemainingAmount: { en: 'Owed before this payment', fa: 'مانده پیش از این پرداخت' },
  WEB_PAYMENT_FUND_SOURCE_PLACEHOLDER: { en: 'Payment method', fa: 'روش پرداخت' },
  WEB_PAYMENT_FUND_CASH: { en: 'Cash', fa: 'نقد' },
  WEB_PAYMENT_FUND_BANK: { en: 'Bank transfer', fa: 'واریز بانکی' },
  PAYMENT_FUND_CHECK: { en: 'Cheque', fa: 'چک' },
  PAYMENT_ATTACHMENTS: { en: 'Attachments', fa: 'پیوست‌ها' },
  UPLOAD_PAYMENT_ATTACHMENTS: { en: 'Add a receipt', fa: 'افزودن رسید' },
  savePaymentProblem: {
    en: 'The payment couldn’t be saved. Please try again.',
    fa: 'پرداخت ثبت نشد. دوباره تلاش کنید.',
  },
  PAYMENT_ACCOUNT_SELECTION_REQUIRED: {
    en: 'Choose the cash box, bank account or cheque first.',
    fa: 'ابتدا صندوق، حساب بانکی یا چک را انتخاب کنید.',
  },
  CHECK_PAYS_MORE_THAN_INVOICE: {
    en: 'The cheque is for more than the remaining amount. Record it as money received from the customer: the rest stays as their credit.',
    fa: 'مبلغ چک از مانده فاکتور بیشتر است. آن را به‌عنوان دریافت از مشتری ثبت کنید تا باقی آن در حسابش بستانکار بماند.',
  },
  CHECK_PAYS_MORE_THAN_PURCHASE: {
    en: 'The cheque is for more than the remaining amount. Record it as money paid to the supplier: the rest stays as your credit.',
    fa: 'مبلغ چک از مانده فاکتور بیشتر است. آن را به‌عنوان پرداخت به فروشنده ثبت کنید تا باقی آن پیش‌پرداخت شما بماند.',
  },

  // Its account
  PAYMENT_FROM: { en: 'Paid from', fa: 'پرداخت از' },
  PAYMENT_TO: { en: 'Received in', fa: 'دریافت در' },
  CHOOSE_PAYMENT_FROM: { en: 'Choose where the money comes from', fa: 'محل پرداخت را انتخاب کنید' },
  CHOOSE_PAYMENT_TO: { en: 'Choose where the money goes', fa: 'محل دریافت را انتخاب کنید' },
  EXPENSE_FROM: { en: 'Paid from', fa: 'پرداخت هزینه از' },
  EXPENSE_TO: { en: 'Spent on', fa: 'بابت هزینه' },
  INCOME_FROM: { en: 'Earned from', fa: 'بابت درآمد' },
  INCOME_TO: { en: 'Received in', fa: 'واریز درآمد به' },
  SELECT_ACCOUNT_TYPE: { en: 'Account type', fa: 'نوع حساب' },
  NO_ENTRIES: { en: 'There is nothing here yet.', fa: 'هنوز چیزی اینجا نیست.' },
  ADD_CHECK: { en: 'New cheque', fa: 'چک جدید' },

  // One amount for several invoices
  WEB_ALLOCATED_RECEIPT_TITLE: { en: 'Money received', fa: 'دریافت وجه' },
  WEB_ALLOCATED_PURCHASE_PAYMENT_TITLE: { en: 'Money paid', fa: 'پرداخت وجه' },
  ALLOCATED_RECEIPT_RECEIVABLE_INSTRUCTIONS_01: {
    en: 'Who paid, how much, and where did the money go?',
    fa: 'چه کسی، چه مبلغی پرداخت کرده و پول به کجا رسیده است؟',
  },
  ALLOCATED_RECEIPT_RECEIVABLE_INSTRUCTIONS_02: {
    en: 'Which invoices is this money for? The rest goes to the customer’s account.',
    fa: 'این مبلغ بابت کدام فاکتورهاست؟ باقی آن به حساب مشتری می‌رود.',
  },
  ALLOCATED_RECEIPT_RECEIVABLE_INSTRUCTIONS_03: {
    en: 'Add the receipt if you have one, and save.',
    fa: 'اگر رسیدی دارید پیوست کنید و دریافت را ثبت کنید.',
  },
  ALLOCATED_RECEIPT_PAYABLE_INSTRUCTIONS_01: {
    en: 'Who did you pay, how much, and from where?',
    fa: 'به چه کسی، چه مبلغی و از کجا پرداخت کرده‌اید؟',
  },
  ALLOCATED_RECEIPT_PAYABLE_INSTRUCTIONS_02: {
    en: 'Which purchases is this money for? The rest goes to your account with them.',
    fa: 'این مبلغ بابت کدام خریدهاست؟ باقی آن به حساب شما با این شخص می‌رود.',
  },
  ALLOCATED_RECEIPT_PAYABLE_INSTRUCTIONS_03: {
    en: 'Add the receipt if you have one, and save.',
    fa: 'اگر رسیدی دارید پیوست کنید و پرداخت را ثبت کنید.',
  },
  WEB_ALLOCATED_DIALOG_OPEN_RECEIVABLE_SUM: { en: 'Owes you', fa: 'مانده بدهی به شما' },
  WEB_ALLOCATED_DIALOG_OPEN_PAYABLE_SUM: { en: 'You owe', fa: 'مانده بدهی شما' },
  WEB_TOTAL_RECEIPT_AMOUNT: { en: 'Total amount', fa: 'مبلغ کل' },
  PAYMENT_DATE: { en: 'Payment date', fa: 'تاریخ پرداخت' },
  WEB_INVOICE_ALLOCATION: { en: 'Open invoices', fa: 'فاکتورهای باز' },
  WEB_APPLY_FIFO_ALLOCATION: { en: 'Pay the oldest first', fa: 'پرداخت از قدیمی‌ترین' },
  WEB_ALLOCATED_NO_OPEN_INVOICES_HINT: {
    en: 'No invoice is open. The whole amount becomes an advance.',
    fa: 'فاکتور بازی نیست. همه مبلغ علی‌الحساب ثبت می‌شود.',
  },
  ADVANCE_PAYS_NEXT_INVOICE: {
    en: 'It pays this customer’s next invoice.',
    fa: 'فاکتور بعدی مشتری از همین مبلغ پرداخت می‌شود.',
  },
  ADVANCE_PAYS_NEXT_PURCHASE: {
    en: 'It gives back what they have paid too much, or pays for your next purchase from them.',
    fa: 'با آن پولی که این شخص اضافه داده پس داده می‌شود، یا خرید بعدی شما از او پرداخت می‌شود.',
  },
  WHERE_MONEY_GOES: { en: 'What the money is for', fa: 'این مبلغ بابت چیست' },
  MONEY_TAKES_OFF_THEIR_DEBT: {
    en: 'The amount is taken off what they owe you.',
    fa: 'این مبلغ از بدهی او به شما کم می‌شود.',
  },
  MONEY_IS_PAID_BACK: { en: 'You pay back what you owe them.', fa: 'بدهی خود را به این شخص پس می‌دهید.' },
  PAYS_DEBT_WITHOUT_INVOICE: {
    en: 'No invoice is open. The amount is taken off the debt, and anything above it becomes an advance.',
    fa: 'فاکتور بازی نیست. مبلغ از بدهی کم می‌شود و هرچه بیشتر باشد علی‌الحساب می‌ماند.',
  },
  SEARCH_FOR_ADVANCE: {
    en: 'To record an advance or a refund, search for the person by name.',
    fa: 'برای ثبت علی‌الحساب یا بازپرداخت، شخص را با نام جست‌وجو کنید.',
  },
  WEB_ALLOCATED_OTHER_ROW: { en: 'Without an invoice', fa: 'بدون فاکتور' },
  WEB_ALLOCATED_TABLE_TOTAL: { en: 'Total', fa: 'مبلغ فاکتور' },
  WEB_INVOICE_REMAINING: { en: 'Remaining', fa: 'مانده' },
  WEB_ALLOCATED_ALLOCATION_AMOUNT: { en: 'Paid now', fa: 'مبلغ این پرداخت' },
  PAYMENT_EXCEEDS_INVOICE_AMOUNT: {
    en: 'This is more than the invoice’s remaining amount.',
    fa: 'مبلغ بیشتر از مانده فاکتور است.',
  },
  WEB_SUM_ALLOCATED: { en: 'For invoices', fa: 'بابت فاکتورها' },
  WEB_ADVANCE_ON_ACCOUNT: { en: 'Advance', fa: 'علی‌الحساب' },
  WEB_ALLOCATED_PAYMENT_SUM_EXCEEDS_TOTAL: {
    en: 'The invoices add up to more than the total amount.',
    fa: 'جمع مبلغ فاکتورها از مبلغ کل بیشتر است.',
  },
  WEB_ATTACHMENTS: { en: 'Attachments', fa: 'پیوست‌ها' },
  WEB_THE_PAYMENT_WAS_SUCCESSFULLY_REGISTERED: { en: 'The payment was saved.', fa: 'پرداخت ثبت شد.' },
  saving: { en: 'Saving', fa: 'در حال ثبت' },
};
