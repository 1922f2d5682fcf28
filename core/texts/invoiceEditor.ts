/** Texts of the editor in which invoices, estimates and purchases are written. */
export const invoiceEditorTexts = {
  ADD_INVOICE: { en: 'New invoice', fa: 'فاکتور جدید' },
  EDIT_INVOICE: { en: 'Edit invoice', fa: 'ویرایش فاکتور' },
  noClientAlert: { en: 'Choose a customer first.', fa: 'ابتدا مشتری را انتخاب کنید.' },
  noItemAlert: { en: 'Add at least one item.', fa: 'دست‌کم یک کالا یا خدمت اضافه کنید.' },
  invoiceProblem: { en: 'The invoice couldn’t be saved. Please try again.', fa: 'فاکتور ذخیره نشد. دوباره تلاش کنید.' },
  // The new total follows
  TOTAL_CHANGED_BY_VAT: {
    en: 'The VAT settings have changed. If you save again, the total will be:',
    fa: 'تنظیمات مالیات تغییر کرده است. اگر دوباره ذخیره کنید، مبلغ کل این خواهد بود:',
  },
  TOTAL_CHANGED_BY_COLLEAGUE: {
    en: 'A colleague has changed this too. If you save again, the total will be:',
    fa: 'همکارتان هم این را تغییر داده است. اگر دوباره ذخیره کنید، مبلغ کل این خواهد بود:',
  },
  INVOICE_DRAFT_SAVED: { en: 'Kept as a draft', fa: 'پیش‌نویس نگه داشته شد' },
  INVOICE_DRAFT_EXPLANATION: {
    en: 'What you entered is kept on this device. You’ll find it in the list and can save it later.',
    fa: 'آنچه نوشتید روی همین دستگاه می‌ماند. آن را در فهرست پیدا می‌کنید و بعداً می‌توانید ذخیره کنید.',
  },
  GO_TO_INVOICES: { en: 'Go to invoices', fa: 'رفتن به فاکتورها' },

  // The customer
  CUSTOMER_INFO: { en: 'Customer', fa: 'مشتری' },
  SELECT_CUSTOMER: { en: 'Choose a customer', fa: 'انتخاب مشتری' },
  CUSTOMER_PREVIOUS_REMAINING: { en: 'Previous balance', fa: 'مانده قبلی' },

  // Items
  ITEMS_DESCRIPTION: {
    en: 'To change a price, a discount or the quantity, press the pencil.',
    fa: 'برای تغییر قیمت، تخفیف یا تعداد، مداد را بزنید.',
  },
  SELECT_ITEMS: { en: 'Choose items', fa: 'انتخاب کالا و خدمات' },
  SELECTED_ITEMS: { en: 'Chosen items', fa: 'موارد انتخاب‌شده' },
  ITEM_PRICE_CALCULATION_DETAILS: { en: 'How the price is worked out', fa: 'جزئیات محاسبه قیمت' },
  WEB_INVOICE_ITEMS_COL_ITEM_DISCOUNT: { en: 'Discount on the item', fa: 'تخفیف کالا' },
  INVOICE_DISCOUNT_SHARE: { en: 'Share of the invoice’s discount', fa: 'سهم از تخفیف فاکتور' },
  CALCULATED_PRICE: { en: 'Final price', fa: 'قیمت نهایی' },
  CALCULATED_TOTAL_PRICE: { en: 'Final total', fa: 'جمع نهایی' },
  // Follows what is meant by the single piece, in brackets
  PER_ITEM_UNIT: { en: 'each', fa: 'هر واحد' },
  CALCULATED_PRICE_PER_UNIT: { en: 'Final price per unit', fa: 'قیمت نهایی هر واحد' },
  FINAL_PRICE_AFTER_DISCOUNT: { en: 'After the invoice’s discount', fa: 'پس از تخفیف فاکتور' },
  EXPAND_ITEM: { en: 'Show the item’s fields', fa: 'نمایش جزئیات مورد' },
  COLLAPSE_ITEM: { en: 'Hide the item’s fields', fa: 'بستن جزئیات مورد' },

  // Discount, shipping and VAT
  INVOICE_CALCULATIONS: { en: 'Discount and shipping', fa: 'تخفیف و ارسال' },
  INVOICE_CALCULATIONS_DESCRIPTION: {
    en: 'This applies to the whole invoice.',
    fa: 'آنچه اینجا تعیین می‌کنید برای کل فاکتور است.',
  },
  INVOICE_DISCOUNT_RATE_DESCRIPTION: {
    en: 'The percentage is taken off the items’ total before VAT.',
    fa: 'این درصد از جمع کالاها، پیش از مالیات، کم می‌شود.',
  },
  DISCOUNT_EXCEEDS_SUBTOTAL: {
    en: 'The discount is more than the items’ total.',
    fa: 'تخفیف از جمع کالاها بیشتر است.',
  },
  shippingCharges: { en: 'Shipping', fa: 'هزینه ارسال' },
  WEB_SHIPPING_VAT: { en: 'VAT on shipping', fa: 'مالیات هزینه ارسال' },
  WEB_INVOICE_FOOTER_TOTAL_EXCL_TAX: { en: 'Total without VAT', fa: 'جمع بدون مالیات' },
  // Before a percentage
  WEB_INVOICE_FOOTER_TAX_LABEL: { en: 'VAT', fa: 'مالیات' },
  WEB_INVOICE_FOOTER_TOTAL_INCL_TAX: { en: 'Total with VAT', fa: 'جمع با مالیات' },

  // Number, dates, payment methods, terms and files
  INVOICE_NUMBER_N_REFRENCE: { en: 'Number and reference', fa: 'شماره و مرجع' },
  INVOICE_NUMBER_N_REFRENCE_DESCRIPTION: {
    en: 'Leave it as it is to get the next number, or write your own.',
    fa: 'برای گرفتن شماره بعدی دست نزنید، یا شماره دلخواه بنویسید.',
  },
  INVOICE_REFERENCE_NUMBER_HELPER: {
    en: 'An order number, for example.',
    fa: 'مثلاً شماره سفارش.',
  },
  INVOICE_DATES: { en: 'Dates', fa: 'تاریخ‌ها' },
  INVOICE_DATES_DESCRIPTION: { en: 'When it is issued, and when it is due.', fa: 'تاریخ صدور و سررسید پرداخت.' },
  INVOICE_PAYMENT_METHODS: { en: 'Payment methods', fa: 'روش‌های پرداخت' },
  INVOICE_PAYMENT_METHODS_DESCRIPTION: {
    en: 'How can the customer pay this invoice?',
    fa: 'مشتری از چه راهی این فاکتور را بپردازد؟',
  },
  NO_GATEWAY_CREATED: { en: 'You have no payment method yet.', fa: 'هنوز روش پرداختی نساخته‌اید.' },
  PAYMENT_METHODS_NOT_LOADED: { en: 'The payment methods couldn’t be loaded.', fa: 'روش‌های پرداخت دریافت نشد.' },
  CREATE_NEW_PAYMENT_METHOD: { en: 'New payment method', fa: 'روش پرداخت جدید' },
  INACTIVE: { en: 'Not active', fa: 'غیرفعال' },
  CARD: { en: 'Card', fa: 'کارت' },
  DEPOSIT: { en: 'Account', fa: 'سپرده' },
  IBAN_NUMBER: { en: 'IBAN', fa: 'شبا' },
  INVOICE_ADDITIONAL_INFO: { en: 'More information', fa: 'اطلاعات تکمیلی' },
  INVOICE_ADDITIONAL_INFO_DESCRIPTION: {
    en: 'This is printed below the items.',
    fa: 'این متن‌ها زیر فهرست کالاها چاپ می‌شود.',
  },
  INVOICE_ATTACHMENTS: { en: 'Attachments', fa: 'پیوست‌ها' },
  INVOICE_ATTACHMENTS_DESCRIPTION: { en: 'Up to three pictures.', fa: 'حداکثر سه تصویر.' },
  UPLOAD_INVOICE_ATTACHMENTS: { en: 'Add an attachment', fa: 'افزودن پیوست' },
};
