/** What a user may be in a business, and what that allows. */
export const rolesTexts = {
  MANAGER: { en: 'Manager', fa: 'مدیر' },
  MANAGERDescription: {
    en: 'Sees and changes everything, the team and the settings included.',
    fa: 'به همه بخش‌ها، از جمله تیم و تنظیمات، دسترسی کامل دارد.',
  },
  ACCOUNTANT: { en: 'Accountant', fa: 'حسابدار' },
  ACCOUNTANTDescription: {
    en: 'Keeps the books, invoices, expenses and reports.',
    fa: 'دفترها، فاکتورها، هزینه‌ها و گزارش‌ها را نگه می‌دارد.',
  },
  SELLER: { en: 'Seller', fa: 'فروشنده' },
  SELLERDescription: {
    en: 'Issues invoices and estimates, and adds customers.',
    fa: 'فاکتور و پیش‌فاکتور صادر می‌کند و مشتری اضافه می‌کند.',
  },
  VIEWER: { en: 'Viewer', fa: 'بیننده' },
  VIEWERDescription: { en: 'Sees the records and changes nothing.', fa: 'اطلاعات را می‌بیند ولی چیزی را تغییر نمی‌دهد.' },
};
