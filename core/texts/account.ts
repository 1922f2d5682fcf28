/** Texts of signing in and of the user's own account. */
export const accountTexts = {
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
  ENTER_PELORA: { en: 'Sign in to Pelora', fa: 'ورود به پلورا' },
  SIGN_IN_WITH_GOOGLE: { en: 'Sign in with Google', fa: 'ورود با گوگل' },
  mobileNumber: { en: 'Mobile number', fa: 'شماره موبایل' },
  EMAIL: { en: 'Email', fa: 'ایمیل' },
  PASSWORD: { en: 'Password', fa: 'رمز عبور' },
  YOUR_EMAIL: { en: 'Your email', fa: 'ایمیل شما' },
  ENTER: { en: 'Continue', fa: 'ادامه' },
  REQUEST_OTP: { en: 'Send me a code', fa: 'دریافت کد' },
  ENTER_VALID_EMAIL: { en: 'Enter a valid email address.', fa: 'یک ایمیل معتبر وارد کنید.' },
  ENTER_VALID_MOBILE_NUMBER: {
    en: 'Enter the 10 digits of the number, starting with 9.',
    fa: 'شماره را بدون صفر اول و با ۱۰ رقم وارد کنید.',
  },
  BY_SINGING_UP_YOU_AGREE: { en: 'By continuing, you agree to the', fa: 'ورود به پلورا یعنی موافقت با' },
  RULES_N_TOS: { en: 'terms of use', fa: 'قوانین و شرایط استفاده' },
  privacyPolicy: { en: 'Privacy Policy', fa: 'حریم خصوصی' },
  termsOfService: { en: 'Terms of Service', fa: 'شرایط استفاده' },
  permissionDisclosure: { en: 'Permission Disclosure', fa: 'دسترسی‌های برنامه' },
  and: { en: 'and', fa: 'و' },

  // One-time codes
  CODE_DIGIT: { en: 'Code digit', fa: 'رقم کد' },
  ENTER_CODE_SENT_TO_EMAIL: {
    en: 'Enter the 6-digit code we sent to your email.',
    fa: 'کد ۶ رقمی را که به ایمیل شما فرستادیم وارد کنید.',
  },
  ENTER_CODE_SENT_TO_MOBILE: {
    en: 'Enter the 6-digit code we sent you by SMS.',
    fa: 'کد ۶ رقمی را که برایتان پیامک کردیم وارد کنید.',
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

  // Several accounts with one mobile number
  SELECT_ACCOUNT: { en: 'Choose your account', fa: 'حساب خود را انتخاب کنید' },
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
  ENTER_VALID_FIRST_NAME: { en: 'Use at least 3 letters.', fa: 'نام باید دست‌کم ۳ حرف باشد.' },
  ENTER_VALID_LAST_NAME: { en: 'Use at least 3 letters.', fa: 'نام خانوادگی باید دست‌کم ۳ حرف باشد.' },
  VERIFY_MOBILE_NUMBER: { en: 'Confirm mobile number', fa: 'تایید شماره موبایل' },
  VERIFY_MOBILE_NUMBER_DESCRIPTION: {
    en: 'We’ll send you a code by SMS. With a confirmed number your account stays safe and easy to reach.',
    fa: 'یک کد برایتان پیامک می‌کنیم. با شماره تاییدشده، حسابتان امن می‌ماند و راحت‌تر وارد می‌شوید.',
  },
  VERIFY: { en: 'Confirm', fa: 'تایید' },
  PLEASE_WAIT: { en: 'Code on its way', fa: 'کد در راه است' },
  MOBILE_VERIFIED_SUCCESSFULLY: { en: 'Your mobile number is confirmed.', fa: 'شماره موبایل شما تایید شد.' },
  ENTER_INFO_TO_CONTINUE_REGISTRATION: {
    en: 'Tell us your name to finish signing up.',
    fa: 'برای پایان ثبت‌نام، نام خود را بنویسید.',
  },
  REGISTER: { en: 'Sign up', fa: 'ثبت‌نام' },

  // The profile
  PROFILE_INFO: { en: 'Your account', fa: 'حساب کاربری' },
  PROFILE_PICTURE: { en: 'Profile picture', fa: 'عکس پروفایل' },
  MY_PROFILE: { en: 'Edit profile', fa: 'ویرایش پروفایل' },
  NOTIFICATIONS: { en: 'Notifications', fa: 'اعلان‌ها' },
  safetyNPrivacy: { en: 'Safety and privacy', fa: 'امنیت و حریم خصوصی' },
  logOut: { en: 'Sign out', fa: 'خروج از حساب' },
  LOG_OUT_OF_ACCOUNT: { en: 'Sign out', fa: 'خروج از حساب' },
  ARE_YOU_SURE_YOU_WANT_TO_LOG_OUT: {
    en: 'Do you want to sign out of Pelora on this device?',
    fa: 'می‌خواهید در این دستگاه از حساب خود خارج شوید؟',
  },
  SAVE_CHANGES: { en: 'Save changes', fa: 'ذخیره تغییرات' },
  PROFILE_UPDATED: { en: 'Your profile is up to date.', fa: 'پروفایل شما به‌روز شد.' },
  NOT_SET: { en: 'Not added yet', fa: 'ثبت نشده' },
  GENDER: { en: 'Gender', fa: 'جنسیت' },
  RATHER_NOT_SAY: { en: 'I’d rather not say', fa: 'ترجیح می‌دهم نگویم' },
  MALE: { en: 'Male', fa: 'مرد' },
  FEMALE: { en: 'Female', fa: 'زن' },
  UPLOAD_USER_AVATAR: { en: 'Choose a profile picture', fa: 'انتخاب عکس پروفایل' },

  // Changing the password, the mobile number and the e-mail
  CHANGE_MY_PASSWORD: { en: 'Change password', fa: 'تغییر رمز عبور' },
  PASSWORD_PATTERN_TEXT: {
    en: 'At least 8 characters, with a capital and a small letter, a digit and one of these signs: $ @ ! % * # . ? &',
    fa: 'دست‌کم ۸ نویسه، شامل حرف بزرگ و کوچک انگلیسی، عدد و یکی از این نشانه‌ها: \u2066$ @ ! % * # . ? &\u2069',
  },
  NEW_PASSWORD: { en: 'New password', fa: 'رمز عبور جدید' },
  CONFIRM_NEW_PASSWORD: { en: 'New password again', fa: 'تکرار رمز عبور جدید' },
  ENTER_STRONG_PASSWORD: {
    en: 'This password is too easy to guess. Follow the hint above.',
    fa: 'این رمز به‌اندازه کافی قوی نیست. راهنمای بالا را ببینید.',
  },
  CONFIRM_PASSWORD_NOT_MATCHING: { en: 'The two passwords differ.', fa: 'دو رمز عبور یکسان نیستند.' },
  changePasswordSuccess: { en: 'Your password has changed.', fa: 'رمز عبور شما تغییر کرد.' },
  EMAIL_REQUIRED: { en: 'Add your email first', fa: 'ابتدا ایمیل خود را ثبت کنید' },
  EMAIL_REQUIRED_FOR_PASSWORD: {
    en: 'You sign in with your email and the password, so we need your email address first.',
    fa: 'ورود با رمز عبور به ایمیل نیاز دارد. ابتدا ایمیل خود را ثبت کنید.',
  },
  VERIFY_EMAIL: { en: 'Add email', fa: 'ثبت ایمیل' },
  WEB_PROFILE_CHANGE_EMAIL_DIALOG_TITLE: { en: 'Change email', fa: 'تغییر ایمیل' },
  WEB_PROFILE_EMAIL_VERIFY_HINT: {
    en: 'Enter the 6-digit code we sent to this address.',
    fa: 'کد ۶ رقمی را که به این نشانی فرستادیم وارد کنید.',
  },
  OTP_SENT_SUCCESSFULLY: { en: 'The code has been sent.', fa: 'کد فرستاده شد.' },

  // Loyalty points
  PELORA_POINT: { en: 'Pelora points', fa: 'امتیاز پلورا' },
  PELORA_POINT_HISTORY: { en: 'Points history', fa: 'تاریخچه امتیازها' },
  NO_PELORA_POINT_HISTORY: { en: 'No points yet', fa: 'هنوز امتیازی ندارید' },
  BY_USER: { en: 'By you', fa: 'با فعالیت شما' },
  PELORA_TEAM: { en: 'Pelora team', fa: 'تیم پلورا' },

  // Deleting the account
  WEB_DANGER_ZONE_TITLE: { en: 'Delete account', fa: 'حذف حساب کاربری' },
  WEB_DANGER_ZONE_INTRO: {
    en: 'What you do on this page can’t be undone.',
    fa: 'کاری که در این صفحه انجام می‌دهید قابل بازگشت نیست.',
  },
  WEB_ACCOUNT_DELETE_SECTION_TITLE: { en: 'Delete your account for good', fa: 'حذف همیشگی حساب' },
  WEB_ACCOUNT_DELETE_SECTION_BODY: {
    en: 'Your account, your points and the businesses that only you belong to will be gone.',
    fa: 'حساب شما، امتیازها و کسب‌وکارهایی که فقط خودتان عضو آن‌ها هستید پاک می‌شوند.',
  },
  WEB_ACCOUNT_DELETE_OPEN_DIALOG: { en: 'Delete my account', fa: 'حسابم را حذف کن' },
  WEB_ACCOUNT_DELETE_DIALOG_TITLE: { en: 'Delete your account?', fa: 'حساب شما حذف شود؟' },
  WEB_ACCOUNT_DELETE_DIALOG_BODY: {
    en: 'Nobody can bring it back, not even our support team.',
    fa: 'هیچ‌کس، حتی پشتیبانی پلورا، نمی‌تواند آن را برگرداند.',
  },
  WEB_ACCOUNT_DELETE_TYPE_DELETE: {
    en: 'To confirm, type DELETE in capital letters.',
    fa: 'برای تایید، کلمه DELETE را با حروف بزرگ بنویسید.',
  },
  WEB_ACCOUNT_DELETE_CONFIRM_BUTTON: { en: 'Delete', fa: 'حذف حساب' },
  WEB_ACCOUNT_DELETE_CONFIRM_MISMATCH: {
    en: 'Type DELETE in capital letters to go on.',
    fa: 'برای ادامه، DELETE را با حروف بزرگ بنویسید.',
  },
  WEB_ACCOUNT_DELETE_SUCCESS: { en: 'Your account has been deleted.', fa: 'حساب شما حذف شد.' },
  WEB_ACCOUNT_DELETE_FAILED: {
    en: 'Your account couldn’t be deleted. Please try again.',
    fa: 'حساب شما حذف نشد. دوباره تلاش کنید.',
  },
  WEB_ACCOUNT_DELETE_SOLE_MANAGER: {
    en: 'You are the only manager of a business. Make someone else a manager first.',
    fa: 'شما تنها مدیر یک کسب‌وکار هستید. ابتدا فرد دیگری را مدیر کنید.',
  },
  WEB_ACCOUNT_DELETE_NO_OTHER_MANAGER: {
    en: 'A business that you created has no other manager. Make someone else a manager, or delete the business first.',
    fa: 'کسب‌وکاری که ساخته‌اید مدیر دیگری ندارد. ابتدا فرد دیگری را مدیر کنید یا آن کسب‌وکار را حذف کنید.',
  },
  WEB_ACCOUNT_DELETE_PELORA_COMPANY: {
    en: 'This account belongs to the Pelora team and can’t be deleted here.',
    fa: 'این حساب متعلق به تیم پلورا است و از اینجا حذف نمی‌شود.',
  },

  // Inviting others
  PELORA_INVITE_TITLE: { en: 'Invite friends', fa: 'دعوت از دوستان' },
  REFERRAL_SUBHEADING_1: { en: 'Good things are better shared', fa: 'پلورا را به دوستانتان هدیه دهید' },
  REFERRAL_SUBHEADING_2: { en: 'You both get a gift', fa: 'هر دو هدیه بگیرید' },
  REFERRAL_DESCRIPTION: {
    en: 'Send your code to friends who run a business. When they start with Pelora, you both earn points.',
    fa: 'کد خود را برای دوستانی که کسب‌وکار دارند بفرستید. وقتی کار با پلورا را شروع کنند، هر دو امتیاز می‌گیرید.',
  },
  REFERRAL_CODE: { en: 'Invitation code', fa: 'کد دعوت' },
  codeCopied: { en: 'Code copied', fa: 'کد کپی شد' },
  GIFT_HOW_TO: { en: 'How it works', fa: 'چطور هدیه بگیرید؟' },
  GIFT_HOW_TO_1: { en: 'Share your invitation code.', fa: 'کد دعوت خود را بفرستید.' },
  GIFT_HOW_TO_2: { en: 'Your friend signs up with that code.', fa: 'دوستتان با همان کد ثبت‌نام می‌کند.' },
  GIFT_HOW_TO_3_NEW: {
    en: 'After your friend’s first invoice, both of you get points.',
    fa: 'پس از اولین فاکتور دوستتان، هر دو امتیاز می‌گیرید.',
  },
  ADDITONAL_DESCRIPTION: { en: 'Good to know', fa: 'خوب است بدانید' },
  GIFT_CONDITIONS_1: {
    en: 'Each new user can use one invitation code.',
    fa: 'هر کاربر جدید می‌تواند از یک کد دعوت استفاده کند.',
  },
  GIFT_CONDITIONS_2: {
    en: 'The code counts only while signing up.',
    fa: 'کد فقط هنگام ثبت‌نام پذیرفته می‌شود.',
  },
  GIFT_CONDITIONS_3: { en: 'You can’t use your own code.', fa: 'نمی‌توانید از کد خودتان استفاده کنید.' },
  GIFT_CONDITIONS_4: {
    en: 'Your friend’s mobile number has to be confirmed.',
    fa: 'شماره موبایل دوستتان باید تایید شده باشد.',
  },
  GIFT_CONDITIONS_5: {
    en: 'You can invite as many friends as you like.',
    fa: 'تعداد دوستانی که دعوت می‌کنید محدودیتی ندارد.',
  },
  GIFT_CONDITIONS_6_NEW: {
    en: 'The points appear in your points history.',
    fa: 'امتیازها را در تاریخچه امتیازها می‌بینید.',
  },
  GIFT_CONDITIONS_7: {
    en: 'Points can’t be exchanged for money.',
    fa: 'امتیازها قابل تبدیل به پول نیستند.',
  },
  PELORA_REFERRAL_SHARE_TEXT_P1: { en: 'Hello!', fa: 'سلام!' },
  PELORA_REFERRAL_SHARE_TEXT_P2: {
    en: 'I run my business with Pelora: invoices, books and banking in one app.',
    fa: 'من کسب‌وکارم را با پلورا اداره می‌کنم: فاکتور، حسابداری و بانک در یک برنامه.',
  },
  PELORA_REFERRAL_SHARE_TEXT_P3: { en: 'Try it, it’s easy to start.', fa: 'تو هم امتحانش کن، شروعش آسان است.' },
  PELORA_REFERRAL_SHARE_TEXT_P4: {
    en: 'With my code we both get a gift.',
    fa: 'با کد من، هر دو هدیه می‌گیریم.',
  },
  PELORA_REFERRAL_LANDING_INSTRUCTION: { en: 'Start here:', fa: 'از اینجا شروع کن:' },
  PELORA_REFERRAL_LANDING_URL: { en: 'https://pelora.example/invite', fa: 'https://pelora.example/invite' },
  noReferrals: { en: 'Nobody has used your code yet.', fa: 'هنوز کسی با کد شما ثبت‌نام نکرده است.' },
};
