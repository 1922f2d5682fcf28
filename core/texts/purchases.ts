/** Texts of purchases. Their editor is that of invoices: its sections look up these names. */
export const purchasesTexts = {
  NO_SELLER_ALERT: { en: 'Choose a supplier first.', fa: 'ابتدا فروشنده را انتخاب کنید.' },
  PURCHASE_INVOICE_CALCULATIONS: { en: 'Discount and shipping', fa: 'تخفیف و ارسال' },
  PURCHASE_INVOICE_CALCULATIONS_DESCRIPTION: {
    en: 'This applies to the whole purchase.',
    fa: 'آنچه اینجا تعیین می‌کنید برای کل خرید است.',
  },
  PURCHASE_INVOICE_NUMBER_N_REFRENCE: { en: 'Number and reference', fa: 'شماره و مرجع' },
  PURCHASE_INVOICE_NUMBER_N_REFRENCE_DESCRIPTION: {
    en: 'The number by which you find this purchase again.',
    fa: 'شماره‌ای که این خرید را با آن پیدا می‌کنید.',
  },
  PURCHASE_INVOICE_ATTACHMENTS: { en: 'Attachments', fa: 'پیوست‌ها' },
  PURCHASE_INVOICE_ATTACHMENTS_DESCRIPTION: {
    en: 'The supplier’s invoice, for example. Up to three pictures.',
    fa: 'مثلاً فاکتور فروشنده. حداکثر سه تصویر.',
  },
  UPLOAD_PURCHASE_INVOICE_ATTACHMENTS: { en: 'Add an attachment', fa: 'افزودن پیوست' },
  ADD_PURCHASE_INVOICE: { en: 'New purchase', fa: 'فاکتور خرید جدید' },
  EDIT_PURCHASE_INVOICE: { en: 'Edit purchase', fa: 'ویرایش فاکتور خرید' },
  PURCHASE_INVOICE: { en: 'Purchase', fa: 'فاکتور خرید' },
  purchaseInvoiceProblem: {
    en: 'The purchase couldn’t be saved. Please try again.',
    fa: 'فاکتور خرید ذخیره نشد. دوباره تلاش کنید.',
  },
  SELLER_INFO: { en: 'Supplier', fa: 'فروشنده' },
  SELECT_SELLER: { en: 'Choose a supplier', fa: 'انتخاب فروشنده' },
  purchaseQuantity: { en: 'Quantity bought', fa: 'تعداد خرید' },
  SELECT_PURCHASE_VAT_RATE: { en: 'Purchase VAT rate (%)', fa: 'نرخ مالیات خرید (%)' },
  REVIEW_REQUIRED_HELPER: {
    en: 'Turn this on if someone still has to check it.',
    fa: 'اگر کسی باید آن را بررسی کند، این گزینه را روشن کنید تا نشان‌دار بماند.',
  },
  ITEMS_TOTAL: { en: 'Items', fa: 'جمع اقلام' },
  DISCOUNT_AMOUNT: { en: 'Discount', fa: 'مبلغ تخفیف' },
  SHIPPING_AMOUNT: { en: 'Shipping', fa: 'هزینه ارسال' },
  AMOUNT_TO_PAY: { en: 'To pay', fa: 'مبلغ قابل پرداخت' },

  // Lists
  GO_TO_PURCHASE_INVOICES: { en: 'Go to purchases', fa: 'رفتن به فاکتورهای خرید' },
  PURCHASE_INVOICES_ARCHIVE: { en: 'Archived purchases', fa: 'بایگانی فاکتورهای خرید' },
  NO_PURCHASE_INVOICE_CREATED: { en: 'No purchases yet.', fa: 'هنوز خریدی ثبت نشده است.' },
  NO_PURCHASE_INVOICE_FOUND: { en: 'No matching purchases.', fa: 'فاکتور خریدی پیدا نشد.' },
  NO_ARCHIVED_PURCHASE_INVOICE: { en: 'No archived purchases.', fa: 'فاکتور خریدی در بایگانی نیست.' },

  // One purchase
  PURCHASE_INVOICE_MANAGEMENT: { en: 'Manage purchase', fa: 'مدیریت فاکتور خرید' },
  SENT: { en: 'Sent', fa: 'تاریخ ارسال' },
  due: { en: 'Due', fa: 'سررسید' },
  PURCHASED_PRICE_PER_UNIT: { en: 'Unit price', fa: 'قیمت خرید هر واحد' },
  ITEM_PURCHASE_TOTAL_PRICE: { en: 'Total', fa: 'جمع خرید' },
  WEB_INVOICE_PURCHASE_APPROVE_REVIEW: { en: 'Mark as checked', fa: 'تایید بررسی' },
  REMOVE_PAYMENT_BEFORE_EDITING: {
    en: 'Delete the payments before you edit this.',
    fa: 'پیش از ویرایش، پرداخت‌ها را حذف کنید.',
  },
  DELETE_PURCHASE_PAYMENT_QUESTION: {
    en: 'The payment will be deleted, from the books too, and you’ll owe the supplier its amount again.',
    fa: 'پرداخت از دفترها هم حذف می‌شود و مبلغ آن دوباره بدهی شما به فروشنده خواهد بود.',
  },
  deletePurchaseInvoiceAlert: {
    en: 'The purchase will be deleted for good.',
    fa: 'فاکتور خرید برای همیشه حذف می‌شود.',
  },
  GOODS_LEAVE_STOCK: { en: 'Its goods will be taken out of stock.', fa: 'کالاهایش از موجودی کم می‌شود.' },
};
