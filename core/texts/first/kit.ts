/** Texts of the kit's pieces that a first screen is made of. */
export const firstKitTexts = {
  LOADING: { en: 'Loading', fa: 'در حال بارگذاری' },
  WAITING_FOR_NETWORK: { en: 'Waiting for the internet…', fa: 'در انتظار اتصال به اینترنت…' },
  // Containers and modals
  BACK: { en: 'Back', fa: 'بازگشت' },
  CLOSE: { en: 'Close', fa: 'بستن' },
  moreActions: { en: 'More', fa: 'بیشتر' },
  dialogWindow: { en: 'Window', fa: 'پنجره' },
  refresh: { en: 'Refresh', fa: 'به‌روزرسانی' },
  menu: { en: 'Menu', fa: 'منو' },
  notAuthorized: {
    en: 'Your role in this business can’t open this page.',
    fa: 'نقش شما در این کسب‌وکار به این صفحه دسترسی ندارد.',
  },
  createFirstBusiness: { en: 'Create a business', fa: 'ساخت کسب‌وکار' },
  // Fields
  showTyped: { en: 'Show text', fa: 'نمایش متن' },
  hideTyped: { en: 'Hide text', fa: 'پنهان کردن متن' },
  clearText: { en: 'Clear', fa: 'پاک کردن' },
  SEARCH: { en: 'Search', fa: 'جست‌وجو' },
  nothingFound: { en: 'Nothing found.', fa: 'چیزی پیدا نشد.' },
  // Lists
  QUICK_FILTERS_NOT_LOADED: { en: 'The quick filters couldn’t be loaded.', fa: 'فیلترهای سریع دریافت نشد.' },
  MORE_NOT_LOADED: { en: 'More rows couldn’t be loaded.', fa: 'ادامه فهرست دریافت نشد.' },
  LIST_NOT_RENEWED: {
    en: 'This list couldn’t be refreshed and may be out of date.',
    fa: 'این فهرست به‌روز نشد و ممکن است قدیمی باشد.',
  },
  // Dates
  cancel: { en: 'Cancel', fa: 'انصراف' },
  select: { en: 'Select', fa: 'انتخاب' },
  // Pictures, attachments and videos
  FILE: { en: 'File', fa: 'فایل' },
  playVideo: { en: 'Play', fa: 'پخش' },
};
