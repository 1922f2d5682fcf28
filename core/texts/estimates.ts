/** Texts of estimates. Their editor is that of invoices: its sections look up these names. */
export const estimatesTexts = {
  estimateNumber: { en: 'Estimate number', fa: 'شماره پیش‌فاکتور' },
  ESTIMATE_CALCULATIONS: { en: 'Discount and shipping', fa: 'تخفیف و ارسال' },
  ESTIMATE_CALCULATIONS_DESCRIPTION: {
    en: 'What you set here counts for the whole estimate.',
    fa: 'آنچه اینجا تعیین می‌کنید برای کل پیش‌فاکتور است.',
  },
  ESTIMATE_NUMBER_N_REFRENCE: { en: 'Number and reference', fa: 'شماره و مرجع' },
  ESTIMATE_NUMBER_N_REFRENCE_DESCRIPTION: {
    en: 'The next number is there already. You can write your own.',
    fa: 'شماره بعدی آماده است. شماره دلخواه هم می‌توانید بنویسید.',
  },
  ESTIMATE_DATES: { en: 'Dates', fa: 'تاریخ‌ها' },
  ESTIMATE_DATES_DESCRIPTION: {
    en: 'When it is written, and until when it counts.',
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
};
