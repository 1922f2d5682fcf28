/** Connecting a business with the bank, and signing in there. */
export const bankSignInTexts = {
  LOGIN_TO_YOUR_ACCOUNT: { en: 'Sign in to your account', fa: 'ورود به حساب بانکی' },
  OAUTH_LOGIN_DESCRIPTION: {
    en: 'Enter your national code. You’ll then sign in on the bank’s own page.',
    fa: 'کد ملی خود را وارد کنید. سپس در صفحه خود بانک وارد حساب می‌شوید.',
  },
  NATIONAL_CODE: { en: 'National code', fa: 'کد ملی' },
  CONNECT: { en: 'Connect', fa: 'اتصال' },
  BROWSER_FALLBACK_TITLE: { en: 'Open the bank’s page', fa: 'باز کردن صفحه بانک' },
  BROWSER_FALLBACK_MESSAGE: {
    en: 'The bank’s sign-in page opens in your browser. Come back here afterwards.',
    fa: 'صفحه ورود بانک در مرورگر شما باز می‌شود. پس از ورود، به اینجا برگردید.',
  },
  BANK_OAUTH_LOGIN: { en: 'Sign in through the bank', fa: 'ورود از طریق بانک' },
  CIF: { en: 'Customer number', fa: 'شماره مشتری' },
  LOGIN_WITH_BIOMETRICS: { en: 'Sign in with your fingerprint', fa: 'ورود با اثر انگشت' },
  DID_YOU_FORGOT_PASSWORD: { en: 'Forgot your password?', fa: 'رمز عبور را فراموش کرده‌اید؟' },
  RESET_PASSWORD: { en: 'Reset password', fa: 'بازیابی رمز عبور' },
  DONT_HAVE_ORSANA_TAVEL: {
    en: 'Don’t have an Orsana Tavel account?',
    fa: 'حساب اورسانا تاول ندارید؟',
  },
  OPEN_ACCOUNT: { en: 'Open an account', fa: 'افتتاح حساب' },
  BANK_ACCOUNTS_OF: { en: 'Accounts at', fa: 'حساب‌های' },
  SELECT_DEPOSITS_TO_ADD_TO_YOUR_BUSINESS: {
    en: 'Choose the accounts to show in this business',
    fa: 'سپرده‌هایی را که در این کسب‌وکار نمایش داده می‌شوند انتخاب کنید',
  },
  EDIT_CONNECTED_DEPOSITS: { en: 'Connected accounts', fa: 'ویرایش سپرده‌های متصل' },
  MANAGE_MY_BANK: { en: 'Manage my bank', fa: 'مدیریت بانک من' },
  BANK_CAMPAIGN: { en: 'Invite and win', fa: 'دعوت و جایزه' },
  LOGOUT_BANK: { en: 'Sign out of the bank', fa: 'خروج از بانک' },
  DISCONNECT_BANK_ACCOUNT: { en: 'Disconnect the bank account', fa: 'قطع اتصال حساب بانکی' },
  REMOVE_BANK_ACCOUNT_ALERT: {
    en: 'This business will no longer show the bank account, and others will lose their access to it. Your money at the bank isn’t affected. If customers pay you online into this account, that stops until it is connected again.',
    fa: 'این حساب بانکی دیگر در کسب‌وکار نمایش داده نمی‌شود و دسترسی دیگران به آن قطع می‌شود. پول شما در بانک دست‌نخورده می‌ماند. اگر مشتریان آنلاین به این حساب پرداخت می‌کنند، این کار تا اتصال دوباره متوقف می‌شود.',
  },
  REPLACE_CONNECTED_CUSTOMER: { en: 'Replace the connected customer?', fa: 'مشتری متصل جایگزین شود؟' },
  BUSINESS_IS_CONNECTED_TO_CUSTOMER: {
    en: 'This business is connected to another customer of the bank',
    fa: 'این کسب‌وکار به مشتری دیگری از بانک متصل است',
  },
  REPLACE_CONNECTED_CUSTOMER_ALERT: {
    en: 'If you replace it, the choice of its accounts is lost, and so is the access others have to them. Look at your payment gateway afterwards: it may need another account.',
    fa: 'اگر آن را جایگزین کنید، انتخاب سپرده‌های آن و دسترسی دیگران به آن‌ها از بین می‌رود. بعد از آن درگاه پرداخت را هم ببینید: شاید سپرده دیگری لازم داشته باشد.',
  },
  REPLACE: { en: 'Replace', fa: 'جایگزینی' },
  CONNECT_OWN_INSTEAD: { en: 'Connect my own account instead', fa: 'اتصال حساب خودم به‌جای آن' },
  CONNECT_OWN_AS_COLLEAGUE: { en: 'Connect your own bank account?', fa: 'حساب بانکی خودتان متصل شود؟' },
  CONNECT_OWN_AS_COLLEAGUE_EXPLANATION: {
    en: 'You don’t manage this business. If you go on, your own accounts at the bank become its bank account. If it has an account of its own, leave this to a manager.',
    fa: 'شما مدیر این کسب‌وکار نیستید. اگر ادامه دهید، سپرده‌های خودتان حساب بانکی این کسب‌وکار می‌شوند. اگر کسب‌وکار حساب جداگانه‌ای دارد، این کار را به مدیر بسپارید.',
  },
  NO_ACCOUNT_SHARED: { en: 'No account is shared with you', fa: 'سپرده‌ای با شما به اشتراک گذاشته نشده است' },
  CONNECTED_BY_COLLEAGUE: {
    en: 'A colleague has connected this business to the bank. Customer number',
    fa: 'یکی از همکاران این کسب‌وکار را به بانک متصل کرده است. شماره مشتری',
  },
  YOU_HAVE_CONNECTED_MULTIPLE_BANK_ACCOUNTS_TO_THIS_BUSINESS: {
    en: 'More than one bank account is connected to this business. Disconnect them, then connect the one you need.',
    fa: 'بیش از یک حساب بانکی به این کسب‌وکار متصل است. همه را قطع کنید و سپس حساب مورد نظر را متصل کنید.',
  },
  BANK_ACCOUNT_DISCONNECTED: {
    en: 'This bank account isn’t connected to the business any more.',
    fa: 'این حساب بانکی دیگر به کسب‌وکار متصل نیست.',
  },
  DISCONNECT_ALL_BANK_ACCOUNTS: { en: 'Disconnect all bank accounts', fa: 'قطع اتصال همه حساب‌های بانکی' },
  BANKING_COMING_SOON: { en: 'Banking is coming soon', fa: 'بانکداری به‌زودی' },
  BANKING_COMING_SOON_DESCRIPTION: {
    en: 'Soon you’ll be able to see your bank account and send money here.',
    fa: 'به‌زودی می‌توانید حساب بانکی خود را اینجا ببینید و پول جابه‌جا کنید.',
  },
  YOUR_REQUEST_IS_BEING_PROCESSED: { en: 'Your request is being reviewed', fa: 'درخواست شما در حال بررسی است' },
  WAIT_FOR_FURTHER_INFORMATION: {
    en: 'We’ll let you know as soon as there’s a result.',
    fa: 'به‌محض مشخص شدن نتیجه به شما خبر می‌دهیم.',
  },
  YOUR_REQUEST_HAS_BEEN_REJECTED: { en: 'Your request was rejected', fa: 'درخواست شما رد شد' },
  REJECTED_ADMIN_REASON: { en: 'Reason', fa: 'دلیل' },
  REQUEST_AGAIN: { en: 'Request again', fa: 'درخواست دوباره' },

  // The approval of a sign-in elsewhere
  QR_LOGIN: { en: 'Sign-in on the web', fa: 'ورود به نسخه وب' },
  SOMEONE_IS_LOGGING_IN_FROM_WEB_APP: {
    en: 'Someone is signing in to your account on the web',
    fa: 'فردی در حال ورود به حساب شما از نسخه وب است',
  },
  QR_LOGIN_DESCRIPTION: {
    en: 'Allow it only if it’s you, on a device you trust.',
    fa: 'فقط اگر خودتان هستید و به آن دستگاه اطمینان دارید اجازه دهید.',
  },
  ALLOW: { en: 'Allow', fa: 'اجازه می‌دهم' },
  QR_LOGIN_SUCCESS: { en: 'You are signed in on the web.', fa: 'ورود به نسخه وب انجام شد.' },
  QR_LOGIN_FAILED: { en: 'The sign-in on the web didn’t work.', fa: 'ورود به نسخه وب انجام نشد.' },
  YOU_NEED_TO_LOGIN_TO_BANK_FIRST: { en: 'Please sign in to the bank first.', fa: 'لطفاً ابتدا وارد بانک شوید.' },
};
