/** What stands on more than one page about people, and the codes in their records. */
export const customersTexts = {
  // `customerCategory`
  EMPLOYEE: { en: 'Employee', fa: 'کارمند' },
  PARTNER: { en: 'Partner', fa: 'شریک' },
  INVESTOR: { en: 'Investor', fa: 'سرمایه‌گذار' },
  // `salutation`
  MR: { en: 'Mr', fa: 'آقای' },
  MS: { en: 'Ms', fa: 'خانم' },
  DR: { en: 'Dr', fa: 'دکتر' },
  // Custom fields
  TEXT: { en: 'Text', fa: 'متن' },
  NUMBER: { en: 'Number', fa: 'عدد' },
  DATE: { en: 'Date', fa: 'تاریخ' },
  BOOLEAN: { en: 'Yes or no', fa: 'بله یا خیر' },
  LINK: { en: 'Link', fa: 'لینک' },
  // `method` of a payment
  CASH: { en: 'Cash', fa: 'نقد' },
  BANK_TRANSFER: { en: 'Bank transfer', fa: 'واریز بانکی' },
  CHECK: { en: 'Cheque', fa: 'چک' },
  // The list of people
  PERSON_CREATED_FROM: { en: 'Created from', fa: 'تاریخ ایجاد از' },
  PERSON_CREATED_UNTIL: { en: 'Created until', fa: 'تاریخ ایجاد تا' },
  CREATE_NEW_PEOPLE: { en: 'Add a person', fa: 'افزودن شخص' },
  CHOOSE_PEOPLE_TYPE: { en: 'Who is it?', fa: 'شخص جدید حقیقی است یا حقوقی؟' },
  CLIENT_INDIVIDUAL_DESCRIPTION: {
    en: 'A customer, a supplier or a member of your own team.',
    fa: 'مشتری، فروشنده یا یکی از همکاران خودتان.',
  },
  CLIENT_BUSINESS_DESCRIPTION: {
    en: 'A company that buys from you or sells to you.',
    fa: 'شرکت یا سازمانی که از شما می‌خرد یا به شما می‌فروشد.',
  },
  DRAFTED_CLIENT: { en: 'Draft, not saved yet', fa: 'پیش‌نویس، هنوز ذخیره نشده' },
  ADD_YOUR_FIRST_CONTACT: {
    en: 'Add a customer, a supplier or a colleague.',
    fa: 'مشتری، فروشنده یا همکار خود را اضافه کنید.',
  },
  SEARCH_PEOPLE_NAME: { en: 'Search by name', fa: 'جست‌وجوی نام' },
  SEARCH_PEOPLE: { en: 'Search people', fa: 'جست‌وجوی اشخاص' },
  CUSTOMER_TYPE: { en: 'People or companies', fa: 'حقیقی یا حقوقی' },
  INDIVIDUAL_N_BUSINESS: { en: 'People and companies', fa: 'حقیقی و حقوقی' },
  clientName: { en: 'Name', fa: 'نام' },
  sortBy: { en: 'Sort by', fa: 'مرتب‌سازی بر اساس' },
  exportCsv: { en: 'Export', fa: 'خروجی' },
  exportClients: { en: 'Export people', fa: 'خروجی گرفتن از اشخاص' },
  CUSTOMER_CLUB: { en: 'Customer club', fa: 'باشگاه مشتریان' },
  // Groups
  peopleGroups: { en: 'Groups of people', fa: 'گروه‌های اشخاص' },
  NO_PEOPLE_ADDED_GROUP: { en: 'Nobody is in this group yet.', fa: 'هنوز کسی در این گروه نیست.' },
  addUpdateClientGroup: {
    en: 'You create groups where you add or edit a person.',
    fa: 'گروه‌ها را هنگام افزودن یا ویرایش یک شخص می‌سازید.',
  },
  // The report
  CLIENT_REPORT: { en: 'People report', fa: 'گزارش اشخاص' },
  totalClientCountByType: { en: 'By type', fa: 'بر اساس نوع' },
  totalClientCountByCategory: { en: 'By category', fa: 'بر اساس دسته' },
  totalClientCountByCrmGroupWithNames: { en: 'By group', fa: 'بر اساس گروه' },
  totalClients: { en: 'People', fa: 'تعداد اشخاص' },
  uncategorized: { en: 'Without a category', fa: 'بدون دسته' },
  noDataAvailable: { en: 'There is no data yet.', fa: 'هنوز داده‌ای نیست.' },
  clientProblem: { en: 'This person couldn’t be saved.', fa: 'این شخص ذخیره نشد.' },
};
