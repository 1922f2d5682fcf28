/** What all of the bank's screens share, the codes that the bank sends, and its refusals. */
export const bankingTexts = {
  BANK_CONFIRM_AGAIN: {
    en: 'Nothing has been sent yet: your session had to be renewed first. Please confirm again.',
    fa: 'هنوز چیزی ارسال نشده است؛ ابتدا باید نشست شما تازه می‌شد. لطفاً دوباره تایید کنید.',
  },
  BANK_SAFE_TO_REPEAT: {
    en: 'The bank didn’t answer, and there’s no sign yet that it went through. You can safely try again: it will be done only once.',
    fa: 'پاسخی از بانک نرسید و هنوز نشانه‌ای از انجام آن نیست. می‌توانید با خیال راحت دوباره تلاش کنید؛ فقط یک بار انجام می‌شود.',
  },
  BANK_NOTHING_DONE: {
    en: 'Your bank session had ended, so nothing was done. Sign in to the bank and try again.',
    fa: 'نشست بانکی شما به پایان رسیده بود و چیزی انجام نشد. وارد بانک شوید و دوباره تلاش کنید.',
  },
  BANK_SESSION_EXPIRATION: { en: 'Bank sign-in', fa: 'ورود به بانک' },
  BANK_SESSION_EXPIRED: {
    en: 'Your bank session has ended. Please sign in to the bank again.',
    fa: 'نشست بانکی شما به پایان رسیده است. لطفاً دوباره وارد بانک شوید.',
  },
  LOGIN_BANK_AGAIN: { en: 'Sign in to the bank', fa: 'ورود دوباره به بانک' },
  AUTHENTICATION_REQUIRED: { en: 'Confirm it’s you', fa: 'تایید هویت' },
  AUTHENTICATE_TO_ENTER_BANK_ACCOUNT: {
    en: 'Use your fingerprint to enter your bank account',
    fa: 'برای ورود به حساب بانکی، اثر انگشت خود را بزنید',
  },
  DEPOSIT_NUMBER: { en: 'Account number', fa: 'شماره سپرده' },
  DEPOSIT_BALANCE: { en: 'Balance', fa: 'موجودی' },
  DEPOSIT_AVAILABLE_BALANCE: { en: 'Available balance', fa: 'موجودی قابل برداشت' },
  DEPOSIT_IBAN: { en: 'IBAN', fa: 'شماره شبا' },
  NO_DEPOSIT_FOUND: { en: 'No account found.', fa: 'سپرده‌ای پیدا نشد.' },
  REFERENCE_NUMBER: { en: 'Reference number', fa: 'شماره مرجع' },

  // States and kinds of deposits
  DEPOSIT_STATUS_OPEN: { en: 'Open', fa: 'باز' },
  DEPOSIT_STATUS_CLOSED: { en: 'Closed', fa: 'بسته' },
  DEPOSIT_STATUS_BLOCKED: { en: 'Blocked', fa: 'مسدود' },
  SHORT_ACCOUNT: { en: 'Short-term', fa: 'کوتاه‌مدت' },
  LONG_ACCOUNT: { en: 'Long-term', fa: 'بلندمدت' },
  SPECIAL_SHORT_ACCOUNT: { en: 'Special short-term', fa: 'کوتاه‌مدت ویژه' },
  SPECIAL_LONG_ACCOUNT: { en: 'Special long-term', fa: 'بلندمدت ویژه' },
  CURRENT_ACCOUNT: { en: 'Current', fa: 'جاری' },
  SAVING_ACCOUNT: { en: 'Savings', fa: 'قرض‌الحسنه پس‌انداز' },
  SHORT_TERM_INVESTMENT: { en: 'Short-term investment', fa: 'سرمایه‌گذاری کوتاه‌مدت' },
  CURRENT_DEPOSIT: { en: 'Current account', fa: 'سپرده جاری' },
  SAVING_DEPOSIT: { en: 'Savings account', fa: 'سپرده پس‌انداز' },
  ACTUAL: { en: 'Private person', fa: 'حقیقی' },
  LEGAL: { en: 'Company', fa: 'حقوقی' },
  SINGLE: { en: 'One signature', fa: 'تک‌امضا' },
  JOINT: { en: 'Joint signature', fa: 'امضای مشترک' },
  DEPOSIT_OWNER: { en: 'Holder', fa: 'صاحب سپرده' },
  DEPOSIT_PARTNER: { en: 'Joint holder', fa: 'شریک در سپرده' },

  // The code that confirms an order, and the receipt
  SECURITY_TICKET: { en: 'Transfer code', fa: 'رمز انتقال' },
  RECEIVE_TICKET: { en: 'Get code', fa: 'دریافت رمز' },
  TO_RECEIVE_SECURITY_TICKET_CLICK_RECEIVE_BUTTON: {
    en: 'Get the code by SMS, then enter it.',
    fa: 'برای دریافت رمز انتقال با پیامک، دکمه دریافت رمز را بزنید.',
  },
  PLEASE_ENTER_OTP: { en: 'Enter the six-digit transfer code.', fa: 'رمز انتقال شش‌رقمی را وارد کنید.' },
  TRANSACTION_RECEIPT: { en: 'Receipt', fa: 'رسید تراکنش' },
  TRANSACTION_SUCCESFUL: { en: 'Successful', fa: 'تراکنش موفق' },
  DATE_N_TIME: { en: 'Date and time', fa: 'تاریخ و ساعت' },
  SHARE_RECEIPT: { en: 'Share receipt', fa: 'اشتراک‌گذاری رسید' },
  PELORA_TRANSACTION_TAGLINE: { en: 'Sent with', fa: 'ارسال‌شده با' },

  // The bank's refusals
  SERVER_BANK_SESSION_REFUSED: { en: 'Please sign in to the bank.', fa: 'لطفاً وارد بانک شوید.' },
  SERVER_BANK_LOGIN_EXPIRED: {
    en: 'This sign-in is no longer valid. Please start again.',
    fa: 'این ورود دیگر معتبر نیست. لطفاً از ابتدا شروع کنید.',
  },
  SERVER_NOT_A_BANK_CUSTOMER: {
    en: 'The bank has no customer with this national code. Check the code, or open an account.',
    fa: 'بانک مشتری‌ای با این کد ملی ندارد. کد ملی را بررسی کنید یا حساب باز کنید.',
  },
  SERVER_BANK_OWNER_ONLY: {
    en: 'Only the person who connected the bank account can do this.',
    fa: 'فقط کسی که حساب بانکی را متصل کرده است می‌تواند این کار را انجام دهد.',
  },
  SERVER_BANK_ALREADY_CONNECTED: {
    en: 'This bank account is already connected to the business.',
    fa: 'این حساب بانکی از قبل به کسب‌وکار متصل است.',
  },
  SERVER_BANK_NOT_CONNECTED: {
    en: 'None of your businesses is connected to this bank account.',
    fa: 'هیچ‌یک از کسب‌وکارهای شما به این حساب بانکی متصل نیست.',
  },
  SERVER_NOT_YOUR_DEPOSIT: { en: 'This account isn’t yours.', fa: 'این سپرده متعلق به شما نیست.' },
  SERVER_NO_DEPOSIT_ACCESS: {
    en: 'You don’t have access to this account.',
    fa: 'به این سپرده دسترسی ندارید.',
  },
  SERVER_AMOUNT_WRONG: { en: 'This amount isn’t right.', fa: 'این مبلغ درست نیست.' },
  SERVER_SOURCE_NOT_OPEN: {
    en: 'No money can be taken from this account.',
    fa: 'برداشت از این سپرده ممکن نیست.',
  },
  SERVER_DESTINATION_CLOSED: { en: 'The destination account is closed.', fa: 'سپرده مقصد بسته است.' },
  SERVER_SAME_DEPOSIT: { en: 'Source and destination are the same.', fa: 'مبدأ و مقصد یکی هستند.' },
  SERVER_BALANCE_TOO_LOW: { en: 'The available balance is too low.', fa: 'موجودی قابل برداشت کافی نیست.' },
  SERVER_CARD_DATA_WRONG: {
    en: 'The CVV2, the expiry date or the PIN isn’t right.',
    fa: 'تاریخ انقضا، CVV2 یا رمز درست نیست.',
  },
  SERVER_CARD_DATA_WAIT: {
    en: 'The card’s data were wrong too often. Wait for at least a minute, then try again.',
    fa: 'اطلاعات کارت چند بار اشتباه وارد شد. دست‌کم یک دقیقه صبر کنید و دوباره تلاش کنید.',
  },
  SERVER_CARD_PIN_FORM: {
    en: 'A first PIN has 4 digits, a second one 5 to 12.',
    fa: 'رمز اول 4 رقم و رمز دوم 5 تا 12 رقم دارد.',
  },
  SERVER_CARD_NOT_USABLE: { en: 'This isn’t possible with this card.', fa: 'این کار با این کارت ممکن نیست.' },
  SERVER_CARD_ALREADY_REQUESTED: {
    en: 'A card for this account has already been requested.',
    fa: 'برای این سپرده از قبل درخواست کارت ثبت شده است.',
  },
};
