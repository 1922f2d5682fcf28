/** The terminals through which customers pay. */
export const gatewayTexts = {
  // None yet
  NO_GATEWAY_ADDED_TO_THIS_BUSINESS: {
    en: 'This business has no payment gateway yet.',
    fa: 'این کسب‌وکار هنوز درگاه پرداخت ندارد.',
  },
  ASK_A_MANAGER_TO_ADD_A_GATEWAY: {
    en: 'A manager of the business can request one.',
    fa: 'مدیر کسب‌وکار می‌تواند درگاه درخواست کند.',
  },
  REQUEST_SHARED_GATEWAY: { en: 'Get a shared gateway', fa: 'درخواست درگاه اشتراکی' },
  GATEWAY_SHARED_DESCRIPTION: {
    en: 'Customers can pay you online, without a gateway contract of your own. The money goes to your Pelora bank account.',
    fa: 'بدون قرارداد جداگانه درگاه، آنلاین از مشتری پول بگیرید. پول به سپرده پلورای شما واریز می‌شود.',
  },
  PELORA_PAY_CREATE_DEPOSIT_DESCRIPTION: {
    en: 'Open a Pelora bank account and connect it to this business.',
    fa: 'سپرده پلورا باز کنید و آن را به این کسب‌وکار متصل کنید.',
  },
  PELORA_PAY_REQUEST_SHARED_GATEWAY_DESCRIPTION: {
    en: 'Request the gateway. It is ready at once.',
    fa: 'درگاه را درخواست کنید. بلافاصله آماده می‌شود.',
  },
  NO_CONNECTED_PELORA_DEPOSIT: { en: 'No Pelora bank account is connected.', fa: 'سپرده پلورای متصل وجود ندارد.' },
  YOU_NEED_TO_CONNECT_YOUR_BANK_ACCOUNT_TO_THIS_BUSINESS: {
    en: 'Connect your bank account to this business first.',
    fa: 'ابتدا حساب بانکی خود را به این کسب‌وکار متصل کنید.',
  },
  YOU_NEED_TO_OPEN_PELORA_DEPOSIT_TO_REQUEST_PAYMENT_GATEWAY: {
    en: 'For a gateway, you need an open Pelora bank account that is connected to this business.',
    fa: 'برای درخواست درگاه، یک سپرده پلورای باز باید به این کسب‌وکار متصل باشد.',
  },

  // The terminal
  SHARED_GATEWAY: { en: 'Shared gateway', fa: 'درگاه اشتراکی' },
  DEDICATED_GATEWAY: { en: 'Dedicated gateway', fa: 'درگاه اختصاصی' },
  ENABLED: { en: 'On', fa: 'فعال' },
  NOT_ENABLED: { en: 'Off', fa: 'غیرفعال' },
  GATEWAY_LACKS_DEPOSIT: {
    en: 'Customers can’t pay you online. The bank account for their money is closed, or no manager has it connected to this business any more. Once it is connected again, the gateway is back on, and you get what was paid before.',
    fa: 'مشتریان نمی‌توانند آنلاین پرداخت کنند. سپرده‌ای که پول به آن می‌رود بسته شده، یا دیگر هیچ مدیری آن را به این کسب‌وکار متصل ندارد. با اتصال دوباره آن، درگاه فعال می‌شود و پول‌های تسویه‌نشده هم واریز می‌شود.',
  },
  PRODUCT_LINK: { en: 'Sell items', fa: 'فروش کالا' },
  EVENT_LINK: { en: 'Event', fa: 'رویداد' },
  PAYMENT_LINK: { en: 'Get paid', fa: 'دریافت پول' },
  ONLY_MANAGER_CAN_CREATE_PAYMENT_LINKS: {
    en: 'Only managers can create payment links.',
    fa: 'فقط مدیر می‌تواند لینک پرداخت بسازد.',
  },
  CREATED_PAYMENT_LINKS: { en: 'Links', fa: 'لینک‌ها' },
  YOUR_TERMINAL_HAS_BEEN_LOCKED: { en: 'Your gateway has been locked.', fa: 'درگاه شما مسدود شده است.' },
  LOCK_REASON: { en: 'Reason', fa: 'علت مسدودی' },
  FOR_MORE_INFORMATION_PLEASE_CONTACT_SUPPORT: {
    en: 'Please contact support to learn more.',
    fa: 'برای اطلاعات بیشتر با پشتیبانی تماس بگیرید.',
  },

  // What can be done with it
  GATEWAY_MANAGEMENT: { en: 'Manage the gateway', fa: 'مدیریت درگاه' },
  DISABLED_PAYMENT_LINKS: { en: 'Links that are turned off', fa: 'لینک‌های غیرفعال' },
  GATEWAY_SETTINGS: { en: 'Gateway settings', fa: 'تنظیمات درگاه' },
  ENABLE_GATEWAY: { en: 'Turn on the gateway', fa: 'فعال کردن درگاه' },
  DISABLE_GATEWAY: { en: 'Turn off the gateway', fa: 'غیرفعال کردن درگاه' },
  SHARE_PAYMENT_URL: { en: 'Share the payment address', fa: 'اشتراک نشانی پرداخت' },
  COPY_LINK_TO_CLIPBOARD: { en: 'Copy the link', fa: 'کپی لینک' },
  SHARE_QR_CODE: { en: 'QR code', fa: 'کد QR' },
  TO_ISSUE_PAYMENT_TO: { en: 'To pay to', fa: 'برای پرداخت به' },
  TO_PAY_FOR: { en: 'To pay for', fa: 'برای پرداخت بابت' },

  // Its settings
  SHARED_GATEWAY_DETAILS: { en: 'Limits and fees', fa: 'سقف‌ها و کارمزد' },
  SETTLEMENT_ACCOUNT: { en: 'Money goes to', fa: 'حساب تسویه' },
  SHARED_IPG_MIN_AMOUNT: { en: 'Minimum payment', fa: 'کمترین مبلغ پرداخت' },
  SHARED_IPG_MONTHLY_PAYMENT_AMOUNT: { en: 'Monthly limit', fa: 'سقف پرداخت ماهانه' },
  SHARED_IPG_DAILY_PAYMENT_AMOUNT: { en: 'Daily limit', fa: 'سقف پرداخت روزانه' },
  SHARED_IPG_TRANSACTION_MIN_FEE: { en: 'Minimum fee', fa: 'کمترین کارمزد' },
  SHARED_IPG_TRANSACTION_MAX_FEE: { en: 'Maximum fee', fa: 'بیشترین کارمزد' },
  SHARED_IPG_TRANSACTION_FEE_PERCENT: { en: 'Fee for each payment', fa: 'کارمزد هر پرداخت' },

  // Requesting one, or connecting one
  CONNECT_NEW_GATEWAY: { en: 'Connect your gateway', fa: 'اتصال درگاه اختصاصی' },
  I_AGREE_WITH_THE_RULES: { en: 'I agree to the terms', fa: 'قوانین را می‌پذیرم' },
  ENTER_CORPORATION_PIN: { en: 'Your terminal', fa: 'مشخصات پایانه' },
  ENTER_CORPORATION_PIN_DESCRIPTION: {
    en: 'You got the terminal’s number and PIN from your payment service provider.',
    fa: 'شماره پایانه و پین را از شرکت پرداخت خود گرفته‌اید.',
  },
  TERMINAL_ID: { en: 'Terminal number', fa: 'شماره پایانه' },
  CORPORATION_PIN: { en: 'Terminal PIN', fa: 'پین پایانه' },
  ENTER_PELORA_PAY_URL: { en: 'The address of your payment page', fa: 'نشانی صفحه پرداخت' },
  ENTER_PELORA_PAY_URL_DESCRIPTION: {
    en: 'Customers pay at this address. It can’t be changed later.',
    fa: 'مشتریان در این نشانی پرداخت می‌کنند. بعداً نمی‌توان آن را تغییر داد.',
  },
  PELORA_PAY_URL: { en: 'Address', fa: 'نشانی' },
  NOT_VALID_PAY_URL: {
    en: 'At least 4 characters: lower-case Latin letters, digits and “-”, starting with a letter.',
    fa: 'دست‌کم 4 نویسه: حروف کوچک انگلیسی، عدد و خط تیره. نویسه اول باید حرف باشد.',
  },
  THIS_URL_IS_ALREADY_TAKEN: {
    en: 'This address is taken. Try another one.',
    fa: 'این نشانی گرفته شده است. نشانی دیگری انتخاب کنید.',
  },
  IMPORTANT_DETAILS_ABOUT_PELORA_PAY: { en: 'Good to know', fa: 'نکته‌های مهم درگاه' },
  ENTER_BUSINESS_DETAILS: { en: 'Your business', fa: 'مشخصات کسب‌وکار' },
  ENTER_BUSINESS_DETAILS_DESCRIPTION: {
    en: 'Customers see this on your payment page.',
    fa: 'مشتریان این اطلاعات را در صفحه پرداخت می‌بینند.',
  },
  BUSINESS_TITLE_IN_PELORA_PAY: { en: 'Name on the payment page', fa: 'عنوان در صفحه پرداخت' },
  BUSINESS_DESCRIPTION_IN_PELORA_PAY: { en: 'Description on the payment page', fa: 'توضیحات در صفحه پرداخت' },
  BUSINESS_LOGO_IN_PELORA_PAY: { en: 'Logo on the payment page', fa: 'لوگو در صفحه پرداخت' },
  BUSINESS_TITLE_MUST_BE_MIN_3_CHARACTERS: {
    en: 'The name needs at least 3 characters.',
    fa: 'عنوان باید دست‌کم 3 حرف داشته باشد.',
  },
  MAX_30_CHARS: { en: 'up to 30 characters', fa: 'حداکثر 30 حرف' },
  MAX_120_CHARS: { en: 'up to 120 characters', fa: 'حداکثر 120 حرف' },

  // The backend's refusals
  SERVER_PAY_DEPOSIT_WRONG: {
    en: 'The money can only go to an open Pelora bank account that a manager has connected to this business.',
    fa: 'پول فقط به سپرده پلورای بازی واریز می‌شود که مدیر آن را به این کسب‌وکار متصل کرده باشد.',
  },
  SERVER_TERMINAL_LOCKED: { en: 'This gateway has been locked.', fa: 'این درگاه مسدود شده است.' },
};
