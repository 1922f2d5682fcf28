/** What a user may be in a business, and what that allows. */
export const rolesTexts = {
  MANAGERDescription: {
    en: 'Sees and changes everything, the team and the settings included.',
    fa: 'به همه بخش‌ها، از جمله تیم و تنظیمات، دسترسی کامل دارد.',
  },
  ACCOUNTANTDescription: {
    en: 'Keeps the books, invoices, expenses and reports.',
    fa: 'حساب‌ها، فاکتورها، هزینه‌ها و گزارش‌ها را مدیریت می‌کند.',
  },
  SELLERDescription: {
    en: 'Issues invoices and estimates, and adds customers.',
    fa: 'فاکتور و پیش‌فاکتور صادر می‌کند و مشتری اضافه می‌کند.',
  },
  VIEWERDescription: { en: 'Sees the records and changes nothing.', fa: 'اطلاعات را می‌بیند ولی چیزی را تغییر نمی‌دهد.' },
  // What each role can do, to follow "Manager can" and the like
  MANAGERPermission0: {
    en: 'change the business’s information and settings',
    fa: 'اطلاعات و تنظیمات کسب‌وکار را تغییر دهد',
  },
  MANAGERPermission1: { en: 'invite colleagues and give them roles', fa: 'همکار دعوت کند و به او نقش بدهد' },
  MANAGERPermission2: {
    en: 'issue, change and delete invoices and estimates',
    fa: 'فاکتور و پیش‌فاکتور صادر، ویرایش و حذف کند',
  },
  MANAGERPermission3: { en: 'manage customers and items', fa: 'مشتریان و کالاها را مدیریت کند' },
  MANAGERPermission4: { en: 'record expenses and income', fa: 'هزینه و درآمد ثبت کند' },
  MANAGERPermission5: { en: 'keep the books and see reports', fa: 'حسابداری کند و گزارش‌ها را ببیند' },
  MANAGERPermission6: { en: 'use the payment gateway', fa: 'از درگاه پرداخت استفاده کند' },
  ACCOUNTANTPermission0: { en: 'change the business’s settings', fa: 'تنظیمات کسب‌وکار را تغییر دهد' },
  ACCOUNTANTPermission1: {
    en: 'issue, change and delete invoices and estimates',
    fa: 'فاکتور و پیش‌فاکتور صادر، ویرایش و حذف کند',
  },
  ACCOUNTANTPermission2: { en: 'manage customers and items', fa: 'مشتریان و کالاها را مدیریت کند' },
  ACCOUNTANTPermission3: { en: 'record expenses and income', fa: 'هزینه و درآمد ثبت کند' },
  ACCOUNTANTPermission4: { en: 'keep the books and see reports', fa: 'حسابداری کند و گزارش‌ها را ببیند' },
  ACCOUNTANTPermission5: { en: 'use the payment gateway', fa: 'از درگاه پرداخت استفاده کند' },
  SELLERPermission0: { en: 'issue and change invoices and estimates', fa: 'فاکتور و پیش‌فاکتور صادر و ویرایش کند' },
  SELLERPermission1: { en: 'add and change customers', fa: 'مشتری اضافه کند و اطلاعاتش را تغییر دهد' },
  SELLERPermission2: {
    en: 'see items, and enter payments and deliveries',
    fa: 'کالاها را ببیند و پرداخت و تحویل ثبت کند',
  },
  VIEWERPermission0: { en: 'see invoices and estimates', fa: 'فاکتورها و پیش‌فاکتورها را ببیند' },
  VIEWERPermission1: { en: 'see customers and items', fa: 'مشتریان و کالاها را ببیند' },
};
