/** Texts of signing in and of the user's own account. */
export const accountTexts = {
  // Completing the profile and proving the mobile number
  ENTER_INFO_TO_CONTINUE_REGISTRATION: {
    en: 'Tell us your name to finish signing up.',
    fa: 'برای پایان ثبت‌نام، نام خود را بنویسید.',
  },
  REGISTER: { en: 'Sign up', fa: 'ثبت‌نام' },

  // The profile
  PROFILE_PICTURE: { en: 'Profile picture', fa: 'عکس پروفایل' },
  MY_PROFILE: { en: 'Edit profile', fa: 'ویرایش پروفایل' },
  NOTIFICATIONS: { en: 'Notifications', fa: 'اعلان‌ها' },
  safetyNPrivacy: { en: 'Privacy and security', fa: 'امنیت و حریم خصوصی' },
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
    en: 'At least 8 characters, with an upper-case and a lower-case letter, a digit and one of these symbols: $ @ ! % * # . ? &',
    fa: 'دست‌کم 8 نویسه، شامل حرف بزرگ و کوچک انگلیسی، عدد و یکی از این نشانه‌ها: \u2066$ @ ! % * # . ? &\u2069',
  },
  NEW_PASSWORD: { en: 'New password', fa: 'رمز عبور جدید' },
  CONFIRM_NEW_PASSWORD: { en: 'Repeat new password', fa: 'تکرار رمز عبور جدید' },
  ENTER_STRONG_PASSWORD: {
    en: 'This password is too easy to guess. Follow the hint above.',
    fa: 'این رمز به‌اندازه کافی قوی نیست. راهنمای بالا را ببینید.',
  },
  CONFIRM_PASSWORD_NOT_MATCHING: { en: 'The passwords don’t match.', fa: 'دو رمز عبور یکسان نیستند.' },
  changePasswordSuccess: { en: 'Your password has been changed.', fa: 'رمز عبور شما تغییر کرد.' },
  EMAIL_REQUIRED: { en: 'Add your email first', fa: 'ابتدا ایمیل خود را ثبت کنید' },
  EMAIL_REQUIRED_FOR_PASSWORD: {
    en: 'You sign in with your email and the password, so we need your email address first.',
    fa: 'ورود با رمز عبور به ایمیل نیاز دارد. ابتدا ایمیل خود را ثبت کنید.',
  },
  VERIFY_EMAIL: { en: 'Add email', fa: 'ثبت ایمیل' },
  WEB_PROFILE_CHANGE_EMAIL_DIALOG_TITLE: { en: 'Change email', fa: 'تغییر ایمیل' },
  WEB_PROFILE_EMAIL_VERIFY_HINT: {
    en: 'Enter the 6-digit code we sent to this address.',
    fa: 'کد 6 رقمی را که به این نشانی فرستادیم وارد کنید.',
  },
  OTP_SENT_SUCCESSFULLY: { en: 'The code has been sent.', fa: 'کد فرستاده شد.' },

  // Loyalty points
  PELORA_POINT: { en: 'Pelora points', fa: 'امتیاز پلورا' },
  PELORA_POINT_HISTORY: { en: 'Points history', fa: 'تاریخچه امتیازها' },
  NO_PELORA_POINT_HISTORY: { en: 'No points yet.', fa: 'هنوز امتیازی ندارید.' },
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
    en: 'Your account, your points and any businesses that only you belong to will be deleted.',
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
  GIFT_HOW_TO_2: {
    en: 'Your friend enters that code when opening a bank account in the app.',
    fa: 'دوستتان هنگام افتتاح حساب بانکی در برنامه، همان کد را وارد می‌کند.',
  },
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
    en: 'The app asks for the code before the bank account is opened.',
    fa: 'برنامه کد را پیش از افتتاح حساب بانکی می‌پرسد.',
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
  noReferrals: { en: 'Nobody has used your code yet.', fa: 'هنوز کسی از کد شما استفاده نکرده است.' },
};
