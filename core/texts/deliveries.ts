/**
 * Holds the English and Persian wording for recording deliveries against an invoice, telling the
 * customer about them, and taking goods back. Some entries are fragments that read as one sentence
 * only when joined, in the same order in both languages: “Your order from”, “with”, “and”, “is on
 * its way.” Rewording one means rereading the whole sentence in both languages. Equal English
 * doesn't make two keys interchangeable: `CARRIER` and `DELIVERED_BY` both say “Carrier”, but in
 * Persian the first names the company or person who transports and the second means “sent with”.
 * `DELIVERY` labels a date, while `DELIVERY_NOTE_DETAILS` names the delivery itself.
 */
export const deliveriesTexts = {
  // The list
  NO_DELIVERY_NOTE_CREATED: { en: 'Nothing delivered yet.', fa: 'هنوز تحویلی ثبت نشده است.' },
  NO_DELIVERY_NOTE_FOUND: { en: 'No matching deliveries.', fa: 'حواله‌ای پیدا نشد.' },
  ADD_DELIVERY_NOTE_DESCRIPTION: {
    en: 'Record what was sent to a customer, all at once or in parts.',
    fa: 'آنچه برای مشتری فرستاده شده را یک‌جا یا در چند بخش ثبت کنید.',
  },
  OF: { en: 'of', fa: 'از' },
  WAS_DELIVERED: { en: 'delivered', fa: 'تحویل شد' },
  TOTAL_PACKAGE_PRICE: { en: 'Value of the delivery', fa: 'مبلغ تحویل' },

  // What is delivered, and of which invoice
  SELECT_INVOICE_FOR_DELIVERY_INSTRUCTION: {
    en: 'Choose the invoice whose items were sent.',
    fa: 'فاکتوری را که اقلامش فرستاده شده انتخاب کنید.',
  },
  SEARCH_CUSTOMER_OR_INVOICE_NUM: { en: 'Customer or invoice number', fa: 'نام مشتری یا شماره فاکتور' },
  NO_INVOICE_CREATED: { en: 'No invoices yet.', fa: 'هنوز فاکتوری ثبت نشده است.' },
  WRITE_THE_INVOICE_FIRST: {
    en: 'Create the invoice first, then record what you’ve sent.',
    fa: 'ابتدا فاکتور را بنویسید، سپس آنچه فرستاده‌اید را ثبت کنید.',
  },
  SELECT_DELIVERED_ITEMS: { en: 'What was sent?', fa: 'چه چیزی فرستاده شد؟' },
  SELECT_DELIVERED_ITEMS_DESCRIPTION: {
    en: 'Set how many of each item you’re sending now.',
    fa: 'تعداد ارسالی هر قلم را مشخص کنید.',
  },
  SELECT_ALL: { en: 'Select all that’s left', fa: 'انتخاب همه باقی‌مانده' },
  ITEM_QUANTITY_IN_INVOICE: { en: 'In the invoice', fa: 'تعداد در فاکتور' },
  SUBMITTED_QUANTITY: { en: 'Sent now', fa: 'تعداد ارسالی' },
  PREV_QUANTITY_DELIVERED: { en: 'Sent before', fa: 'قبلاً تحویل شده' },
  REMAINING_QUANTITY_TO_DELIVER: { en: 'Still to send', fa: 'باقی‌مانده برای تحویل' },
  CARRIER: { en: 'Carrier', fa: 'شرکت یا شخص حمل‌کننده' },
  UPLOAD_PACKING_SLIP: { en: 'Add the packing slip', fa: 'افزودن برگه بسته‌بندی' },
  DELIVERY_NOTE_ATTACHMENTS: { en: 'Attachments', fa: 'پیوست‌ها' },
  UPLOAD_DELIVERY_NOTE_ATTACHMENTS: { en: 'Add an attachment', fa: 'افزودن پیوست' },

  // One delivery, and what its customer is told
  DELIVERY_NOTE_DETAILS: { en: 'Delivery', fa: 'حواله تحویل' },
  DELIVERY: { en: 'Sent on', fa: 'تاریخ ارسال' },
  DELETE_DELIVERY_NOTE_ALERT: {
    en: 'The delivery will be deleted, and its items will show as not sent.',
    fa: 'این حواله حذف می‌شود و اقلام آن تحویل‌نشده به حساب می‌آید.',
  },
  DEAR_CUSTOMER: { en: 'Dear', fa: 'مشتری گرامی' },
  YOUR_PURCHASE_FROM: { en: 'Your order from', fa: 'خرید شما از' },
  INCLUDING: { en: 'with', fa: 'شامل' },
  AND: { en: 'and', fa: 'و' },
  HAS_BEEN_DELIVERED: { en: 'is on its way.', fa: 'ارسال شد.' },
  DELIVERED_BY: { en: 'Carrier', fa: 'ارسال با' },

  // Returns
  RETURN_FROM_SALE: { en: 'Return from invoice', fa: 'برگشت از فروش فاکتور' },
  RETURN_FROM_PURCHASE: { en: 'Return from purchase', fa: 'برگشت از خرید فاکتور' },
  SELECT_RETURNED_ITEMS: { en: 'What was returned?', fa: 'چه چیزی برگشت؟' },
  SELECT_RETURNED_ITEMS_DESCRIPTION: {
    en: 'Set how many of each item the customer returned.',
    fa: 'تعداد برگشتی هر قلم را مشخص کنید.',
  },
  RETURNED_QUANTITY: { en: 'Returned now', fa: 'تعداد برگشتی' },
  PREV_QUANTITY_RETURNED: { en: 'Returned before', fa: 'قبلاً برگشت داده شده' },
  REMAINING_QUANTITY: { en: 'Still with the customer', fa: 'باقی‌مانده نزد مشتری' },
  RETURNED_COUNT: { en: 'Items returned', fa: 'تعداد کل برگشتی' },
};
