export const accountOpeningTexts = {
  // Who invited the user
  ENTER_REFERRAL_CODE_TITLE: { en: 'Who invited you?', fa: 'چه کسی دعوتتان کرده است؟' },
  ENTER_REFERRAL_CODE_DESC: {
    en: 'Enter the invitation code that you were given, and you may both win a prize.',
    fa: 'کد دعوتی را که گرفته‌اید وارد کنید تا هر دو بتوانید جایزه بگیرید.',
  },
  DONT_HAVE_CODE: { en: 'I have no code', fa: 'کد ندارم' },

  // Those who can't open an account here
  HOW_TO_OPEN_BUSINESS_DEPOSIT: { en: 'A deposit for a company', fa: 'افتتاح سپرده حقوقی' },
  BUSINESS_DEPOSIT_DESCRIPTION: {
    en: 'In the app you can open a personal account. A deposit in the name of a company is opened at a branch of the bank, in three steps:',
    fa: 'در برنامه می‌توانید حساب شخصی باز کنید. سپرده به نام شرکت، در شعبه بانک و در سه مرحله افتتاح می‌شود:',
  },
  BUSINESS_DEPOSIT_STEP_ONE: {
    en: '1. Get the company’s papers ready: its articles, the latest official notice of changes, and the identity papers of those who sign for it.',
    fa: '۱. مدارک شرکت را آماده کنید: اساسنامه، آخرین آگهی تغییرات در روزنامه رسمی و مدارک شناسایی صاحبان امضا.',
  },
  BUSINESS_DEPOSIT_STEP_TWO: {
    en: '2. Go to a branch of the bank with those who sign for the company, and open the deposit there.',
    fa: '۲. همراه صاحبان امضا به یکی از شعبه‌های بانک بروید و سپرده را افتتاح کنید.',
  },
  BUSINESS_DEPOSIT_STEP_THREE: {
    en: '3. Sign in at the bank here in the app, and connect the new deposit to your business.',
    fa: '۳. در همین برنامه وارد بانک شوید و سپرده جدید را به کسب‌وکار خود متصل کنید.',
  },
  BUSINESS_DEPOSIT_SUPPORT_DESCRIPTION: {
    en: 'If anything is unclear, our support is glad to help.',
    fa: 'اگر پرسشی دارید، پشتیبانی پلورا راهنمایی‌تان می‌کند.',
  },
  YOU_ALREADY_HAVE_AN_ACCOUNT_IN_ORSANA_TAVEL: {
    en: 'You already have an account at Orsana Tavel.',
    fa: 'شما از قبل در اورسانا تاول حساب دارید.',
  },
  INTERNET_BANK_USERNAME: { en: 'User name at the internet bank', fa: 'نام کاربری اینترنت‌بانک' },
  RESET_INTERNET_BANK_PASSWORD: { en: 'Reset password', fa: 'بازیابی رمز' },
  WE_CANNOT_OPEN_ACCOUNT_FOR_YOU_RIGHT_NOW: {
    en: 'We can’t open an account for you at the moment.',
    fa: 'در حال حاضر امکان افتتاح حساب برای شما وجود ندارد.',
  },
};
