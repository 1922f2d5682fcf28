/** Texts of the online catalogue: its home, its pages and its delivery methods. */
export const catalogueTexts = {
  CATALOG: { en: 'Online catalogue', fa: 'کاتالوگ آنلاین' },
  saved: { en: 'Saved', fa: 'ذخیره شد' },

  // Creating one, and its home
  CATALOG_DESCRIPTION: {
    en: 'Show what you sell on a page of your own, and send its address to customers.',
    fa: 'آنچه می‌فروشید را در صفحه‌ای مخصوص خودتان نشان دهید و نشانی‌اش را برای مشتریان بفرستید.',
  },
  CREATE_CATALOG: { en: 'Create a catalogue', fa: 'ساخت کاتالوگ' },
  STORE_NAME: { en: 'Name of the shop', fa: 'نام فروشگاه' },
  CATALOG_URL: { en: 'Address of the page', fa: 'نشانی صفحه' },
  NOT_VALID_SLUG: {
    en: 'Use at least 4 characters: a to z, 0 to 9 and hyphens.',
    fa: 'دست‌کم 4 نویسه از حروف کوچک انگلیسی، عدد و خط تیره بنویسید.',
  },
  CATALOG_ITEMS: { en: 'Catalogue items', fa: 'کالاهای کاتالوگ' },
  CATALOG_PAGE_INFO: { en: 'About the shop', fa: 'درباره فروشگاه' },
  CATALOG_PAGE_DESIGN: { en: 'Page design', fa: 'ظاهر صفحه' },
  CATALOG_SETTINGS: { en: 'Catalogue settings', fa: 'تنظیمات کاتالوگ' },
  SHIPPING_METHODS: { en: 'Delivery methods', fa: 'روش‌های ارسال' },
  CATALOG_PREVIEW: { en: 'The page as customers see it', fa: 'صفحه، همان‌طور که مشتری می‌بیند' },
  VIEW: { en: 'View', fa: 'مشاهده' },
  QRCODE: { en: 'QR code', fa: 'کد QR' },
  QR_COLOR: { en: 'Colour of the code', fa: 'رنگ کد' },
  change: { en: 'Change', fa: 'تغییر' },
  SHOW_LOGO: { en: 'Show the logo', fa: 'نمایش لوگو' },
  LOGO_QR_DESCRIPTION: {
    en: 'Try the code with a phone before you print it.',
    fa: 'پیش از چاپ، کد را با یک گوشی امتحان کنید.',
  },

  // Its items
  CATALOG_AUTO_ITEMS: { en: 'Show everything I sell', fa: 'نمایش همه کالاها و خدمات' },
  NO_CATALOG_ITEMS: { en: 'The catalogue is empty.', fa: 'کاتالوگ خالی است.' },
  SELECT_ITEMS_FOR_CATALOG: { en: 'Choose the items it should show.', fa: 'کالاهایی را که نشان می‌دهد انتخاب کنید.' },
  ADD_CATALOG_ITEMS: { en: 'Choose items', fa: 'انتخاب کالاها' },
  deleteCatalogItemAlert: {
    en: 'The item will no longer show in the catalogue. It stays in your list of items.',
    fa: 'این مورد دیگر در کاتالوگ نشان داده نمی‌شود، اما در فهرست کالا و خدمات شما می‌ماند.',
  },

  // About the shop
  BUSINESS_SUMMARY: { en: 'About your business', fa: 'معرفی کسب‌وکار' },
  BUY_DESCRIPTION: { en: 'How to buy', fa: 'راهنمای خرید' },
  SHIPPING_DELIVERY_RULES: { en: 'Delivery terms', fa: 'شرایط ارسال' },
  RETURN_POLICY: { en: 'Returns', fa: 'شرایط بازگرداندن کالا' },
  BUSINESS_HOURS: { en: 'Opening hours', fa: 'ساعت کاری' },
  EDIT_BUSINESS_DESCRIPTION: {
    en: 'The address, the phone numbers and the logo come from your business information.',
    fa: 'نشانی، شماره‌های تماس و لوگو از اطلاعات کسب‌وکارتان می‌آید.',
  },
  GO_BUSINESS_EDIT: { en: 'Edit business information', fa: 'ویرایش اطلاعات کسب‌وکار' },

  // Settings
  CATALOG_LANGUAGE: { en: 'Language of the page', fa: 'زبان صفحه' },
  CATALOG_CATEGORIZATION: { en: 'Group items by category', fa: 'نمایش کالاها بر اساس دسته' },
  OUT_OF_STOCK_RULE: { en: 'Items that are out of stock', fa: 'کالاهای ناموجود' },
  CHECKOUT_ADDRESS_RULE: { en: 'The buyer’s address', fa: 'نشانی خریدار' },
  // The values of both settings above, besides OPTIONAL
  SOLD_OUT: { en: 'Mark as sold out', fa: 'با برچسب «ناموجود»' },
  HIDE: { en: 'Hide', fa: 'پنهان' },
  SHOW: { en: 'Show', fa: 'نمایش' },
  REQUIRED: { en: 'Required', fa: 'الزامی' },
  DELETE_CATALOG: { en: 'Delete catalogue', fa: 'حذف کاتالوگ' },
  DELETE_CATALOG_QUESTION: {
    en: 'The page and its address will be gone for good. Your items stay.',
    fa: 'صفحه و نشانی آن برای همیشه حذف می‌شود. کالاها و خدمات شما می‌مانند.',
  },

  // The look
  CATALOG_COLOR: { en: 'Colour', fa: 'رنگ صفحه' },
  CATALOG_SLIDES: { en: 'Slides', fa: 'اسلایدها' },
  IMAGE_DIMENSIONS_INSTRUCTIONS: {
    en: 'Wide pictures of 1,250 × 500 pixels work best. You can add up to 5 slides.',
    fa: 'عکس پهن با ابعاد 1250 در 500 پیکسل بهترین است. حداکثر 5 اسلاید جا می‌شود.',
  },
  ADD_LINK_TO_SLIDE: { en: 'Link of the slide', fa: 'لینک اسلاید' },
  SLIDE_URL: { en: 'Web address', fa: 'نشانی وب' },
  DELETE_SLIDE: { en: 'Delete slide', fa: 'حذف اسلاید' },

  // Delivery methods
  CREATE_SHIPPING_METHOD: { en: 'Add a delivery method', fa: 'افزودن روش ارسال' },
  EDIT_SHIPPING_METHOD: { en: 'Edit delivery method', fa: 'ویرایش روش ارسال' },
  SHIPPING_METHODS_EMPTY: { en: 'There are no delivery methods yet.', fa: 'هنوز روش ارسالی ندارید.' },
  DELETE_SHIPPING_METHOD_ALERT: {
    en: 'Buyers can no longer choose this delivery method.',
    fa: 'خریداران دیگر نمی‌توانند این روش ارسال را انتخاب کنند.',
  },
  TITLE: { en: 'Title', fa: 'عنوان' },
  DESCRIPTION: { en: 'Description', fa: 'توضیحات' },
  WEB_THE_SHIPPING_FEE: { en: 'Delivery charge', fa: 'هزینه ارسال' },
};
