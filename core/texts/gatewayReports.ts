/** What has come in through the gateway. */
export const gatewayReportsTexts = {
  TRANSACTIONS: { en: 'Payments', fa: 'پرداخت‌ها' },
  SETTLEMENTS: { en: 'Settlements', fa: 'تسویه‌ها' },
  TRANSACTION_SETTLED: { en: 'Settled', fa: 'تسویه‌شده' },
  TRANSACTION_NOT_SETTLED: { en: 'Not settled', fa: 'تسویه‌نشده' },
  FAILED: { en: 'Failed', fa: 'ناموفق' },
  NO_PAYMENT_MADE_IN_SELECTED_PERIOD: { en: 'No payments in this period.', fa: 'در این بازه پرداختی انجام نشده است.' },
  NO_PAYMENT_MADE_TODAY: { en: 'No payments today.', fa: 'امروز پرداختی انجام نشده است.' },

  // One payment
  TRANSACTION_DETAILS: { en: 'Payment', fa: 'جزئیات پرداخت' },
  MERCHANT_SHARE: { en: 'Your share', fa: 'سهم شما' },
  SOLD_ITEMS: { en: 'Sold', fa: 'اقلام فروخته‌شده' },
  ITEMS_PAYMENT_LINK: { en: 'Payment link for items', fa: 'لینک فروش کالا' },
  EVENT_PAYMENT_LINK: { en: 'Payment link for an event', fa: 'لینک رویداد' },
  RECEIVE_PAYMENT_LINK: { en: 'Link to receive money', fa: 'لینک دریافت پول' },
  PAYER_CARD_NUMBER: { en: 'Payer’s card', fa: 'کارت پرداخت‌کننده' },
  TRACE_NUMBER: { en: 'Trace number', fa: 'شماره پیگیری' },

  // Settlements
  NO_SETTLEMENTS_FOUND: { en: 'No settlements yet.', fa: 'هنوز تسویه‌ای انجام نشده است.' },
  SETTLEMENT_DETAILS: { en: 'Payments in this settlement', fa: 'پرداخت‌های این تسویه' },
  SETTLEMENT_TRANSACTION_COUNT: { en: 'Payments', fa: 'تعداد پرداخت‌ها' },
  NET_AMOUNT: { en: 'Paid out to you', fa: 'مبلغ واریزی' },
  SETTLEMENT_IBAN: { en: 'IBAN', fa: 'شبای مقصد' },
  NO_ITEMS_FOUND: { en: 'Nothing found.', fa: 'چیزی پیدا نشد.' },

  // The provider's reports
  SETTLEMENT_REPORT: { en: 'Settled payments', fa: 'گزارش تسویه‌شده‌ها' },
  TODAY_TRANSACTIONS: { en: 'Today’s payments', fa: 'پرداخت‌های امروز' },
  AUTHENTICATE_TO_VIEW_REPORTS: {
    en: 'Confirm that it’s you to see the reports',
    fa: 'برای دیدن گزارش‌ها هویت خود را تایید کنید',
  },
  GATEWAY_AUTHENTICATION: { en: 'Sign in to the provider’s panel', fa: 'ورود به پنل شرکت پرداخت' },
  GATEWAY_USERNAME: { en: 'Panel username', fa: 'نام کاربری پنل' },
  SAVE_CREDENTIALS: { en: 'Remember it on this device', fa: 'در این دستگاه به خاطر بسپار' },
  ENTER_REPORT_SECTION: { en: 'Show the reports', fa: 'نمایش گزارش‌ها' },
  SERVER_PSP_LOGIN_WRONG: {
    en: 'The username or password for the provider’s panel isn’t right.',
    fa: 'نام کاربری یا رمز پنل شرکت پرداخت درست نیست.',
  },
};
