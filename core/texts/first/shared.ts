/** Texts that many areas use, the first screens among them. */
export const firstSharedTexts = {
  problem: { en: 'Something went wrong. Please try again.', fa: 'مشکلی پیش آمد. دوباره تلاش کنید.' },
  MAY_HAVE_BEEN_SAVED: {
    en: 'There was no answer, but it may have worked. Please check before you try again.',
    fa: 'پاسخی نرسید، اما شاید این کار انجام شده باشد. پیش از تلاش دوباره، بررسی کنید.',
  },
  nothingToShow: { en: 'There is nothing here yet.', fa: 'هنوز چیزی اینجا نیست.' },
  addBusinessFirst: {
    en: 'Create your first business to get started.',
    fa: 'برای شروع، اولین کسب‌وکار خود را بسازید.',
  },
  GOT_IT: { en: 'Got it', fa: 'متوجه شدم' },
  DEPOSIT_STATEMENT: { en: 'Statement', fa: 'صورت‌حساب سپرده' },
  APPLY: { en: 'Confirm', fa: 'تایید' },
  edit: { en: 'Edit', fa: 'ویرایش' },
  delete: { en: 'Delete', fa: 'حذف' },
  search: { en: 'Search', fa: 'جست‌وجو' },
  filter: { en: 'Filter', fa: 'فیلتر' },
  mobile: { en: 'Mobile', fa: 'موبایل' },
  SHARE: { en: 'Share', fa: 'اشتراک‌گذاری' },
  PEOPLE: { en: 'People', fa: 'اشخاص' },
  ITEMS: { en: 'Items', fa: 'کالا و خدمات' },
  INVOICES: { en: 'Invoices', fa: 'فاکتورها' },
  ESTIMATES: { en: 'Estimates', fa: 'پیش‌فاکتورها' },
  CHECKS: { en: 'Cheques', fa: 'چک‌ها' },
  TASKS: { en: 'Tasks', fa: 'کارها' },
  APPOINTMENTS: { en: 'Appointments', fa: 'نوبت‌ها' },
};
