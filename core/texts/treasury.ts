export const treasuryTexts = {
  // Registers
  BANKS: { en: 'Bank accounts', fa: 'حساب‌های بانکی' },
  EDIT_BANK_ACCOUNT: { en: 'Edit bank account', fa: 'ویرایش حساب بانکی' },
  BANK_CARD_NUMBER: { en: 'Bank card number', fa: 'شماره کارت بانکی' },
  CASH_LIST: { en: 'Cash boxes', fa: 'صندوق‌ها' },
  EDIT_CASH_ACCOUNT: { en: 'Edit cash box', fa: 'ویرایش صندوق' },
  PETTY_CASH_LIST: { en: 'Petty cash', fa: 'تنخواه‌گردان‌ها' },
  EDIT_PETTY_CASH_ACCOUNT: { en: 'Edit petty cash', fa: 'ویرایش تنخواه' },

  // Owners
  OWNERS_LIST: { en: 'Owners', fa: 'مالکان' },
  CREATE_OWNER_EQUITY: { en: 'Add an owner', fa: 'افزودن مالک' },
  CREATE_OWNERS_ACCOUNT: { en: 'New owner', fa: 'مالک جدید' },
  EDIT_OWNERS_EQUITY: { en: 'Edit the owner’s share', fa: 'ویرایش سهم مالک' },
  REMAINING_PERCENT: { en: 'Percent left', fa: 'درصد باقی‌مانده' },
  ALREADY_IN_OWNER_LIST: { en: 'This person is already an owner.', fa: 'این شخص از قبل جزو مالکان است.' },

  // A cheque's form
  CHECK_TYPE: { en: 'Cheque type', fa: 'نوع چک' },
  CHECK_NUMBER: { en: 'Cheque number', fa: 'شماره چک' },
  CHECK_PARTY: { en: 'Person', fa: 'طرف‌حساب' },
  CHOOSE_PERSON: { en: 'Choose a person', fa: 'انتخاب طرف‌حساب' },
  CHOOSE_CHECK_BANK_ACCOUNT: { en: 'Choose the bank account', fa: 'انتخاب حساب بانکی' },
  CHECK_ISSUED_DATE: { en: 'Issued on', fa: 'تاریخ صدور' },
  UPDATE_CHECK: { en: 'Edit cheque', fa: 'ویرایش چک' },

  // Lists of cheques
  CHECKS_LIST_GRAND_TOTAL: { en: 'Total', fa: 'جمع کل' },
  CHECKS_MENU_RECEIVABLE_NOTES: { en: 'Cheques receivable', fa: 'اسناد دریافتنی' },
  CHECKS_MENU_PAYABLE_NOTES: { en: 'Cheques payable', fa: 'اسناد پرداختنی' },
  CHECKS_LIST_ACCOUNTING_RECEIVABLE_NOTES_TOTAL: {
    en: 'Cheques receivable in the books',
    fa: 'مانده اسناد دریافتنی در دفترها',
  },
  CHECKS_LIST_ACCOUNTING_PAYABLE_NOTES_TOTAL: {
    en: 'Cheques payable in the books',
    fa: 'مانده اسناد پرداختنی در دفترها',
  },
  CHECK_CREATE_GUIDANCE_RECEIVED: {
    en: 'To add a cheque you were given, record the customer’s payment and choose “Cheque” as the payment method.',
    fa: 'چک دریافتی را هنگام ثبت دریافت از مشتری وارد کنید: روش پرداخت را چک انتخاب کنید.',
  },
  CHECK_CREATE_GUIDANCE_ISSUED: {
    en: 'To add a cheque you wrote, record your payment and choose “Cheque” as the payment method.',
    fa: 'چک صادرشده را هنگام ثبت پرداخت وارد کنید: روش پرداخت را چک انتخاب کنید.',
  },
  SELECT_ISSUER: { en: 'Choose who issued it', fa: 'انتخاب صادرکننده' },
  SELECT_RECEIVER: { en: 'Choose who received it', fa: 'انتخاب گیرنده' },
  deleteCheckAlert: { en: 'Delete this cheque?', fa: 'این چک حذف شود؟' },

  // One cheque
  SELECT_CHECK_STATUS: { en: 'Change status', fa: 'تغییر وضعیت چک' },
  SELECT_ACCOUNTING_BANK_ACCOUNT: {
    en: 'Choose the bank account it was paid into',
    fa: 'حساب بانکی واریز را انتخاب کنید',
  },
  CHECK_ISSUED_ACCOUNTING_BANK: { en: 'Drawn on', fa: 'حساب بانکی صدور' },
  RECEIVER: { en: 'Received by', fa: 'گیرنده' },
  issuedDate: { en: 'Issued on', fa: 'تاریخ صدور' },
  WEB_VAT_REPORT_VOUCHERS: { en: 'Vouchers', fa: 'اسناد حسابداری' },
};
