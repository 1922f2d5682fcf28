export const accountOpeningTexts = {
  // Who invited the user
  ENTER_REFERRAL_CODE_TITLE: { en: 'Who invited you?', fa: 'چه کسی دعوتتان کرده است؟' },
  ENTER_REFERRAL_CODE_DESC: {
    en: 'Enter the invitation code that you were given, and you may both win a prize.',
    fa: 'کد دعوتی را که گرفته‌اید وارد کنید تا هر دو بتوانید جایزه بگیرید.',
  },
  DONT_HAVE_CODE: { en: 'No code', fa: 'کد ندارم' },

  // Those who can't open an account here
  HOW_TO_OPEN_BUSINESS_DEPOSIT: { en: 'An account for a company', fa: 'افتتاح سپرده حقوقی' },
  BUSINESS_DEPOSIT_DESCRIPTION: {
    en: 'You can open a personal account here in the app. An account in a company’s name is opened at a branch of the bank, in three steps:',
    fa: 'در برنامه می‌توانید حساب شخصی باز کنید. سپرده به نام شرکت، در شعبه بانک و در سه مرحله افتتاح می‌شود:',
  },
  BUSINESS_DEPOSIT_STEP_ONE: {
    en: '1. Get the company’s documents ready: its articles of association, the latest official notice of changes, and the identity documents of its signatories.',
    fa: '1. مدارک شرکت را آماده کنید: اساسنامه، آخرین آگهی تغییرات در روزنامه رسمی و مدارک شناسایی صاحبان امضا.',
  },
  BUSINESS_DEPOSIT_STEP_TWO: {
    en: '2. Go to a branch of the bank with the signatories, and open the account there.',
    fa: '2. همراه صاحبان امضا به یکی از شعبه‌های بانک بروید و سپرده را افتتاح کنید.',
  },
  BUSINESS_DEPOSIT_STEP_THREE: {
    en: '3. Sign in to the bank here in the app, and connect the new account to your business.',
    fa: '3. در همین برنامه وارد بانک شوید و سپرده جدید را به کسب‌وکار خود متصل کنید.',
  },
  BUSINESS_DEPOSIT_SUPPORT_DESCRIPTION: {
    en: 'If anything is unclear, our support team is happy to help.',
    fa: 'اگر پرسشی دارید، پشتیبانی پلورا راهنمایی‌تان می‌کند.',
  },
  YOU_ALREADY_HAVE_AN_ACCOUNT_IN_ORSANA_TAVEL: {
    en: 'You already have an account with Orsana Tavel.',
    fa: 'شما از قبل در اورسانا تاول حساب دارید.',
  },
  INTERNET_BANK_USERNAME: { en: 'Online banking username', fa: 'نام کاربری اینترنت‌بانک' },
  RESET_INTERNET_BANK_PASSWORD: { en: 'Reset password', fa: 'بازیابی رمز' },
  WE_CANNOT_OPEN_ACCOUNT_FOR_YOU_RIGHT_NOW: {
    en: 'We can’t open an account for you at the moment.',
    fa: 'در حال حاضر امکان افتتاح حساب برای شما وجود ندارد.',
  },

  // How far one is
  IDENTIFICATION_CHECK: { en: 'Identity check', fa: 'بررسی هویت' },
  SET_INTERNET_BANK_USER_NAME_PASSWORD: {
    en: 'Online banking username and password',
    fa: 'نام کاربری و رمز اینترنت‌بانک',
  },
  YOUR_REQUEST_IS_IN_PROGRESS: { en: 'The bank is working on your request.', fa: 'بانک در حال بررسی درخواست شماست.' },
  CHECK_STATUS: { en: 'Check again', fa: 'بررسی دوباره' },
  CANT_DETECT_E_SIGNATURE: {
    en: 'Your identity couldn’t be verified. Please try again.',
    fa: 'هویت شما تایید نشد. دوباره تلاش کنید.',
  },
  NO_DIGITAL_SIGNATURE_FOUND: {
    en: 'Your electronic signature is missing, so nothing was sent. Please try again.',
    fa: 'امضای الکترونیک شما پیدا نشد و چیزی ارسال نشد. دوباره تلاش کنید.',
  },

  // What the bank asks of a new customer
  CREATE_NEW_BANK_ACCOUNT: { en: 'Open a bank account', fa: 'افتتاح حساب بانکی' },
  BIRTH_CITY: { en: 'City of birth', fa: 'شهر محل تولد' },
  BIRTH_CITY_DESCRIPTION: {
    en: 'Choose the city where you were born.',
    fa: 'شهری را که در آن به دنیا آمده‌اید انتخاب کنید.',
  },
  ISSUE_CITY: { en: 'Place of issue', fa: 'محل صدور شناسنامه' },
  ISSUE_CITY_DESCRIPTION: {
    en: 'Where your birth certificate was issued.',
    fa: 'شهری را که شناسنامه‌تان در آن صادر شده انتخاب کنید.',
  },
  CITY_NAME: { en: 'Name of the city', fa: 'نام شهر' },
  NO_CITY_FOUND: { en: 'No city found.', fa: 'شهری پیدا نشد.' },
  JOB_TITLE: { en: 'Job', fa: 'شغل' },
  JOB_TITLE_DESCRIPTION: {
    en: 'Choose the closest match to your job.',
    fa: 'نزدیک‌ترین عنوان به شغل خود را انتخاب کنید.',
  },
  NO_JOB_TITLE_FOUND: { en: 'No job found.', fa: 'شغلی پیدا نشد.' },
  RELIGION: { en: 'Religion', fa: 'دین' },
  SELECT_RELIGION: { en: 'Your religion', fa: 'دین شما' },
  SELECT_RELIGION_DESCRIPTION: {
    en: 'The bank needs it to open your account.',
    fa: 'بانک برای افتتاح حساب به آن نیاز دارد.',
  },
  CARD_INFO_RECEIVE: { en: 'Delivery of the card', fa: 'دریافت کارت بانکی' },
  CARD_INFO_RECEIVE_DESCRIPTION: {
    en: 'The bank sends your card to this address.',
    fa: 'بانک کارت شما را به این نشانی می‌فرستد.',
  },

  // The order itself
  VERIFY_OPEN_BANK_ACCOUNT: { en: 'Confirm the new account', fa: 'تایید افتتاح حساب' },
  CHECK_BACK_AFTER_RECEIVING_SMS: {
    en: 'The bank hasn’t answered yet. It sends you an SMS once your account is open. Then come back here, or try again if none comes.',
    fa: 'هنوز پاسخی از بانک نرسیده است. پس از افتتاح حساب، بانک برایتان پیامک می‌فرستد. آن وقت به اینجا برگردید، یا اگر پیامکی نیامد دوباره تلاش کنید.',
  },
  PROBLEM_DEFINING_CUSTOMER: {
    en: 'The bank couldn’t open the account. Please try again.',
    fa: 'بانک نتوانست حساب را افتتاح کند. دوباره تلاش کنید.',
  },
  ACCOUNT_IS_OPEN_ALREADY: { en: 'Your account is already open', fa: 'حساب شما پیش‌تر افتتاح شده است' },
  OPEN_ACCOUNT_AMOUNT: { en: 'Account opening fee', fa: 'هزینه افتتاح حساب' },
  OPEN_ACCOUNT_AMOUNT_DESCRIPTION: {
    en: 'If the bank charges a fee, you pay it here with any of your cards.',
    fa: 'اگر بانک کارمزد بگیرد، همین‌جا با یکی از کارت‌هایتان می‌پردازید.',
  },
  AMOUNT_TO_OPEN: { en: 'Fee', fa: 'کارمزد' },
  CARD_INFO: { en: 'Card details', fa: 'اطلاعات کارت' },

  // User name and password of the internet bank
  CREATE_INTERNET_BANK_USERNAME_N_PASSWORD: { en: 'Username and password', fa: 'نام کاربری و رمز عبور' },
  INTERNET_BANK_SIGN_UP: { en: 'Sign up', fa: 'ثبت‌نام در بانک' },
  INTERNET_BANK_SIGN_UP_DESCRIPTION: {
    en: 'Choose the username and password you’ll use to sign in to the bank.',
    fa: 'نام کاربری و رمزی را انتخاب کنید که از این پس با آن وارد بانک می‌شوید.',
  },
  BANK_USERNAME: { en: 'Username', fa: 'نام کاربری' },
  CONFIRM_PASSWORD: { en: 'Repeat password', fa: 'تکرار رمز عبور' },
  INTERNET_BANK_USERNAME_PATTERN_TEXT: {
    en: '5 to 20 characters: lower-case Latin letters, digits, and after the first one also _ . -',
    fa: '5 تا 20 نویسه: حروف کوچک لاتین و عدد، و پس از نویسه اول \u2066_ . -\u2069 هم مجاز است',
  },
  INTERNET_BANK_PASSWORD_PATTERN_TEXT: {
    en: '8 to 20 characters, with an upper-case and a lower-case Latin letter, a digit, and one of # ? ! @ $ % ^ & * + , - .',
    fa: '8 تا 20 نویسه، شامل حرف بزرگ و کوچک لاتین، عدد و یکی از \u2066# ? ! @ $ % ^ & * + , - .\u2069',
  },
  PASSWORDS_DONT_MATCH: { en: 'The passwords don’t match.', fa: 'رمز و تکرار آن یکسان نیستند.' },
  INTERNET_BANK_SIGN_UP_SUCCESS: {
    en: 'You’re signed up. You can now sign in to the bank.',
    fa: 'ثبت‌نام انجام شد. حالا می‌توانید وارد بانک شوید.',
  },
  RESET_PASSWORD_TO_ENTER_BANK: { en: 'A new password for the bank', fa: 'رمز جدید برای ورود به بانک' },
  RESET_PASSWORD_TO_ENTER_BANK_DESCRIPTION: {
    en: 'Choose the password you’ll use to sign in to the bank.',
    fa: 'رمزی را انتخاب کنید که از این پس با آن وارد بانک می‌شوید.',
  },
  IDENTITY_VERIFICATION: { en: 'Verify your ID', fa: 'احراز هویت' },
  NOT_REGISTERED_IN_BANK: { en: 'You haven’t signed up with the bank yet', fa: 'هنوز در بانک ثبت‌نام نکرده‌اید' },
  YOUR_REGISTRATION_IN_NOT_COMPLETED: {
    en: 'There is no password to reset yet. Open an account first, or finish opening it.',
    fa: 'هنوز رمزی برای بازیابی ندارید. ابتدا افتتاح حساب را شروع یا کامل کنید.',
  },
  BANK_PASSWORD_MAY_BE_CHANGED: {
    en: 'The bank didn’t answer, but your new password may already be active. Try again, or sign in with the new one.',
    fa: 'پاسخی از بانک نرسید، اما شاید رمز جدید شما فعال شده باشد. دوباره تلاش کنید یا با رمز جدید وارد شوید.',
  },
  INTERNET_BANK_RESET_PASSWORD_SUCCESS: {
    en: 'Your password has been changed.',
    fa: 'رمز جدید شما ثبت شد.',
  },
};
