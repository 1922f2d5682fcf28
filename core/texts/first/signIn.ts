/** Texts of the sign-in and of proving a mobile number. */
export const signInTexts = {
  // The first screen
  ONBOARDING_SLIDE_1_TITLE: { en: 'Your business, one app', fa: 'همه کسب‌وکارتان، یک‌جا' },
  ONBOARDING_SLIDE_1_DESC: {
    en: 'Sales, books and banking, together on your phone.',
    fa: 'فروش، حسابداری و بانک، کنار هم در گوشی شما.',
  },
  ONBOARDING_SLIDE_2_TITLE: { en: 'Invoices in seconds', fa: 'فاکتور در چند ثانیه' },
  ONBOARDING_SLIDE_2_DESC: {
    en: 'Write one, send it, and see who has paid.',
    fa: 'بسازید، بفرستید و ببینید چه کسی پرداخت کرده است.',
  },
  ONBOARDING_SLIDE_3_TITLE: { en: 'Get paid with a link', fa: 'با یک لینک پول بگیرید' },
  ONBOARDING_SLIDE_3_DESC: {
    en: 'Send a payment link, and your customer pays online.',
    fa: 'لینک پرداخت را بفرستید تا مشتری آنلاین پرداخت کند.',
  },
  ONBOARDING_SLIDE_4_TITLE: { en: 'Bookkeeping, sorted', fa: 'حسابداری بدون دردسر' },
  ONBOARDING_SLIDE_4_DESC: {
    en: 'Every sale and every expense finds its own account.',
    fa: 'هر فروش و هر هزینه، خودکار در حساب درست ثبت می‌شود.',
  },
  ONBOARDING_SLIDE_5_TITLE: { en: 'Your bank is right here', fa: 'بانک هم همین‌جاست' },
  ONBOARDING_SLIDE_5_DESC: {
    en: 'See your balance, send money and pay bills.',
    fa: 'موجودی را ببینید، پول جابه‌جا کنید و قبض بپردازید.',
  },
  ONBOARDING_SLIDE: { en: 'Page', fa: 'صفحه' },
  START: { en: 'Get started', fa: 'شروع کنید' },

  // Signing in
  ENTER_PELORA: { en: 'Sign in or sign up', fa: 'ورود یا ثبت‌نام' },
  SIGN_IN_WITH_GOOGLE: { en: 'Sign in with Google', fa: 'ورود با گوگل' },
  mobileNumber: { en: 'Mobile number', fa: 'شماره موبایل' },
  EMAIL: { en: 'Email', fa: 'ایمیل' },
  PASSWORD: { en: 'Password', fa: 'رمز عبور' },
  YOUR_EMAIL: { en: 'Your email', fa: 'ایمیل شما' },
  ENTER: { en: 'Continue', fa: 'ادامه' },
  REQUEST_OTP: { en: 'Send me a code', fa: 'دریافت کد' },
  ENTER_VALID_EMAIL: { en: 'Enter a valid email address.', fa: 'یک ایمیل معتبر وارد کنید.' },
  ENTER_VALID_MOBILE_NUMBER: {
    en: 'Enter an Iranian number: 10 digits, starting with 9.',
    fa: 'شماره را بدون صفر اول و با 10 رقم وارد کنید.',
  },
  ONLY_IRANIAN_MOBILE: {
    en: 'Only Iranian mobile numbers work here.',
    fa: 'اینجا فقط شماره موبایل ایران قبول می‌شود.',
  },
  USE_EMAIL_INSTEAD: { en: 'Use your email instead', fa: 'با ایمیل وارد شوید' },
  BY_SINGING_UP_YOU_AGREE: { en: 'By continuing, you agree to the', fa: 'ورود به پلورا یعنی موافقت با' },
  RULES_N_TOS: { en: 'terms of use', fa: 'قوانین و شرایط استفاده' },
  privacyPolicy: { en: 'Privacy policy', fa: 'حریم خصوصی' },
  termsOfService: { en: 'Terms of use', fa: 'شرایط استفاده' },
  permissionDisclosure: { en: 'App permissions', fa: 'دسترسی‌های برنامه' },
  and: { en: 'and', fa: 'و' },

  // One-time codes
  CODE_DIGIT: { en: 'Code digit', fa: 'رقم کد' },
  ENTER_CODE_SENT_TO_EMAIL: {
    en: 'Enter the 6-digit code we sent to your email.',
    fa: 'کد 6 رقمی را که به ایمیل شما فرستادیم وارد کنید.',
  },
  ENTER_CODE_SENT_TO_MOBILE: {
    en: 'Enter the 6-digit code we sent you by SMS.',
    fa: 'کد 6 رقمی را که برایتان پیامک کردیم وارد کنید.',
  },
  ENTER_CODE_IF_IT_COMES: {
    en: 'If you get a 6-digit code, enter it here.',
    fa: 'اگر کد 6 رقمی به دستتان رسید، آن را اینجا وارد کنید.',
  },
  ENTER_CODE_WITH_EN_NUMBERS: { en: 'Use digits only.', fa: 'فقط عدد وارد کنید.' },
  PLEASE_WAIT_FOR_REQUESTING_AGAIN: { en: 'You can get a new code in', fa: 'زمان مانده تا دریافت کد جدید:' },
  DID_NOT_RECEIVE_OTP: { en: 'Didn’t get the code?', fa: 'کد به دستتان نرسید؟' },
  RESEND_OTP: { en: 'Send it again', fa: 'ارسال دوباره' },
  RESEND_OTP_VIA_EMAIL: { en: 'Send it again by email', fa: 'ارسال دوباره به ایمیل' },
  RESEND_OTP_VIA_SMS: { en: 'Send it by SMS to', fa: 'ارسال با پیامک به' },
  OTP_SENT_TO_MOBILE_NUMBER: { en: 'We sent the code by SMS to', fa: 'کد پیامک شد به' },
  TIME_TO_WAIT_BEFORE_NEW_OTP_REQUEST: { en: 'Time until you can get a new code', fa: 'زمان مانده تا دریافت کد جدید' },
  MINS: { en: 'min', fa: 'دقیقه' },
  SIGNED_IN_WITHOUT_DATA: {
    en: 'You’re signed in, but your data couldn’t be loaded. Press the button again.',
    fa: 'وارد شدید، اما اطلاعاتتان دریافت نشد. دوباره دکمه را بزنید.',
  },

  // Several accounts with one mobile number
  SELECT_ACCOUNT: { en: 'Choose an account', fa: 'انتخاب حساب' },
  WEB_MOBILE_RECONCILE_WARNING_TITLE: {
    en: 'This number has several accounts',
    fa: 'این شماره چند حساب دارد',
  },
  WEB_MOBILE_RECONCILE_WARNING_P1: {
    en: 'Choose the account that this number should belong to.',
    fa: 'حسابی را انتخاب کنید که این شماره به آن تعلق بگیرد.',
  },
  WEB_MOBILE_RECONCILE_WARNING_P2: {
    en: 'From now on, signing in with this number opens that account.',
    fa: 'از این پس، ورود با این شماره همان حساب را باز می‌کند.',
  },
  WEB_MOBILE_RECONCILE_WARNING_P3: {
    en: 'You can still open the other accounts with their email.',
    fa: 'حساب‌های دیگر همچنان با ایمیلشان باز می‌شوند.',
  },
  CHOICE_MAY_BE_MADE: {
    en: 'There was no answer, but your choice may already count. Press “Continue” again, or go back and sign in with your number once more.',
    fa: 'پاسخی نرسید، اما شاید انتخاب شما ثبت شده باشد. دوباره «ادامه» را بزنید، یا برگردید و از نو با شماره موبایل وارد شوید.',
  },
  WEB_MOBILE_RECONCILE_NUMBER_LABEL: { en: 'Mobile number', fa: 'شماره موبایل' },
  BUSINESSES: { en: 'Businesses', fa: 'کسب‌وکارها' },

  // Completing the profile and proving the mobile number
  LATER: { en: 'Later', fa: 'بعداً' },
  COMPLETE_PROFILE: { en: 'Complete your profile', fa: 'تکمیل پروفایل' },
  PLEASE_ENTER_YOUR_MOBILE_NUMBER_TO_CONTINUE_USING_THE_APP: {
    en: 'To go on using Pelora, please confirm your mobile number.',
    fa: 'برای ادامه استفاده از پلورا، شماره موبایل خود را تایید کنید.',
  },
  FIRST_NAME: { en: 'First name', fa: 'نام' },
  LAST_NAME: { en: 'Last name', fa: 'نام خانوادگی' },
  ENTER_VALID_FIRST_NAME: { en: 'Use at least 3 letters.', fa: 'نام باید دست‌کم 3 حرف باشد.' },
  ENTER_VALID_LAST_NAME: { en: 'Use at least 3 letters.', fa: 'نام خانوادگی باید دست‌کم 3 حرف باشد.' },
  VERIFY_MOBILE_NUMBER: { en: 'Confirm mobile number', fa: 'تایید شماره موبایل' },
  VERIFY_MOBILE_NUMBER_DESCRIPTION: {
    en: 'We’ll send you a code by SMS. With a confirmed number your account stays safe and easy to reach.',
    fa: 'یک کد برایتان پیامک می‌کنیم. با شماره تاییدشده، حسابتان امن می‌ماند و راحت‌تر وارد می‌شوید.',
  },
  VERIFY: { en: 'Confirm', fa: 'تایید' },
  PLEASE_WAIT: { en: 'Code on its way', fa: 'کد در راه است' },
  MOBILE_VERIFIED_SUCCESSFULLY: { en: 'Your mobile number is confirmed.', fa: 'شماره موبایل شما تایید شد.' },

  // The profile
  PROFILE_INFO: { en: 'Your account', fa: 'حساب کاربری' },

  // Showing that it is the user, before something that would give the account away
  IS_IT_YOU: { en: 'Is it you?', fa: 'خودتان هستید؟' },
  PROVE_BY_PASSWORD_OR_CODE: {
    en: 'So that nobody else can do this in your name, enter the password with which you sign in to this app, or get a code.',
    fa: 'برای اینکه کس دیگری این کار را به نام شما انجام ندهد، رمزی را که با آن وارد این برنامه می‌شوید بنویسید یا کد بگیرید.',
  },
  PROVE_BY_CODE: {
    en: 'So that nobody else can do this in your name, get a code first.',
    fa: 'برای اینکه کس دیگری این کار را به نام شما انجام ندهد، ابتدا یک کد بگیرید.',
  },
  SEND_CODE_TO: { en: 'Send a code to', fa: 'ارسال کد به' },
  ENTER_CODE_TO_PROVE: { en: 'Enter the 6-digit code we sent you.', fa: 'کد 6 رقمی را که برایتان فرستادیم وارد کنید.' },
  CANT_PROVE: { en: 'I can’t get any code', fa: 'هیچ کدی به دستم نمی‌رسد' },
};
