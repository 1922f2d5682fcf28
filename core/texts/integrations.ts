/** Texts of the access that a business gives to other programs. */
export const integrationsTexts = {
  NO_INTEGRATION_TOKEN: { en: 'No app is connected yet.', fa: 'هنوز برنامه‌ای متصل نیست.' },
  INEGRATION_TOKEN_DESCRIPRION: {
    en: 'With an access token, another app can work with the data of this business.',
    fa: 'با توکن دسترسی، برنامه‌های دیگر می‌توانند با اطلاعات این کسب‌وکار کار کنند.',
  },
  // Stands above a new one as well as above one that is being changed.
  CREATE_ACCESS_TOKEN: { en: 'Access token', fa: 'توکن دسترسی' },
  ACCESS_TOKEN_TITLE: { en: 'Title', fa: 'عنوان' },
  TOKEN_EXPIRE_DATE: { en: 'Valid until', fa: 'اعتبار تا' },
  NO_EXPIRATION_ONE_YEAR_DEFAULT: {
    en: 'Without a date, it is valid for one year.',
    fa: 'بدون تاریخ، یک سال اعتبار دارد.',
  },
  ACCESS_TOKEN_SCOPE: { en: 'Permissions', fa: 'دسترسی‌ها' },
  CHOOSE_ACCESS_TOKEN_SCOPE: { en: 'What may the app do?', fa: 'برنامه چه کارهایی می‌تواند بکند؟' },
  COPY_AND_SAVE_ACCESS_TOKEN: {
    en: 'Copy this token now and keep it in a safe place. You won’t see it again.',
    fa: 'این توکن را همین حالا کپی کنید و جای امنی نگه دارید. دیگر نمایش داده نمی‌شود.',
  },
  TOKEN_COPIED: { en: 'The token has been copied.', fa: 'توکن کپی شد.' },
  ACCESS_MAY_HAVE_BEEN_CREATED: {
    en: 'There was no answer, but the access may have been created. If it’s in the list, delete it and create a new one.',
    fa: 'پاسخی نرسید، اما شاید دسترسی ساخته شده باشد. اگر در فهرست هست، آن را حذف کنید و دوباره بسازید.',
  },
  deleteTokenAlert: {
    en: 'The app that uses this token will lose its access.',
    fa: 'دسترسی برنامه‌ای که از این توکن استفاده می‌کند قطع می‌شود.',
  },

  // The permissions, by the names that the server gives them
  READ_INVOICES: { en: 'See invoices', fa: 'دیدن فاکتورها' },
  READ_INVOICES_ACCESS_DESCRIPTION: {
    en: 'Invoices with their items, amounts and payments',
    fa: 'فاکتورها با اقلام، مبلغ‌ها و پرداخت‌ها',
  },
  WRITE_INVOICES: { en: 'Create and change invoices', fa: 'ثبت و ویرایش فاکتورها' },
  WRITE_INVOICES_ACCESS_DESCRIPTION: {
    en: 'For online shops and tills that issue invoices themselves',
    fa: 'برای فروشگاه‌های اینترنتی و صندوق‌هایی که خودشان فاکتور صادر می‌کنند',
  },
  READ_CUSTOMERS: { en: 'See people', fa: 'دیدن اشخاص' },
  READ_CUSTOMERS_ACCESS_DESCRIPTION: {
    en: 'Customers and suppliers with their phone numbers and addresses',
    fa: 'طرف‌حساب‌ها با شماره تلفن و نشانی',
  },
  WRITE_CUSTOMERS: { en: 'Add and change people', fa: 'افزودن و ویرایش اشخاص' },
  WRITE_CUSTOMERS_ACCESS_DESCRIPTION: {
    en: 'Customers and suppliers, without deleting any',
    fa: 'طرف‌حساب‌ها، بدون امکان حذف',
  },
  READ_ITEMS: { en: 'See items', fa: 'دیدن کالا و خدمات' },
  READ_ITEMS_ACCESS_DESCRIPTION: {
    en: 'Names, prices and what is in stock',
    fa: 'نام، قیمت و موجودی',
  },
  WRITE_ITEMS: { en: 'Add and change items', fa: 'افزودن و ویرایش کالا و خدمات' },
  WRITE_ITEMS_ACCESS_DESCRIPTION: { en: 'Names, prices and pictures', fa: 'نام، قیمت و تصویر' },
  READ_REPORTS: { en: 'See reports', fa: 'دیدن گزارش‌ها' },
  READ_REPORTS_ACCESS_DESCRIPTION: {
    en: 'Sales, income and expenses',
    fa: 'فروش، درآمد و هزینه',
  },
  READ_DELIVERY_NOTES: { en: 'See delivery notes', fa: 'دیدن حواله‌ها' },
  READ_DELIVERY_NOTES_ACCESS_DESCRIPTION: { en: 'What was delivered, and when', fa: 'چه چیزی و چه زمانی تحویل شده' },
};
