/** Applying for a payment gateway of one's own. */
export const gatewayRequestTexts = {
  REQUEST_PAYMENT_GATEWAY: { en: 'Apply for a gateway', fa: 'درخواست درگاه اختصاصی' },
  REQUEST_GATEWAY: { en: 'Apply for a gateway', fa: 'درخواست درگاه' },

  // What is needed
  REQUIRED_DOCUMENTS: { en: 'What you need', fa: 'مدارک لازم' },
  REQUIRED_DOCUMENTS_DESCRIPTION: {
    en: 'Have these ready before you start. You can stop at any step and go on later.',
    fa: 'پیش از شروع این موارد را آماده کنید. در هر مرحله می‌توانید ادامه را به بعد بگذارید.',
  },
  ENAMAD_DESCRIPTION: {
    en: 'The trust seal for online shops (Enamad) for your website.',
    fa: 'نماد اعتماد الکترونیکی (اینماد) برای وب‌سایت شما.',
  },
  RECEIVE_ENAMAD: { en: 'Get the seal', fa: 'دریافت اینماد' },
  TAX_TRACE_NUMBER_DESCRIPTION: {
    en: 'The tracking number of your tax registration.',
    fa: 'کد رهگیری ثبت‌نام مالیاتی کسب‌وکار شما.',
  },
  RECEIVE_TAX_TRACE_NUMBER: { en: 'Get the number', fa: 'دریافت کد رهگیری' },
  IN_ADDITION_TO_THESE_ITEMS: { en: 'Besides these,', fa: 'افزون بر این موارد' },
  ALSO_PREPARE_THE_FOLLOWING_DOCUMENTS: {
    en: 'take pictures of the following documents.',
    fa: 'از این مدارک هم عکس بگیرید.',
  },
  ACTUAL_MERCHANTS: { en: 'Individuals', fa: 'اشخاص حقیقی' },
  ACTUAL_MERCHANTS_DOCUMENTS_1: {
    en: 'Birth certificate, and both sides of the national card',
    fa: 'شناسنامه و پشت و روی کارت ملی',
  },
  ACTUAL_MERCHANTS_DOCUMENTS_2: {
    en: 'Deed or lease of the shop, and the business licence',
    fa: 'سند یا اجاره‌نامه محل کار و پروانه کسب',
  },
  ACTUAL_MERCHANTS_DOCUMENTS_3: { en: 'Your signature', fa: 'نمونه امضا' },
  BUSINESS_MERCHANTS: { en: 'Companies', fa: 'اشخاص حقوقی' },
  BUSINESS_MERCHANTS_DOCUMENTS_1: {
    en: 'Birth certificates and national cards of the company’s signatories',
    fa: 'شناسنامه و کارت ملی صاحبان امضا',
  },
  BUSINESS_MERCHANTS_DOCUMENTS_2: {
    en: 'The company’s articles of association as a PDF, and the latest official notice',
    fa: 'اساسنامه به صورت PDF و آخرین آگهی روزنامه رسمی',
  },
  BUSINESS_MERCHANTS_DOCUMENTS_3: {
    en: 'Deed or lease of the office, and the business licence',
    fa: 'سند یا اجاره‌نامه محل کار و پروانه کسب',
  },
  BUSINESS_MERCHANTS_DOCUMENTS_4: { en: 'Signatures and the company’s seal', fa: 'نمونه امضاها و مهر شرکت' },
  START_GATEWAY_REQUEST: { en: 'Start', fa: 'شروع درخواست' },

  // Who applies
  CHOOSE_GATEWAY_TYPE: { en: 'Who is the gateway for?', fa: 'درگاه به نام چه کسی باشد؟' },
  GATEWAY_ACTUAL_DESCRIPTION: { en: 'In your own name', fa: 'به نام خودتان' },
  GATEWAY_LEGAL_DESCRIPTION: { en: 'In the name of a registered company', fa: 'به نام شرکت ثبت‌شده' },
  PLEASE_ENTER_BANK_ACCOUNT: { en: 'Please sign in to the bank.', fa: 'لطفاً وارد حساب بانکی خود شوید.' },
  ENTER_ACTUAL_INFO: { en: 'Your details', fa: 'مشخصات شما' },
  FATHER_NAME: { en: 'Father’s name', fa: 'نام پدر' },
  IDENTITY_NUMBER: { en: 'Birth certificate number', fa: 'شماره شناسنامه' },
  IDENTITY_SERIAL_NUMBER: { en: 'Birth certificate serial', fa: 'سری و سریال شناسنامه' },
  BIRTH_ISSUE_CITY: { en: 'Birth certificate issued in', fa: 'محل صدور شناسنامه' },
  HOME_ADDRESS: { en: 'Home address', fa: 'نشانی منزل' },
  PHONE_NUMBER_NO_CODE: { en: 'Landline, without the area code', fa: 'تلفن ثابت، بدون کد شهر' },
  ENTER_LEGAL_INFO: { en: 'The company', fa: 'مشخصات شرکت' },
  REGISTRATION_NUMBER: { en: 'Registration number', fa: 'شماره ثبت' },
  REGISTRATION_DATE: { en: 'Registered on', fa: 'تاریخ ثبت' },
  CLASS: { en: 'Company type', fa: 'نوع شرکت' },
  NATIONAL_ID: { en: 'National ID', fa: 'شناسه یا کد ملی' },
  ECONOMIC_NUMBER: { en: 'Tax number', fa: 'شماره اقتصادی' },
  PHONE_NUMBER: { en: 'Landline', fa: 'تلفن ثابت' },
  PROPERTY_TYPE: { en: 'Premises', fa: 'نوع ملک' },
  RENTAL: { en: 'Rented', fa: 'استیجاری' },
  OWNED: { en: 'Owned', fa: 'ملکی' },
  RENT_EXPIRATION_DATE: { en: 'Lease ends on', fa: 'پایان اجاره' },

  // The shop
  ENTER_STORE_INFO: { en: 'The shop', fa: 'مشخصات فروشگاه' },
  STORE_TITLE: { en: 'Name of the shop', fa: 'نام فروشگاه' },
  STORE_LICENSE_NUMBER: { en: 'Licence number', fa: 'شماره پروانه کسب' },
  LICENSE_EXPIRATION_DATE: { en: 'Licence ends on', fa: 'پایان اعتبار پروانه' },
  STORE_BUSINESS_CLASS: { en: 'Class of the shop', fa: 'درجه واحد صنفی' },
  GUILD_CATEGORY: { en: 'Line of business', fa: 'گروه صنفی' },
  SUPPLEMENTARY_CODE: { en: 'Guild', fa: 'صنف' },
  WORK_FIELD: { en: 'Field of work', fa: 'زمینه فعالیت' },
  STATE: { en: 'Province', fa: 'استان' },
  CITY_ZONE: { en: 'District', fa: 'منطقه شهری' },
  STORE_POSTAL_CODE: { en: 'Postal code of the shop', fa: 'کد پستی فروشگاه' },
  STORE_PHONE_NUMBER_NO_CODE: {
    en: 'Landline of the shop, without the area code',
    fa: 'تلفن فروشگاه، بدون کد شهر',
  },
  STORE_ADDRESS: { en: 'Address of the shop', fa: 'نشانی فروشگاه' },
  EMAIL_TO_SEND_GATEWAY_INFORMATION: {
    en: 'Email for the gateway’s details',
    fa: 'ایمیل برای دریافت اطلاعات درگاه',
  },

  // The website
  ENTER_WEBSITE_INFO: { en: 'Your website and its seal', fa: 'وب‌سایت و اینماد' },
  BUSINESS_PERSIAN_TITLE: { en: 'Name in Persian', fa: 'نام فارسی' },
  BUSINESS_ENGLISH_TITLE: { en: 'Name in English', fa: 'نام انگلیسی' },
  WEBSITE: { en: 'Website', fa: 'وب‌سایت' },
  ENAMAD_ID: { en: 'Enamad ID', fa: 'شناسه اینماد' },
  ENAMAD_RATE_TYPE: { en: 'Enamad stars', fa: 'ستاره‌های اینماد' },
  ENAMAD_ISSUE_DATE: { en: 'Seal issued on', fa: 'تاریخ صدور اینماد' },
  ENAMAD_EXPIRATION_DATE: { en: 'Seal ends on', fa: 'پایان اعتبار اینماد' },

  // Taxes, contact, account
  ENTER_TAX_INFO: { en: 'Tax registration', fa: 'اطلاعات مالیاتی' },
  TAX_TRACKING_ID: { en: 'Tax tracking number (10 digits)', fa: 'کد رهگیری مالیاتی (10 رقم)' },
  TAX_ECONOMIC_ID: { en: 'Tax number', fa: 'شماره اقتصادی' },
  ENTER_CONTACT_PERSON_INFO: { en: 'Contact person', fa: 'مشخصات رابط' },
  JOB_POSITION: { en: 'Position', fa: 'سمت' },
  BANK_ACCOUNT_INFO: { en: 'Where the money goes', fa: 'حساب تسویه' },
  BANK_TITLE: { en: 'Bank', fa: 'بانک' },
  BRANCH_TITLE: { en: 'Branch', fa: 'نام شعبه' },
  TERMINAL_INFO: { en: 'Your payment page', fa: 'صفحه پرداخت شما' },
  IPG_LOGO: { en: 'Logo', fa: 'لوگوی درگاه' },

  // Papers
  UPLOAD_GATEWAY_DOCUMENTS: { en: 'Documents', fa: 'بارگذاری مدارک' },
  BIRTH_CERTIFICATE: { en: 'Birth certificate', fa: 'شناسنامه' },
  NATIONAL_CARD: { en: 'National card', fa: 'روی کارت ملی' },
  NATIONAL_CARD_BACK: { en: 'National card, back', fa: 'پشت کارت ملی' },
  PROPERTY: { en: 'Deed or lease', fa: 'سند یا اجاره‌نامه' },
  WORK_PERMIT: { en: 'Business licence', fa: 'پروانه کسب' },
  WORK_PERMIT_OR_ESTESHHAD: { en: 'Business licence, or the signed form', fa: 'پروانه کسب یا فرم استشهاد' },
  DOWNLOAD_ESTESHAD_FORM: { en: 'Download the form', fa: 'دانلود فرم استشهاد' },
  ENAMAD: { en: 'Enamad seal', fa: 'اینماد' },
  FIRST_BIRTH_CERTIFICATE: { en: 'Birth certificate, first person', fa: 'شناسنامه نفر اول' },
  FIRST_NATIONAL_CARD: { en: 'National card, first person', fa: 'روی کارت ملی نفر اول' },
  FIRST_NATIONAL_CARD_BACK: { en: 'National card, back, first person', fa: 'پشت کارت ملی نفر اول' },
  FIRST_SIGNATURE: { en: 'Signature, first person', fa: 'امضای نفر اول' },
  SECOND_BIRTH_CERTIFICATE: { en: 'Birth certificate, second person', fa: 'شناسنامه نفر دوم' },
  SECOND_NATIONAL_CARD: { en: 'National card, second person', fa: 'روی کارت ملی نفر دوم' },
  SECOND_NATIONAL_CARD_BACK: { en: 'National card, back, second person', fa: 'پشت کارت ملی نفر دوم' },
  SECOND_SIGNATURE: { en: 'Signature, second person', fa: 'امضای نفر دوم' },
  OFFICIAL_PAPER: { en: 'Latest official notice', fa: 'آخرین آگهی روزنامه رسمی' },
  STATUTES: { en: 'Articles of association', fa: 'اساسنامه' },
  SEAL: { en: 'Company seal', fa: 'مهر شرکت' },
  uploadPDF: { en: 'Choose a PDF', fa: 'انتخاب فایل PDF' },
  PDF_UPLOAD_LIMITATION_DESC: { en: 'Only a PDF file', fa: 'فقط فایل PDF' },
  SEND_GATEWAY_REQUEST: { en: 'Send', fa: 'ارسال درخواست' },
  REQUEST_SUBMITTED_SUCCESSFULLY: { en: 'Your application was sent.', fa: 'درخواست شما ارسال شد.' },

  // The contract
  GATEWAY_CONTRACT_NOT_CONFIRMED: {
    en: 'Your application was sent, but you haven’t confirmed the contract yet.',
    fa: 'درخواست درگاه اختصاصی ارسال شده، اما قرارداد آن را هنوز تایید نکرده‌اید.',
  },
  SEE_GATEWAY_CONTRACT: { en: 'Go to the contract', fa: 'مشاهده قرارداد' },
  CHANGE_GATEWAY_REQUEST: { en: 'Change the application', fa: 'ویرایش درخواست' },
  CONFIRM_CONTRACT_DRAFT: { en: 'Read and confirm the contract', fa: 'قرارداد را بخوانید و تایید کنید' },
  DOWNLOAD: { en: 'Download', fa: 'دانلود' },
  VERIFY_CONTRACT: { en: 'Confirm', fa: 'تایید قرارداد' },
  CONTRACT_SUBMITTED_SUCCESSFULLY: { en: 'The contract is confirmed.', fa: 'قرارداد تایید شد.' },

  // The backend's refusals
  SERVER_GATEWAY_REQUESTED: {
    en: 'This business has already applied for a gateway.',
    fa: 'این کسب‌وکار قبلاً درخواست درگاه داده است.',
  },
  SERVER_GATEWAY_NOT_REQUESTED: {
    en: 'This business hasn’t applied for a gateway yet.',
    fa: 'این کسب‌وکار هنوز درخواست درگاه نداده است.',
  },
  SERVER_PAPERS_MISSING: { en: 'Some documents are missing.', fa: 'بعضی مدارک بارگذاری نشده است.' },
};
