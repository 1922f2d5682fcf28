/** Texts of estimates. Their editor is that of invoices: its sections look up these names. */
export const estimatesTexts = {
  estimateNumber: { en: 'Estimate number', fa: 'شماره پیش‌فاکتور' },
  ESTIMATE_CALCULATIONS: { en: 'Discount and shipping', fa: 'تخفیف و ارسال' },
  ESTIMATE_CALCULATIONS_DESCRIPTION: {
    en: 'This applies to the whole estimate.',
    fa: 'آنچه اینجا تعیین می‌کنید برای کل پیش‌فاکتور است.',
  },
  ESTIMATE_NUMBER_N_REFRENCE: { en: 'Number and reference', fa: 'شماره و مرجع' },
  ESTIMATE_NUMBER_N_REFRENCE_DESCRIPTION: {
    en: 'Leave it as it is to get the next number, or write your own.',
    fa: 'برای گرفتن شماره بعدی دست نزنید، یا شماره دلخواه بنویسید.',
  },
  ESTIMATE_DATES: { en: 'Dates', fa: 'تاریخ‌ها' },
  ESTIMATE_DATES_DESCRIPTION: {
    en: 'When it is issued, and how long it is valid.',
    fa: 'تاریخ صدور و پایان اعتبار.',
  },
  ESTIMATE_ADDITIONAL_INFO: { en: 'More information', fa: 'اطلاعات تکمیلی' },
  ESTIMATE_ADDITIONAL_INFO_DESCRIPTION: {
    en: 'This is printed below the items.',
    fa: 'این متن زیر فهرست کالاها چاپ می‌شود.',
  },
  ESTIMATE_ATTACHMENTS: { en: 'Attachments', fa: 'پیوست‌ها' },
  ESTIMATE_ATTACHMENTS_DESCRIPTION: { en: 'Up to three pictures.', fa: 'حداکثر سه تصویر.' },
  UPLOAD_ESTIMATE_ATTACHMENTS: { en: 'Add an attachment', fa: 'افزودن پیوست' },
  ADD_ESTIMATE: { en: 'New estimate', fa: 'پیش‌فاکتور جدید' },
  EDIT_ESTIMATE: { en: 'Edit estimate', fa: 'ویرایش پیش‌فاکتور' },
  estimateCreated: { en: 'The estimate was saved.', fa: 'پیش‌فاکتور ذخیره شد.' },
  estimateUpdated: { en: 'The changes to the estimate were saved.', fa: 'تغییرات پیش‌فاکتور ذخیره شد.' },
  estimateProblem: {
    en: 'The estimate couldn’t be saved. Please try again.',
    fa: 'پیش‌فاکتور ذخیره نشد. دوباره تلاش کنید.',
  },

  // The list
  GO_TO_ESTIMATES: { en: 'Go to estimates', fa: 'رفتن به پیش‌فاکتورها' },
  NO_ESTIMATE_CREATED: { en: 'No estimates yet.', fa: 'هنوز پیش‌فاکتوری ثبت نشده است.' },
  NO_ESTIMATE_FOUND: { en: 'No matching estimates.', fa: 'پیش‌فاکتوری پیدا نشد.' },
  ADD_ESTIMATE_DESCRIPTION: {
    en: 'Offer a customer a price, and turn it into an invoice later.',
    fa: 'به مشتری قیمت پیشنهاد دهید و بعداً آن را به فاکتور تبدیل کنید.',
  },
  REJECT: { en: 'Rejected', fa: 'ردشده' },

  // One estimate
  ESTIMATE_DETAILS: { en: 'Estimate', fa: 'پیش‌فاکتور' },
  ESTIMATE_MANAGEMENT: { en: 'Manage estimate', fa: 'مدیریت پیش‌فاکتور' },
  VALID_TILL: { en: 'Valid until', fa: 'اعتبار تا' },
  markAccepted: { en: 'Mark as accepted', fa: 'ثبت پذیرش' },
  markPending: { en: 'Mark as waiting', fa: 'بازگشت به در انتظار' },
  markRejected: { en: 'Mark as rejected', fa: 'ثبت رد' },
  REMOVE_ESTIMATE: { en: 'Delete estimate', fa: 'حذف پیش‌فاکتور' },
  deleteEstimateAlert: { en: 'The estimate will be deleted for good.', fa: 'پیش‌فاکتور برای همیشه حذف می‌شود.' },
  deleteEstimateProblem: {
    en: 'The estimate couldn’t be deleted. Please try again.',
    fa: 'پیش‌فاکتور حذف نشد. دوباره تلاش کنید.',
  },
  CONVERT_TO_INVOICE: { en: 'Convert to invoice', fa: 'تبدیل به فاکتور' },
  // The new total follows
  ESTIMATE_TOTAL_CHANGED: {
    en: 'A colleague has changed this estimate. If you press again, the invoice will come to:',
    fa: 'همکارتان این پیش‌فاکتور را تغییر داده است. اگر دوباره بزنید، مبلغ فاکتور این خواهد بود:',
  },
  GENERATED_BY_CONVERTING: { en: 'Converted from an estimate', fa: 'تبدیل‌شده از پیش‌فاکتور' },
  NO_COMMENTS_FOR_THIS_ESTIMATE: {
    en: 'The customer hasn’t sent any requests.',
    fa: 'مشتری درخواستی نفرستاده است.',
  },
};
