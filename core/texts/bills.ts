/** Paying utility and phone bills, and the bills that a business keeps. */
export const billsTexts = {
  // Kinds of bills
  ELECTRICITY: { en: 'Electricity', fa: 'برق' },
  GAS: { en: 'Gas', fa: 'گاز' },
  WATER: { en: 'Water', fa: 'آب' },
  MOBILE_PHONE: { en: 'Mobile phone', fa: 'تلفن همراه' },
  IMMOBILE_PHONE: { en: 'Landline', fa: 'تلفن ثابت' },
  OTHER_BILLS: { en: 'Other bills', fa: 'سایر قبض‌ها' },
  ELECTRICITY_BILL: { en: 'Electricity bill', fa: 'قبض برق' },
  GAS_BILL: { en: 'Gas bill', fa: 'قبض گاز' },
  WATER_BILL: { en: 'Water bill', fa: 'قبض آب' },
  MOBILE_BILL: { en: 'Mobile bill', fa: 'قبض موبایل' },
  FIXED_LINE_BILL: { en: 'Landline bill', fa: 'قبض تلفن ثابت' },

  // Asking what a bill owes
  INQUIRE_N_PAY_BILL: { en: 'Look up and pay a bill', fa: 'استعلام و پرداخت قبض' },
  INQUIRE: { en: 'Look up', fa: 'استعلام' },
  BILL: { en: 'Bill', fa: 'قبض' },
  BILL_ID: { en: 'Bill ID', fa: 'شناسه قبض' },
  PAY_ID: { en: 'Payment ID', fa: 'شناسه پرداخت' },
  BILL_TITLE: { en: 'Name of the bill', fa: 'عنوان قبض' },
  FIXED_LINE_NUMBER_WITH_CITY_CODE: { en: 'Landline with area code', fa: 'تلفن ثابت با کد شهر' },
  SAVE_TO_MY_BILLS: { en: 'Save to my bills', fa: 'ذخیره در قبض‌های من' },
  ENTER_BILL_ID_N_PAY_ID: {
    en: 'Enter the bill ID and the payment ID.',
    fa: 'شناسه قبض و شناسه پرداخت را وارد کنید.',
  },
  BILL_ALREADY_PAID: { en: 'This bill has already been paid.', fa: 'این قبض پرداخت شده است.' },

  // What is known of a bill
  ADDRESS: { en: 'Address', fa: 'نشانی' },
  TARIFF_TYPE: { en: 'Tariff', fa: 'نوع تعرفه' },
  AVERAGE_CONSUMPTION: { en: 'Average use', fa: 'متوسط مصرف' },
  BILL_CUSTOMER_TYPE: { en: 'Customer type', fa: 'نوع مشترک' },
  CYCLE: { en: 'Period', fa: 'دوره' },
  CURRENT_DATE: { en: 'This reading', fa: 'تاریخ فعلی' },
  PREVIOUS_DATE: { en: 'Last reading', fa: 'تاریخ قبلی' },
  INSURANCE: { en: 'Insurance', fa: 'بیمه' },
  TAX_AMOUNT: { en: 'Tax', fa: 'مالیات' },
  POWER_PAYTOLL_AMOUNT: { en: 'Electricity levy', fa: 'عوارض برق' },
  TOTAL_DAYS: { en: 'Days', fa: 'کل روزها' },
  SALE_YEAR: { en: 'Year of sale', fa: 'سال فروش' },
  CONSUMPTION_TYPE: { en: 'Type of use', fa: 'نوع مصرف' },
  CURRENT_COUNTER_DIGIT: { en: 'Meter now', fa: 'رقم فعلی کنتور' },
  PREVIOUS_COUNTER_DIGIT: { en: 'Meter before', fa: 'رقم قبلی کنتور' },
  ABONMAN: { en: 'Standing charge', fa: 'آبونمان' },
  FOREIGN_TITLE: { en: 'Foreign title', fa: 'عنوان خارجی' },
  PAID_STATUS: { en: 'Status', fa: 'وضعیت پرداخت' },
  NOT_PAID: { en: 'Not paid', fa: 'پرداخت نشده' },
  PAY_DATE: { en: 'Paid on', fa: 'تاریخ پرداخت' },
  SELECT_PAYMENT_TERM: { en: 'What do you want to pay?', fa: 'انتخاب دوره پرداخت' },
  MID_TERM: { en: 'So far this period', fa: 'میان دوره' },
  FINAL_TERM: { en: 'Whole period', fa: 'پایان دوره' },

  // The bills of the business
  MY_BILLS: { en: 'My bills', fa: 'قبض‌های من' },
  BILL_DETAILS: { en: 'Bill', fa: 'جزئیات قبض' },
  ERROR_RETREIVING_BILL_DATA: { en: 'The bill couldn’t be looked up.', fa: 'اطلاعات قبض دریافت نشد.' },
  BILL_MANAGEMENT: { en: 'Manage bill', fa: 'مدیریت قبض' },
  BILL_UPDATED_SUCCESSFULLY: { en: 'Bill renamed', fa: 'عنوان قبض تغییر کرد' },
  DELETE_BILL: { en: 'Delete bill', fa: 'حذف قبض' },
  DELETE_BILL_ALERT: {
    en: 'This removes the bill from your list. Payments you’ve made stay as they are.',
    fa: 'قبض از فهرست شما حذف می‌شود. پرداخت‌های انجام‌شده سر جای خود می‌مانند.',
  },
  BILL_DELETED_SUCCESSFULLY: { en: 'Bill deleted', fa: 'قبض حذف شد' },
  BILL_TYPE: { en: 'Bill type', fa: 'نوع قبض' },
  SELECT_DEPOSIT_TO_VIEW_HISTORY: {
    en: 'Choose an account to see what was paid from it.',
    fa: 'برای دیدن پرداخت‌ها، یک سپرده انتخاب کنید.',
  },
  NO_HISTORY_AVAILABLE: { en: 'Nothing has been paid from this account.', fa: 'از این سپرده پرداختی انجام نشده است.' },

  // Paying
  ADD_TO_LIST: { en: 'Add to list', fa: 'افزودن به فهرست' },
  GROUP_BILLS_PAYMENT: { en: 'Pay several at once', fa: 'پرداخت گروهی قبض‌ها' },
  GROUP_BILLS_PAYMENT_DESCRIPTION: {
    en: 'Add more of your saved bills and pay them all together.',
    fa: 'قبض‌های ذخیره‌شده دیگر را هم اضافه کنید و همه را یک‌جا بپردازید.',
  },
  SELECT_DEPOSIT_TO_PAY_BILL: { en: 'Choose the account to pay from.', fa: 'سپرده‌ای را برای پرداخت انتخاب کنید.' },
  VERIFY_N_PAY: { en: 'Pay', fa: 'تایید و پرداخت' },
  BILL_AMOUNT: { en: 'Amount', fa: 'مبلغ قبض' },
  PAY_BILL: { en: 'Pay bill', fa: 'پرداخت قبض' },

  // The receipt
  BILL_PAYMENT_RECEIPT: { en: 'Receipt', fa: 'رسید پرداخت قبض' },
  BILL_PAYMENT_SUCCESS: { en: 'Paid', fa: 'پرداخت انجام شد' },
  BILLS_PAID_IN_PART: { en: 'Not all bills were paid', fa: 'فقط بعضی از قبض‌ها پرداخت شدند' },
  NO_BILL_CONFIRMED: { en: 'The bank hasn’t confirmed any payment', fa: 'بانک هیچ پرداختی را تایید نکرد' },
  BILL_PAID: { en: 'bill paid', fa: 'قبض پرداخت شد' },
  BILLS_PAID: { en: 'bills paid', fa: 'قبض پرداخت شد' },
  BILLS_PAID_BEFORE: { en: 'Already paid', fa: 'پیش‌تر پرداخت شده بود' },
  PAY_OTHER_BILLS: { en: 'Pay the others', fa: 'پرداخت بقیه قبض‌ها' },
  PAYMENT_SOURCE: { en: 'Paid from', fa: 'مبدأ پرداخت' },
  REFERRAL_NUMBER: { en: 'Reference number', fa: 'شماره مرجع' },

  // Refusals. The inquiry service writes the first one in Persian, whatever the user's language.
  'هیچ قبض قابل پرداختی برای این شناسه یافت نشد': {
    en: 'There is nothing to pay for this bill.',
    fa: 'هیچ قبض قابل پرداختی برای این شناسه یافت نشد',
  },
  SERVER_BILL_UNKNOWN: { en: 'There is no such bill.', fa: 'چنین قبضی وجود ندارد.' },
  SERVER_BILL_NOT_PAYABLE: { en: 'This bill can’t be paid at the moment.', fa: 'پرداخت این قبض فعلاً ممکن نیست.' },
  SERVER_BILLS_ALREADY_PAID: { en: 'These bills have already been paid.', fa: 'این قبض‌ها پرداخت شده‌اند.' },
  SERVER_OTHER_BILLS_NOT_PAYABLE: {
    en: 'Some of these bills have already been paid. The others can’t be paid at the moment.',
    fa: 'بعضی از این قبض‌ها پرداخت شده‌اند و پرداخت بقیه فعلاً ممکن نیست.',
  },
};
