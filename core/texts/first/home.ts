/** Texts of the home screen, its sheets and its quick actions. */
export const firstHomeTexts = {
  // Banners and prompts
  BUSINESS_INVITES_PENDING: { en: 'waiting for your answer', fa: 'دعوت‌نامه در انتظار پاسخ شما' },
  CHECK_YOUR_INVITES: { en: 'Check your business invitations', fa: 'دعوت‌نامه‌های همکاری را ببینید' },
  TODAY_OUTSIDE_FINANCIAL_YEAR: {
    en: 'Today isn’t in the selected financial year.',
    fa: 'امروز در سال مالی انتخاب‌شده نیست.',
  },
  CHOOSE_FINANCIAL_YEAR: { en: 'Check the financial year', fa: 'سال مالی را بررسی کنید' },
  ANOTHER_TIME: { en: 'Another time', fa: 'یک وقت دیگر' },
  NO_ACCESS: { en: 'You don’t have access', fa: 'دسترسی ندارید' },
  BANK_ACCOUNT_OPENING_CAMPAIGN: { en: 'Open a bank account', fa: 'جشنواره افتتاح حساب' },
  // Empty here: the server's table names the code for as long as a campaign runs.
  CAMPAIGN_CODE_VALUE: { en: '', fa: '' },
  CAMPAIGN_CODE_DESCRIPTION: { en: '', fa: '' },

  // Slides
  PROMOTION_CODE: { en: 'Promo code', fa: 'کد تخفیف' },
  PROMOTION_COPIED: { en: 'Code copied', fa: 'کد کپی شد' },
  OPEN_SLIDE: { en: 'Open slide', fa: 'باز کردن اسلاید' },

  // Quick actions
  INCOME: { en: 'Other income', fa: 'سایر درآمدها' },
  EXPENSE: { en: 'Expenses', fa: 'هزینه' },
  catalogue: { en: 'Catalogue', fa: 'کاتالوگ' },
  REPORTS: { en: 'Reports', fa: 'گزارش‌ها' },
  CHECK_MANAGEMENT: { en: 'Cheques', fa: 'مدیریت چک' },
  TASK_MANAGEMENT: { en: 'Tasks', fa: 'مدیریت کارها' },
  TAX_PAYER_SYSTEM: { en: 'Tax system', fa: 'سامانه مودیان' },
  inventory: { en: 'Inventory', fa: 'انبار' },
  POS: { en: 'Card reader', fa: 'کارت‌خوان' },
  CUSTOMERS_REPORT: { en: 'Customer report', fa: 'گزارش مشتریان' },
  INVOICE_REPORT: { en: 'Invoice report', fa: 'گزارش فاکتورها' },
  SALES_REPORT: { en: 'Sales report', fa: 'گزارش فروش' },
  PROFIT_LOSS_REPORT: { en: 'Profit and loss', fa: 'سود و زیان' },
  DEBITORS: { en: 'Who owes you', fa: 'بدهکاران' },

  // First steps of a business
  FEW_LAST_STEPS: { en: 'A few steps to get going', fa: 'چند قدم تا شروع کار' },
  STEP_TAKEN: { en: 'done', fa: 'انجام شده' },
  CREATE_BUSINESS: { en: 'Create your business', fa: 'ساخت کسب‌وکار' },
  CREATE_FIRST_ITEM: { en: 'Add your first item', fa: 'افزودن اولین کالا یا خدمت' },
  CREATE_FIRST_CONTACT: { en: 'Add your first customer', fa: 'افزودن اولین مشتری' },
  CREATE_PAYMENT_OPTIONS: { en: 'Choose payment methods', fa: 'انتخاب روش‌های پرداخت' },
  CREATE_FIRST_INVOICE: { en: 'Issue your first invoice', fa: 'صدور اولین فاکتور' },
  CONNECT_NEO_BANK_ACCOUNT: { en: 'Connect your bank account', fa: 'اتصال حساب بانکی' },
  CONNECT_PELORA_PAY: { en: 'Connect the payment gateway', fa: 'اتصال درگاه پرداخت' },

  // Dues
  TODAY_DUES: { en: 'Due today', fa: 'سررسیدهای امروز' },
  VIEW_CALENDAR: { en: 'Open calendar', fa: 'مشاهده تقویم' },
  NO_DUE_TODAY: { en: 'Nothing is due today', fa: 'امروز سررسیدی ندارید' },
};
