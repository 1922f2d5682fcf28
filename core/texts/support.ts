/** Texts of the guides, the support chat, the inbox and rating the app. */
export const supportTexts = {
  // Guides, and their categories
  FAQ: { en: 'Guides', fa: 'راهنما' },
  ACCOUNTING: { en: 'Accounting', fa: 'حسابداری' },
  BANKING: { en: 'Bank', fa: 'بانک' },
  business: { en: 'Business', fa: 'کسب‌وکار' },
  BUSINESS_PARTNERS: { en: 'People', fa: 'اشخاص' },

  GUIDE_FIRST_STEPS: { en: 'Set up your business', fa: 'راه‌اندازی کسب‌وکار' },
  GUIDE_INVITE_COLLEAGUES: { en: 'Work together with colleagues', fa: 'کار گروهی با همکاران' },
  GUIDE_ADD_CUSTOMERS: { en: 'Add customers and suppliers', fa: 'افزودن طرف‌حساب‌ها' },
  GUIDE_CUSTOMER_BALANCE: { en: 'See who owes you money', fa: 'دیدن مانده حساب اشخاص' },
  GUIDE_ADD_ITEMS: { en: 'Add products and services', fa: 'افزودن کالا و خدمات' },
  GUIDE_ITEM_GROUPS: { en: 'Sort items into categories', fa: 'دسته‌بندی کالا و خدمات' },
  GUIDE_FIRST_INVOICE: { en: 'Write and send an invoice', fa: 'صدور و ارسال فاکتور' },
  GUIDE_RECORD_PAYMENT: { en: 'Record the payment of an invoice', fa: 'ثبت دریافت وجه فاکتور' },
  GUIDE_OPENING_BALANCE: { en: 'Enter the opening balance', fa: 'ثبت تراز افتتاحیه' },
  GUIDE_CLOSE_YEAR: { en: 'Close the financial year', fa: 'بستن سال مالی' },
  GUIDE_CONNECT_BANK: { en: 'Connect your bank account', fa: 'اتصال حساب بانکی' },
  GUIDE_TRANSFER_MONEY: { en: 'Transfer money', fa: 'انتقال وجه' },

  // The chat with support
  INVITE_SUPPORT: { en: 'Invite support', fa: 'دعوت از پشتیبانی' },
  INVITE_SUPPORT_DESCRIPTION: {
    en: 'The support team joins this business and can see and change its data to help you. You can remove it again under “Team”.',
    fa: 'تیم پشتیبانی عضو این کسب‌وکار می‌شود و برای کمک به شما می‌تواند اطلاعات آن را ببیند و تغییر دهد. هر وقت بخواهید، از «مدیریت تیم» حذفش کنید.',
  },
  INVITE: { en: 'Invite', fa: 'دعوت' },
  SUPPORT_INVITED_SUCCESFULLY: {
    en: 'The support team has joined this business.',
    fa: 'تیم پشتیبانی عضو این کسب‌وکار شد.',
  },
  MICROPHONE_PERMISSION: { en: 'Microphone Permission', fa: 'دسترسی به میکروفون' },
  MICROPHONE_PERMISSION_DESCRIPTION: {
    en: 'This app needs access to your microphone to send voice messages.',
    fa: 'برای فرستادن پیام صوتی، برنامه به دسترسی میکروفون نیاز دارد.',
  },
  ASK_ME_LATER: { en: 'Ask Me Later', fa: 'بعداً بپرس' },

  // The inbox
  INBOX: { en: 'Notifications', fa: 'اعلان‌ها' },
  NO_NEW_MESSAGES: { en: 'No notifications yet.', fa: 'هنوز اعلانی ندارید.' },
  MARK_ALL_AS_READ_ALERT_TITLE: { en: 'Mark all as read', fa: 'علامت‌گذاری همه به‌عنوان خوانده‌شده' },
  MARK_ALL_AS_READ_ALERT_MESSAGE: {
    en: 'Mark all notifications as read?',
    fa: 'همه اعلان‌ها به‌عنوان خوانده‌شده علامت بخورند؟',
  },

  // Rating the app
  rateUsTitle: { en: 'How do you like Pelora?', fa: 'پلورا برای شما چطور است؟' },
  maybeLater: { en: 'Maybe later', fa: 'شاید بعداً' },
  rateUsCommentTitle: { en: 'What could be better?', fa: 'چه چیزی بهتر شود؟' },
  rateUsCommentSubTitle: {
    en: 'Tell us what’s missing, or what makes your work harder.',
    fa: 'بنویسید چه چیزی کم دارد یا کجا کارتان را سخت می‌کند.',
  },
  leaveFeedback: { en: 'Your comment', fa: 'نظر شما' },
  submit: { en: 'Send', fa: 'ارسال' },
  rateUsCreateSuccess: { en: 'Thank you for your feedback.', fa: 'ممنون که نظرتان را گفتید.' },
  // The answers, by the names that the server gives them
  RATE_GOOD: { en: 'Good', fa: 'خوب' },
  RATE_FAIR: { en: 'So-so', fa: 'معمولی' },
  RATE_POOR: { en: 'Poor', fa: 'ضعیف' },
};
