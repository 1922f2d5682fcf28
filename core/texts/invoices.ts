/** Texts of invoice lists and their filters, of the shop tab, and what documents of all kinds call their fields. */
export const invoicesTexts = {
  invoiceNumber: { en: 'Invoice number', fa: 'شماره فاکتور' },
  referenceNumber: { en: 'Reference number', fa: 'شماره مرجع' },
  sentDate: { en: 'Sent', fa: 'تاریخ ارسال' },
  notes: { en: 'Notes', fa: 'یادداشت' },
  termsAndConditions: { en: 'Terms', fa: 'شرایط و ضوابط' },
  quantity: { en: 'Quantity', fa: 'تعداد' },
  unitPrice: { en: 'Unit price', fa: 'قیمت واحد' },
  // After a number, for a line without a unit
  QTY: { en: 'pc.', fa: 'عدد' },
  TOTAL: { en: 'Total', fa: 'جمع' },
  TOTAL_COUNT: { en: 'Total quantity', fa: 'تعداد کل' },
  TOTAL_PRICE: { en: 'Total price', fa: 'جمع مبلغ' },

  // Lists
  NEW_INVOICE: { en: 'New invoice', fa: 'فاکتور جدید' },
  INVOICES_ARCHIVE: { en: 'Archived invoices', fa: 'بایگانی فاکتورها' },
  CREATED: { en: 'Issued', fa: 'تاریخ صدور' },
  OVERDUE: { en: 'Overdue', fa: 'سررسید گذشته' },
  NO_INVOICES_YET: { en: 'Create your first invoice.', fa: 'اولین فاکتور خود را بنویسید.' },
  NO_INVOICE_FOUND: { en: 'No matching invoices.', fa: 'فاکتوری با این مشخصات نیست.' },
  NO_ARCHIVED_INVOICE: { en: 'No archived invoices.', fa: 'فاکتوری در بایگانی نیست.' },
  SEARCH_INVOICES: { en: 'Search by number or customer', fa: 'جست‌وجو با شماره یا نام مشتری' },
  DRAFTED_INVOICE: { en: 'Draft, not saved yet', fa: 'پیش‌نویس، هنوز ذخیره نشده' },

  // The shop's tab
  INVOICES_DUE_TODAY: { en: 'Invoices due today', fa: 'فاکتورهای سررسید امروز' },
  NO_INVOICE_DUE_TODAY: { en: 'No invoice is due today.', fa: 'امروز سررسید هیچ فاکتوری نیست.' },
  PURCHASE_INVOICES: { en: 'Purchases', fa: 'خریدها' },
  DELIVERY_NOTES: { en: 'Delivery notes', fa: 'حواله‌های تحویل' },

  // Filters
  ISSUER: { en: 'Issued by', fa: 'صادرکننده' },
  RETURNS: { en: 'Returns', fa: 'برگشتی‌ها' },
  HAVE: { en: 'With', fa: 'دارد' },
  DONT_HAVE: { en: 'None', fa: 'ندارد' },
  DELIVERY_STATUS: { en: 'Delivery', fa: 'وضعیت تحویل' },
  FULLY_DELIVERED: { en: 'Delivered', fa: 'تحویل کامل' },
  REVIEW_REQUIRED: { en: 'Needs a review', fa: 'نیاز به بررسی' },
  // How the chips of a list in force name its filters
  createDateFrom: { en: 'Issued from', fa: 'از تاریخ' },
  createDateTo: { en: 'Issued until', fa: 'تا تاریخ' },
  dueDateFrom: { en: 'Due from', fa: 'سررسید از' },
  dueDateTo: { en: 'Due until', fa: 'سررسید تا' },
};
