/** Texts of products and services: their lists, details, form and pickers. */
export const itemsTexts = {
  // `type`
  PRODUCT: { en: 'Product', fa: 'کالا' },
  SERVICE: { en: 'Service', fa: 'خدمت' },
  APPOINTMENT: { en: 'Appointment', fa: 'نوبت' },

  // Lists
  ITEMS_FOR_SALE: { en: 'For sale', fa: 'برای فروش' },
  ITEMS_FOR_INTERNAL_USE: { en: 'For internal use', fa: 'مصرف داخلی' },
  COUNT: { en: 'Count', fa: 'تعداد' },
  DRAFTED_ITEM: { en: 'Draft, not saved yet', fa: 'پیش‌نویس، هنوز ذخیره نشده' },
  noItem: { en: 'There are no items.', fa: 'کالا یا خدمتی نیست.' },
  NO_ITEMS_YET: { en: 'Add your first product or service.', fa: 'اولین کالا یا خدمت خود را اضافه کنید.' },
  itemName: { en: 'Name of the item', fa: 'نام کالا یا خدمت' },
  CREATE_NEW_ITEM: { en: 'New item', fa: 'کالا یا خدمت جدید' },
  CHOOSE_ITEM_TYPE: { en: 'What do you want to add?', fa: 'چه چیزی اضافه می‌کنید؟' },
  ITEM_PRODUCT_DESCRIPTION: {
    en: 'Goods that you buy or make, and sell',
    fa: 'جنسی که می‌خرید یا درست می‌کنید و می‌فروشید',
  },
  ITEM_SERVICE_DESCRIPTION: { en: 'Work that you do for customers', fa: 'کاری که برای مشتری انجام می‌دهید' },
  ITEMS_ARCHIVE: { en: 'Archived items', fa: 'بایگانی کالا و خدمات' },
  NO_ARCHIVED_ITEM: { en: 'No archived items.', fa: 'موردی در بایگانی نیست.' },
  ITEMS_HELP: { en: 'Help with items', fa: 'راهنمای کالا و خدمات' },

  // Filters, and categories as a list
  FROM_PRICE: { en: 'Lowest price', fa: 'از قیمت' },
  TO_PRICE: { en: 'Highest price', fa: 'تا قیمت' },
  INVENTORY: { en: 'Stock', fa: 'موجودی کالا' },
  LESS_THAN_10: { en: '10 or fewer', fa: 'حداکثر 10' },
  LESS_THAN_50: { en: '50 or fewer', fa: 'حداکثر 50' },
  LESS_THAN_100: { en: '100 or fewer', fa: 'حداکثر 100' },
  LESS_THAN_1000: { en: '1,000 or fewer', fa: 'حداکثر 1,000' },
  ITEM_CATEGORIES: { en: 'Categories', fa: 'دسته‌ها' },
  searchCategories: { en: 'Search categories', fa: 'جست‌وجوی دسته‌ها' },
  addCategory: { en: 'Add a category', fa: 'افزودن دسته' },
  categoryTitle: { en: 'Category', fa: 'نام دسته' },
  subcategory: { en: 'Subcategory', fa: 'زیردسته' },

  // The form
  ADD_PRODUCT: { en: 'New product', fa: 'کالای جدید' },
  ADD_SERVICE: { en: 'New service', fa: 'خدمت جدید' },
  EDIT_ITEM: { en: 'Edit item', fa: 'ویرایش کالا یا خدمت' },
  ITEM_INFO_DESCRIPTION: {
    en: 'The name and unit appear on your invoices.',
    fa: 'نام و واحد در فاکتورهایتان نوشته می‌شود.',
  },
  ITEM_TITLE: { en: 'Name', fa: 'نام' },
  UNIT_OF_MEASUREMENT: { en: 'Unit', fa: 'واحد' },
  SEARCH_UNIT: { en: 'Search units', fa: 'جست‌وجوی واحد' },
  CUSTOM: { en: 'A unit of my own', fa: 'واحد دلخواه' },
  CUSTOM_UNIT: { en: 'Your own unit', fa: 'واحد دلخواه شما' },
  DESCRIPTION_TOOLTIP: {
    en: 'A description helps you tell similar items apart.',
    fa: 'با توضیحات، موارد شبیه به هم را راحت‌تر تشخیص می‌دهید.',
  },
  ITEM_PRICING_DESCRIPTION: {
    en: 'The price for customers, before VAT.',
    fa: 'قیمت برای مشتری، بدون مالیات بر ارزش افزوده.',
  },
  SELLING_PRICE_PER_UNIT: { en: 'Selling price per unit', fa: 'قیمت فروش هر واحد' },
  pricePerUnit: { en: 'Price per unit', fa: 'قیمت هر واحد' },
  DISCOUNTED_PRICE: { en: 'Price after discount', fa: 'قیمت با تخفیف' },
  DISCOUNT_MUST_BE_LESS_THAN_PRICE: {
    en: 'The discount must be less than the price.',
    fa: 'تخفیف باید کمتر از قیمت باشد.',
  },
  DISCOUNT_PERCENT_INVALID: {
    en: 'The discount must be from 0 to less than 100 percent.',
    fa: 'تخفیف باید از 0 تا کمتر از 100 درصد باشد.',
  },
  DISCOUNT_FLAT_EXCEED_UNIT_PRICE: {
    en: 'The discount must be less than the price.',
    fa: 'تخفیف باید کمتر از قیمت باشد.',
  },
  DISCOUNT_RATE_EXCEED_100: {
    en: 'The discount can’t be more than 100 percent.',
    fa: 'تخفیف نمی‌تواند بیشتر از 100 درصد باشد.',
  },
  ITEM_PURCHASE_DESCRIPTION: {
    en: 'What it costs you to buy or make it.',
    fa: 'هزینه‌ای که خرید یا درست کردنش برای شما دارد.',
  },
  PURCHASE_PRICE_PER_UNIT: { en: 'Purchase price per unit', fa: 'قیمت خرید هر واحد' },
  ITEM_TOTAL_COST_DESCRIPTION: { en: 'What it costs you to do this work.', fa: 'هزینه‌ای که این کار برای شما دارد.' },
  TOTAL_COST_PER_UNIT: { en: 'Cost per unit', fa: 'هزینه تمام‌شده هر واحد' },
  ITEM_INVENTORY_DESCRIPTION: {
    en: 'How much is there now? Sales and purchases change it from then on.',
    fa: 'الان چه تعداد دارید؟ از این پس با خرید و فروش تغییر می‌کند.',
  },
  quantityStock: { en: 'In stock', fa: 'موجودی' },
  SHARE_STOCK: { en: 'Enter how many there are of each variant.', fa: 'بنویسید از هر مدل چند تا دارید.' },
  STOCK_BEFORE_PURCHASE: {
    en: 'What you’re buying now comes on top.',
    fa: 'بدون آنچه الان می‌خرید: همین خرید آن را اضافه می‌کند.',
  },
  addOne: { en: 'One more', fa: 'یکی بیشتر' },
  takeOne: { en: 'One less', fa: 'یکی کمتر' },
  ENTER_REQUIRED_INFORMATION: {
    en: 'Fill in the fields that are marked with *.',
    fa: 'بخش‌های ستاره‌دار را کامل کنید.',
  },
  saveItemProblem: { en: 'The item couldn’t be saved. Please try again.', fa: 'ذخیره نشد. دوباره تلاش کنید.' },
  ITEM_DRAFT_SAVED: { en: 'Kept as a draft', fa: 'پیش‌نویس نگه داشته شد' },
  ITEM_DRAFT_EXPLANATION: {
    en: 'What you entered is kept on this device. You’ll find it in the list of items and can save it later.',
    fa: 'آنچه نوشتید روی همین دستگاه می‌ماند. آن را در فهرست کالا و خدمات پیدا می‌کنید و بعداً می‌توانید ذخیره کنید.',
  },
  GO_TO_ITEMS: { en: 'Go to items', fa: 'رفتن به کالا و خدمات' },

  // Variants
  ITEM_HAS_VARIATIONS: { en: 'Has variants', fa: 'چند مدل دارد' },
  ITEM_VARIATIONS_DESCRIPTION: {
    en: 'For goods that come in several colours or sizes, for example. Each variant has its own price and stock.',
    fa: 'مثلاً برای جنسی که چند رنگ یا اندازه دارد. هر مدل قیمت و موجودی خودش را دارد.',
  },
  ADD_VARIATIONS: { en: 'Add variants', fa: 'افزودن مدل' },
  ADD_VARIATION_OPTIONS: { en: 'How do the variants differ?', fa: 'تفاوت مدل‌ها در چیست؟' },
  OPTION_TYPE: { en: 'Differ in', fa: 'تفاوت در' },
  // The kinds of options, which variants are stored with; the fifth is OTHER
  COLOR: { en: 'Colour', fa: 'رنگ' },
  SIZE: { en: 'Size', fa: 'اندازه' },
  MATERIAL: { en: 'Material', fa: 'جنس' },
  STYLE: { en: 'Style', fa: 'طرح' },
  OPTION_NAME: { en: 'Name of the property', fa: 'نام ویژگی' },
  OPTIONAL: { en: 'Optional', fa: 'اختیاری' },
  ENTER_AVAILABLE_VARIATIONS: { en: 'Write one variant in each field.', fa: 'در هر خانه یک مدل بنویسید.' },
  OPTION_VALUE: { en: 'Variant', fa: 'مدل' },
  ADD_ANOTHER_OPTION_VALUE: { en: 'One more variant', fa: 'یک مدل دیگر' },
  PRICING_N_DISCOUT: { en: 'Price and discount', fa: 'قیمت و تخفیف' },
  REMOVE_VARIATIONS: { en: 'Remove all variants', fa: 'حذف همه مدل‌ها' },
  VARIANTS_BASED_ON: { en: 'Variants by', fa: 'مدل‌ها بر اساس' },
  SELECT_VARIANT: { en: 'Choose a variant', fa: 'یک مدل را انتخاب کنید' },

  // VAT
  ITEM_VAT_DESCRIPTION: {
    en: 'The VAT that invoices add to the price.',
    fa: 'مالیاتی که در فاکتور به قیمت اضافه می‌شود.',
  },
  SELECT_VAT_RATE: { en: 'VAT rate (%)', fa: 'نرخ مالیات (%)' },
  VAT_RATE_HAS_NO_ACCOUNT: {
    en: 'there is no account for it any more. If it is out of date, choose another one.',
    fa: 'دیگر حسابی برای آن نیست. اگر قدیمی است، نرخ دیگری انتخاب کنید.',
  },
  VAT_NOT_LOADED: { en: 'The VAT rates couldn’t be loaded.', fa: 'نرخ‌های مالیات دریافت نشد.' },
  ITEM_GOV_ID_HELPER: {
    en: 'The tax office asks for this number on electronic invoices.',
    fa: 'سازمان مالیاتی این شناسه را در صورت‌حساب الکترونیکی می‌خواهد.',
  },
  ITEM_GOV_ID: { en: 'Product number for the tax office', fa: 'شناسه کالا یا خدمت در سامانه مودیان' },

  // The barcode
  BARCODE: { en: 'Barcode', fa: 'بارکد' },
  SCAN: { en: 'Scan', fa: 'اسکن' },
  SCAN_BARCODE_DESCRIPTION: {
    en: 'Scan its barcode to find the item in a moment.',
    fa: 'با بارکد، کالا را در یک لحظه پیدا می‌کنید.',
  },
  scanBarcode: { en: 'Scan a barcode', fa: 'اسکن بارکد' },
  noItemBarcode: { en: 'No item has this barcode.', fa: 'کالایی با این بارکد پیدا نشد.' },
  itemSearchProblem: { en: 'The search didn’t work. Please try again.', fa: 'جست‌وجو انجام نشد. دوباره تلاش کنید.' },

  // The category
  IS_ITEM_INTERNAL_USE_ONLY: { en: 'Internal use only', fa: 'فقط مصرف داخلی' },
  ITEM_INTERNAL_USE_DESCRIPTION: {
    en: 'For things your business uses itself and doesn’t sell.',
    fa: 'برای چیزی که کسب‌وکارتان خودش مصرف می‌کند و نمی‌فروشد.',
  },
  ITEM_CATEGORY_DESCRIPTION: {
    en: 'Categories make items easier to find.',
    fa: 'موارد دسته‌بندی‌شده زودتر پیدا می‌شوند.',
  },
  ADD_ITEM_CATEGORY_DESCRIPTION: {
    en: 'If the right category is missing, create it at the end of the list.',
    fa: 'اگر دسته مناسبی نیست، در انتهای فهرست آن را بسازید.',
  },
  CATEGORIES_NOT_LOADED: { en: 'The categories couldn’t be loaded.', fa: 'دسته‌ها دریافت نشد.' },
  CREATE_CATEGORY: { en: 'New category', fa: 'ساخت دسته جدید' },
  CREATE_SUBCATEGORY: { en: 'New subcategory', fa: 'ساخت زیردسته جدید' },
  PARENT_CATEGORY: { en: 'In the category', fa: 'در دسته' },
  CATEGORY_NAME: { en: 'Name of the category', fa: 'نام دسته' },
  SUBCATEGORY_NAME: { en: 'Name of the subcategory', fa: 'نام زیردسته' },

  // Pictures
  uploadItemImage: { en: 'Picture of the item', fa: 'عکس کالا یا خدمت' },
  ITEM_IMAGE_DESCRIPTION: {
    en: 'Shown in lists and when you choose items.',
    fa: 'در فهرست‌ها و هنگام انتخاب کالا نشان داده می‌شود.',
  },
  ITEM_CATALOG_DESCRIPTION: { en: 'Description in the catalogue', fa: 'توضیحات در کاتالوگ' },
  CATALOG_IMAGES_TITLE: { en: 'Pictures in the catalogue', fa: 'عکس‌های کاتالوگ' },
  attachments: { en: 'Attachments', fa: 'پیوست‌ها' },

  // The quick form and the pickers for other areas
  QUICK_ITEM_CREATE: { en: 'Quick add', fa: 'افزودن سریع کالا یا خدمت' },
  DISPOSABLE_ITEM: { en: 'Only this once', fa: 'فقط همین یک بار' },
  DISPOSABLE_ITEM_HELPER: {
    en: 'For something that shouldn’t stay in your list.',
    fa: 'برای چیزی که نباید در فهرست کالا و خدمات شما بماند.',
  },
  NEW_ITEM: { en: 'New item', fa: 'کالا یا خدمت جدید' },
  searchByName: { en: 'Search by name', fa: 'جست‌وجو با نام' },

  // Details
  ITEM_DETAILS: { en: 'Item', fa: 'جزئیات کالا یا خدمت' },
  TAX: { en: 'VAT', fa: 'مالیات' },
  PURCHASE_DISCOUNT_AMOUNT: { en: 'Discount when buying', fa: 'مبلغ تخفیف خرید' },
  PURCHASE_DISCOUNT_PERCENT: { en: 'Discount when buying', fa: 'درصد تخفیف خرید' },
  PURCHASE_TAX_PERCENT: { en: 'VAT when buying', fa: 'مالیات خرید' },
  ITEM_DELETE: { en: 'Delete item', fa: 'حذف کالا یا خدمت' },
  deleteItemAlert: {
    en: 'The item will be deleted. Invoices that have it stay as they are.',
    fa: 'این مورد حذف می‌شود. فاکتورهایی که آن را دارند همان‌طور می‌مانند.',
  },
  deleteItemProblem: { en: 'The item couldn’t be deleted. Please try again.', fa: 'حذف نشد. دوباره تلاش کنید.' },
  ITEM_ARCHIVE: { en: 'Archive item', fa: 'بایگانی کالا یا خدمت' },
  archiveItemAlert: {
    en: 'The item moves to the archive. You can bring it back at any time.',
    fa: 'این مورد به بایگانی می‌رود. هر وقت بخواهید می‌توانید برش گردانید.',
  },
  ARCHIVE: { en: 'Archive', fa: 'بایگانی' },
  ITEM_UNARCHIVE: { en: 'Restore item', fa: 'بازگرداندن کالا یا خدمت' },
  unarchiveItemAlert: {
    en: 'The item goes back to the list and can be sold again.',
    fa: 'این مورد به فهرست برمی‌گردد و دوباره می‌توانید آن را بفروشید.',
  },
  UNARCHIVE: { en: 'Restore', fa: 'بازگرداندن' },
  // The bookable times of an appointment
  price: { en: 'Price', fa: 'قیمت' },
  SESSION_CAPACITY: { en: 'Capacity', fa: 'ظرفیت' },
  // After a number
  PERSON: { en: 'person', fa: 'نفر' },
  PERSONS: { en: 'people', fa: 'نفر' },
  SESSION_DURATION: { en: 'Duration', fa: 'مدت' },
};
