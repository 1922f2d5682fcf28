/** Payment links. */
export const gatewayLinksTexts = {
  // Lists
  ERROR_LOADING_PAYMENT_LINKS: { en: 'The links couldn’t be loaded.', fa: 'لینک‌ها دریافت نشد.' },
  NO_LINK_CREATED: { en: 'No payment links yet.', fa: 'هنوز لینک پرداختی نساخته‌اید.' },
  NO_DISABLED_LINKS: { en: 'No link is turned off.', fa: 'لینک غیرفعالی وجود ندارد.' },
  NO_AMOUNT: { en: 'Any amount', fa: 'مبلغ آزاد' },
  TOTAL_SOLD_NUMBER: { en: 'Sold', fa: 'تعداد فروش' },
  REMAINING_COUNT: { en: 'Left', fa: 'باقی‌مانده' },

  // States
  LOCKED: { en: 'Locked', fa: 'مسدود' },
  DEACTIVE: { en: 'Off', fa: 'غیرفعال' },
  EXPIRED: { en: 'Expired', fa: 'منقضی' },
  LINK_SOLD_OUT: { en: 'Sold out', fa: 'تمام شده' },

  // One link
  PAYMENT_LINK_DETAILS: { en: 'Payment link', fa: 'لینک پرداخت' },
  TERMINAL_DISABLED: { en: 'The gateway is off', fa: 'درگاه غیرفعال است' },
  TOTAL_SOLD_AMOUNT: { en: 'Sold for', fa: 'مبلغ فروش' },
  REMAINING_AVAILABLE_COUNT: { en: 'Left', fa: 'باقی‌مانده' },
  LINK_EXPIRATION_DATE: { en: 'Payable until', fa: 'مهلت پرداخت' },
  ITEMS_IN_PAYMENT_LINK: { en: 'Items', fa: 'کالاها و خدمات' },
  PAYMENT_FORM_FIELDS: { en: 'What payers are asked', fa: 'اطلاعاتی که پرداخت‌کننده می‌دهد' },
  NO_TRANSACTIONS_FOUND_FOR_THIS_LINK: {
    en: 'Nobody has paid through this link yet.',
    fa: 'هنوز پرداختی انجام نشده است.',
  },
  INCOME_CREATE: { en: 'Record as income', fa: 'ثبت درآمد' },
  MANAGE_PAYMENT_LINK: { en: 'Manage the link', fa: 'مدیریت لینک' },
  ENABLE_LINK: { en: 'Turn on the link', fa: 'فعال کردن لینک' },
  DISABLE_LINK: { en: 'Turn off the link', fa: 'غیرفعال کردن لینک' },

  // Writing one
  GENERATE_PAYMENT_LINK: { en: 'New payment link', fa: 'لینک پرداخت جدید' },
  EDIT_PAYMENT_LINK: { en: 'Edit payment link', fa: 'ویرایش لینک پرداخت' },
  GENERATE_LINK: { en: 'Create link', fa: 'ساخت لینک' },
  UPDATE_LINK: { en: 'Save link', fa: 'ذخیره لینک' },
  SELECT_ITEMS_IN_PAYMENT_LINK: { en: 'What do you sell?', fa: 'چه می‌فروشید؟' },
  SELECT_AND_CONFIGURE_ITEMS: { en: 'Choose the items and how many of each.', fa: 'کالاها و تعدادشان را انتخاب کنید.' },
  TOTAL_PRICE_OF_SELECTED_ITEMS: { en: 'Total price', fa: 'جمع قیمت' },
  PAYMENT_DETAILS: { en: 'The payment', fa: 'مشخصات پرداخت' },
  ENTER_PAYMENT_LINK_DETAILS: {
    en: 'What for, how much, and until when?',
    fa: 'بابت چه، چه مبلغی و تا چه زمانی؟',
  },
  PELORA_PAY_SHARDE_GATEWAY_TRANSACTION_FEE_DESCRIPTION: {
    en: 'The gateway’s fee is taken from what you receive.',
    fa: 'کارمزد درگاه از مبلغ دریافتی شما کم می‌شود.',
  },
  INVALID_PAYMENT_AMOUNT: {
    en: 'Enter a whole amount of at least 100,000 rials.',
    fa: 'مبلغی صحیح و دست‌کم 100,000 ریال وارد کنید.',
  },
  AMOUNT_BELOW_MINIMUM: { en: 'This is below the gateway’s minimum.', fa: 'مبلغ از حداقل درگاه کمتر است.' },
  AMOUNT_ABOVE_MAXIMUM: { en: 'This is above the gateway’s daily limit.', fa: 'مبلغ از سقف روزانه درگاه بیشتر است.' },
  LIMIT_PAYMENT_COUNT: { en: 'Limit the number of payments', fa: 'محدود کردن تعداد پرداخت' },
  LINK_MAX_COUNT: { en: 'How many payments?', fa: 'چند پرداخت انجام شود؟' },
  INVALID_PAYMENT_COUNT: { en: 'Enter a whole number above 0.', fa: 'عددی صحیح و بزرگ‌تر از صفر وارد کنید.' },
  SOLD_OUT_DESCRIPTION: {
    en: 'This link is sold out. Enter how many more payments it should take.',
    fa: 'این لینک تمام شده است. تعداد پرداخت‌های بیشتر را وارد کنید.',
  },
  PAYMENT_LINK_EXPIRATION_DATE: { en: 'Last day of payment', fa: 'آخرین روز پرداخت' },
  PAY_HEADER_IMAGE: { en: 'Picture on the payment page', fa: 'تصویر صفحه پرداخت' },

  // Its event
  EVENT_DETAILS: { en: 'Event', fa: 'رویداد' },
  CONFIGURE_EVENT_DETAILS: { en: 'Where and when does it take place?', fa: 'کجا و چه زمانی برگزار می‌شود؟' },
  EVENT_TYPE: { en: 'Event type', fa: 'نوع رویداد' },
  OFFLINE: { en: 'In person', fa: 'حضوری' },
  ONLINE: { en: 'Online', fa: 'آنلاین' },
  OFFLINE_N_ONLINE: { en: 'In person and online', fa: 'حضوری و آنلاین' },
  START_DATE: { en: 'First day', fa: 'تاریخ شروع' },
  END_DATE: { en: 'Last day', fa: 'تاریخ پایان' },
  START_TIME: { en: 'Begins at', fa: 'ساعت شروع' },
  END_TIME: { en: 'Ends at', fa: 'ساعت پایان' },
  SELECT_TIME: { en: 'Choose a time', fa: 'انتخاب ساعت' },
  HOUR: { en: 'Hour', fa: 'ساعت' },
  MINUTE: { en: 'Minute', fa: 'دقیقه' },
  EVENT_START_DATE: { en: 'First day', fa: 'تاریخ شروع' },
  EVENT_START_TIME: { en: 'Begins at', fa: 'ساعت شروع' },
  EVENT_END_DATE: { en: 'Last day', fa: 'تاریخ پایان' },
  EVENT_END_TIME: { en: 'Ends at', fa: 'ساعت پایان' },
  START_DATE_CANNOT_BE_AFTER_END_DATE: {
    en: 'The first day can’t be after the last one.',
    fa: 'تاریخ شروع نمی‌تواند پس از تاریخ پایان باشد.',
  },
  END_DATE_CANNOT_BE_BEFORE_START_DATE: {
    en: 'The last day can’t be before the first one.',
    fa: 'تاریخ پایان نمی‌تواند پیش از تاریخ شروع باشد.',
  },

  // What payers are asked and told
  PAYMENT_FORM_DATA: { en: 'What do you want to know?', fa: 'از پرداخت‌کننده چه بپرسیم؟' },
  CONFIGURE_REQUIRED_PAYMENT_FORM_FIELDS: {
    en: 'Choose what payers fill in, and which fields are required.',
    fa: 'انتخاب کنید پرداخت‌کننده چه اطلاعاتی بدهد و کدام الزامی باشد.',
  },
  PAYMENT_DESCRIPTION: { en: 'Note', fa: 'توضیحات پرداخت' },
  PAYMENT_FORM_PROPERTIES: { en: 'Further information', fa: 'اطلاعات بیشتر' },
  ADD_CUSTOM_PROPERTIES_TO_PAYMENT_FORM: {
    en: 'Payers read this on the payment page.',
    fa: 'پرداخت‌کننده این موارد را در صفحه پرداخت می‌بیند.',
  },
  ADD_NEW_PROPERTY: { en: 'Add information', fa: 'افزودن اطلاعات' },
  ADDED_PROPERTIES: { en: 'Added', fa: 'اضافه‌شده‌ها' },
  PROPERTY_TITLE: { en: 'Title', fa: 'عنوان' },
  PROPERTY_VALUE: { en: 'Text', fa: 'متن' },
};
