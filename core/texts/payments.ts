export const paymentsTexts = {
  // A payment of one document
  ADD_PURCHASE_INVOICE_PAYMENT: { en: 'Pay purchase', fa: 'پرداخت فاکتور خرید' },
  FULL_AMOUNT: { en: 'All', fa: 'کل مبلغ' },
  invoiceRemainingAmount: { en: 'Still to pay', fa: 'مانده فاکتور' },
  WEB_PAYMENT_FUND_SOURCE_PLACEHOLDER: { en: 'Way of paying', fa: 'روش پرداخت' },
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

  // Its account
  PAYMENT_FROM: { en: 'Paid from', fa: 'پرداخت از' },
  PAYMENT_TO: { en: 'Received in', fa: 'دریافت در' },
  CHOOSE_PAYMENT_FROM: { en: 'Choose where the money comes from', fa: 'محل پرداخت را انتخاب کنید' },
  CHOOSE_PAYMENT_TO: { en: 'Choose where the money goes', fa: 'محل دریافت را انتخاب کنید' },
  EXPENSE_FROM: { en: 'Paid from', fa: 'پرداخت هزینه از' },
  EXPENSE_TO: { en: 'Spent on', fa: 'بابت هزینه' },
  INCOME_FROM: { en: 'Earned with', fa: 'بابت درآمد' },
  INCOME_TO: { en: 'Received in', fa: 'واریز درآمد به' },
  SELECT_ACCOUNT_TYPE: { en: 'Kind of account', fa: 'نوع حساب' },
  NO_ENTRIES: { en: 'Nothing here yet', fa: 'موردی ثبت نشده است' },
  ADD_CHECK: { en: 'New cheque', fa: 'چک جدید' },
};
