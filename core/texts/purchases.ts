/** Texts of purchases. Their editor is that of invoices: its sections look up these names. */
export const purchasesTexts = {
  NO_SELLER_ALERT: { en: 'Choose a seller first.', fa: 'ابتدا فروشنده را انتخاب کنید.' },
  PURCHASE_INVOICE_CALCULATIONS: { en: 'Discount and shipping', fa: 'تخفیف و ارسال' },
  PURCHASE_INVOICE_CALCULATIONS_DESCRIPTION: {
    en: 'What you set here counts for the whole purchase.',
    fa: 'آنچه اینجا تعیین می‌کنید برای کل خرید است.',
  },
  PURCHASE_INVOICE_NUMBER_N_REFRENCE: { en: 'Number and reference', fa: 'شماره و مرجع' },
  PURCHASE_INVOICE_NUMBER_N_REFRENCE_DESCRIPTION: {
    en: 'The number by which you find this purchase again.',
    fa: 'شماره‌ای که این خرید را با آن پیدا می‌کنید.',
  },
  PURCHASE_INVOICE_ATTACHMENTS: { en: 'Attachments', fa: 'پیوست‌ها' },
  PURCHASE_INVOICE_ATTACHMENTS_DESCRIPTION: {
    en: 'The seller’s invoice, for example. Up to three pictures.',
    fa: 'مثلاً فاکتور فروشنده. حداکثر سه تصویر.',
  },
  UPLOAD_PURCHASE_INVOICE_ATTACHMENTS: { en: 'Add an attachment', fa: 'افزودن پیوست' },
};
