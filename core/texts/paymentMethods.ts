/** How customers can pay the business. */
export const paymentMethodsTexts = {
  MANAGE_PAYMENT_GATEWAY: { en: 'Payment methods', fa: 'روش‌های پرداخت' },
  PAYMENT_METHODS_DESCRIPTION: {
    en: 'Invoices tell customers how to pay you.',
    fa: 'مشتری در فاکتور می‌بیند که پول را به کدام حساب بریزد.',
  },
  CONNECT_PELORA_ACCOUNT: { en: 'Connect Pelora bank account', fa: 'اتصال حساب پلورا' },
  FIRST_CONNECT_PELORA_ACCOUNT: {
    en: 'Connect your Pelora bank account to this business first. You can do that on the Bank tab.',
    fa: 'ابتدا سپرده پلورای خود را به این کسب‌وکار متصل کنید. این کار در بخش بانک انجام می‌شود.',
  },
  ENTER_BANK_ACCOUNT: { en: 'Please sign in to your bank account.', fa: 'لطفاً وارد حساب بانکی خود شوید.' },
  NEW_PAYMENT_METHOD: { en: 'New payment method', fa: 'روش پرداخت جدید' },

  // What can be done with one
  PAYMENT_METHOD_MANAGEMENT: { en: 'Manage payment method', fa: 'مدیریت روش پرداخت' },
  ACTIVATE: { en: 'Activate', fa: 'فعال کردن' },
  DEACTIVATE: { en: 'Deactivate', fa: 'غیرفعال کردن' },
  deleteGatewayAlert: {
    en: 'Delete this payment method? Your customers will no longer see it.',
    fa: 'این روش پرداخت حذف شود؟ دیگر به مشتریان نشان داده نمی‌شود.',
  },

  // Its form
  EDIT_PAYMENT_METHOD: { en: 'Edit payment method', fa: 'ویرایش روش پرداخت' },
  ACCOUNT_HOLDER: { en: 'Account holder', fa: 'نام صاحب حساب' },
  IT_IS_REQUIRED_TO_FILL_OUT_AT_LEAST_ONE_OF_THE_FIELDS: {
    en: 'Fill in at least one of these fields.',
    fa: 'پر کردن دست‌کم یکی از این فیلدها الزامی است.',
  },
  IBAN_NUM: { en: 'IBAN', fa: 'شماره شبا' },
  ACCOUNT_NUMBER_OR_IBAN: { en: 'Account number or IBAN', fa: 'شماره سپرده یا شبای خارجی' },
  IRANIAN_IBAN: { en: 'Iranian IBAN', fa: 'شبای بانک‌های ایران' },
  CARD_NUMBER_ERROR: { en: 'A card number has 16 digits.', fa: 'شماره کارت باید 16 رقم باشد.' },
  IBAN_ERROR: { en: 'An IBAN has 24 digits after “IR”.', fa: 'شماره شبا پس از IR باید 24 رقم باشد.' },
  FOREIGN_IBAN_ELSEWHERE: {
    en: 'Only Iranian IBANs fit here. Write yours as the account number.',
    fa: 'اینجا فقط شبای بانک‌های ایران نوشته می‌شود. شبای خارجی را در شماره سپرده بنویسید.',
  },
  maxInvoiceIssuance: { en: 'Highest invoice amount', fa: 'سقف مبلغ فاکتور' },
  MAX_INVOICE_ISSUANCE_DESCRIPTION: {
    en: 'The highest invoice amount this payment method is meant for.',
    fa: 'بیشترین مبلغی که این روش پرداخت برای آن در نظر گرفته شده است.',
  },
  HAS_LIMIT: { en: 'Has a limit', fa: 'سقف دارد' },
  AMOUNT: { en: 'Amount', fa: 'مبلغ' },
};
