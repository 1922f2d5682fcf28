/** Sending money, and the destinations that a business keeps for it. */
export const transfersTexts = {
  next: { en: 'Continue', fa: 'ادامه' },
  CONFIRM_N_NEXT: { en: 'Continue', fa: 'ادامه' },
  TRANSFER: { en: 'Send', fa: 'انتقال' },
  TRANSFER_AMOUNT: { en: 'Amount', fa: 'مبلغ انتقال' },
  TRANSFER_DETAILS: { en: 'Details', fa: 'جزئیات انتقال' },
  TRANSFER_DESCRIPTION: { en: 'Description', fa: 'توضیحات' },
  REASON: { en: 'Reason', fa: 'بابت' },
  LOADING_INFO: { en: 'Looking it up…', fa: 'در حال دریافت اطلاعات…' },

  // Where the money comes from
  SOURCE: { en: 'From', fa: 'مبدأ' },
  SOURCE_CARD: { en: 'From card', fa: 'کارت مبدأ' },
  SOURCE_CARD_NUMBER: { en: 'From card', fa: 'شماره کارت مبدأ' },
  SOURCE_DEPOSIT: { en: 'From account', fa: 'سپرده مبدأ' },
  SOURCE_DEPOSIT_NUMBER: { en: 'From account', fa: 'شماره سپرده مبدأ' },
  SELECT_SOURCE_DEPOSIT: { en: 'Account to pay from', fa: 'سپرده مبدأ را انتخاب کنید' },
  CHANGE_SOURCE: { en: 'Change source', fa: 'تغییر مبدأ' },
  SOURCE_COMMENT: { en: 'Note for your statement', fa: 'شرح برای صورت‌حساب مبدأ' },
  ACCOUNT_BALANCE: { en: 'Balance', fa: 'موجودی' },
  YOU_HAVE_NO_ACTIVE_CARD: { en: 'You have no active card.', fa: 'کارت فعالی ندارید.' },
  CANT_TRANSFER_FROM_THIS_CARD: { en: 'No money can be sent from this card.', fa: 'انتقال از این کارت ممکن نیست.' },

  // Where it goes
  DESTINATION: { en: 'To', fa: 'مقصد' },
  DESTINATION_CARD: { en: 'To card', fa: 'کارت مقصد' },
  DESTINATION_CARD_NUMBER: { en: 'To card', fa: 'شماره کارت مقصد' },
  DESTINATION_CARD_OWNER: { en: 'Card holder', fa: 'صاحب کارت مقصد' },
  DESTINATION_CARD_SELECT_DESCRIPTION: {
    en: 'Enter a card number or choose one.',
    fa: 'شماره کارت مقصد را وارد کنید یا از فهرست انتخاب کنید.',
  },
  DESTINATION_CARD_ERROR: { en: 'No holder was found for this card.', fa: 'صاحب این کارت پیدا نشد.' },
  DESTINATION_DEPOSIT: { en: 'To account', fa: 'سپرده مقصد' },
  DESTINATION_DEPOSIT_OWNER: { en: 'Recipient', fa: 'صاحب سپرده مقصد' },
  DESTINATION_DEPOSIT_SELECT_DESCRIPTION: {
    en: 'Enter an account number or choose one.',
    fa: 'شماره سپرده مقصد را وارد کنید یا از فهرست انتخاب کنید.',
  },
  DESTINATION_IBAN: { en: 'To IBAN', fa: 'شبای مقصد' },
  DESTINATION_IBAN_OWNER: { en: 'Recipient', fa: 'صاحب شبای مقصد' },
  DESTINATION_IBAN_SELECT_DESCRIPTION: {
    en: 'Enter an IBAN or choose one.',
    fa: 'شماره شبای مقصد را وارد کنید یا از فهرست انتخاب کنید.',
  },
  IBAN_NOT_VALID: { en: 'This IBAN isn’t valid.', fa: 'این شماره شبا معتبر نیست.' },
  CHANGE_DESTINATION: { en: 'Change recipient', fa: 'تغییر مقصد' },
  DESTINATION_COMMENT: { en: 'Note for the recipient', fa: 'شرح برای صورت‌حساب مقصد' },
  SAVE_TO_DESTINATIONS: { en: 'Save this recipient', fa: 'ذخیره در مقصدها' },
  CANT_TRANSFER_TO_SAME_CARD: {
    en: 'You can’t send money to the card it comes from.',
    fa: 'کارت مبدأ و مقصد نمی‌توانند یکی باشند.',
  },
  CANT_TRANSFER_TO_SAME_DEPOSIT: {
    en: 'You can’t send money to the account it comes from.',
    fa: 'سپرده مبدأ و مقصد نمی‌توانند یکی باشند.',
  },
  SELECT_FINANCIAL_MANAGEMENT_FOR_REASON: {
    en: 'Between accounts of the same customer, choose “مدیریت نقدینگی” as the reason.',
    fa: 'برای انتقال بین سپرده‌های یک مشتری، گزینه «مدیریت نقدینگی» را در «بابت» انتخاب کنید.',
  },

  // How it is sent
  SELECT_TRANSFER_METHOD: { en: 'Choose how to send it', fa: 'روش انتقال را انتخاب کنید' },
  TRANSFER_METHOD: { en: 'Method', fa: 'روش انتقال' },
  SATNA: { en: 'SATNA', fa: 'ساتنا' },
  POL: { en: 'POL', fa: 'پل' },
  SATNA_MINIMUM_AMOUNT_DESCRIPTION: {
    en: 'From 1 billion rials. Arrives on the same working day.',
    fa: 'از 1 میلیارد ریال. در همان روز کاری واریز می‌شود.',
  },
  PAYA_ADDITIONAL_DESCRIPTION: {
    en: 'Up to 2 billion rials. Arrives with the next round of payments.',
    fa: 'تا 2 میلیارد ریال. در نوبت بعدی پایا واریز می‌شود.',
  },
  POL_ADDITIONAL_DESCRIPTION: {
    en: 'Up to 1 billion rials. Arrives at once.',
    fa: 'تا 1 میلیارد ریال. بلافاصله واریز می‌شود.',
  },
  TRANSACTION_FEE: { en: 'Fee', fa: 'کارمزد' },
  CARD_INFORMATION: { en: 'Card details', fa: 'اطلاعات کارت' },
  DYNAMIC_PIN: { en: 'One-time PIN', fa: 'رمز پویا' },
  RECEIVE_DYNAMIC_PIN: { en: 'Get PIN', fa: 'دریافت رمز پویا' },

  // What the receipts say of it
  COMMISSION_AMOUNT: { en: 'Fee', fa: 'کارمزد' },
  TRACKING_NUM: { en: 'Tracking number', fa: 'شماره پیگیری' },
  TRANSFER_ID: { en: 'Transfer number', fa: 'شناسه انتقال' },
  REFERENCE_ID: { en: 'Reference number', fa: 'شماره مرجع' },
  TRANSACTION_SERIAL: { en: 'Serial number', fa: 'شماره سریال' },
  TRANSACTION_STATUS: { en: 'Status', fa: 'وضعیت' },
  TRANSFER_ACCEPTED: { en: 'Accepted by the bank', fa: 'پذیرفته‌شده در بانک' },
  TRANSFER_SETTLED: { en: 'Arrived', fa: 'واریزشده به مقصد' },

  // Saved destinations
  ADD_SAVED_DESTINATION: { en: 'New recipient', fa: 'افزودن مقصد' },
  EDIT_SAVED_DESTINATION: { en: 'Edit recipient', fa: 'ویرایش مقصد' },
  SAVE_DESTINATION: { en: 'Save recipient', fa: 'ذخیره مقصد' },
  EDIT_DESTINATION: { en: 'Edit recipient', fa: 'ویرایش مقصد' },
  DELETE_DESTINATION: { en: 'Delete recipient', fa: 'حذف مقصد' },
  DELETE_DESTINATION_ALERT: {
    en: 'Delete this recipient from the list?',
    fa: 'این مقصد از فهرست حذف شود؟',
  },
  DESTINATION_TITLE: { en: 'Title', fa: 'عنوان مقصد' },
  DESTINATION_ERROR: { en: 'No owner was found for this number.', fa: 'صاحب این شماره پیدا نشد.' },
  DEPOSIT_NUM: { en: 'Account number', fa: 'شماره سپرده' },
  IBAN_: { en: 'IBAN', fa: 'شبا' },
  NO_DESTINATION_ADDED: { en: 'No recipient has been saved yet.', fa: 'هنوز مقصدی ذخیره نشده است.' },
  NO_DESTINATION_FOUND: { en: 'No matching recipients.', fa: 'مقصدی با این مشخصات پیدا نشد.' },

  // Groups
  GROUP_TRANSFER_FILE: { en: 'Group transfer from a file', fa: 'انتقال گروهی با فایل' },
  SELECT_TRANSFER_DETAILS: { en: 'Fill in the details of the transfer.', fa: 'جزئیات انتقال را مشخص کنید.' },
  PLEASE_ENTER_VALID_VALUES: { en: 'Please check the amount and the recipient.', fa: 'مبلغ و مقصد را بررسی کنید.' },
  USE_INTERNAL_TRANSFER_FOR_ORSANA_DEPOSITS: {
    en: 'This IBAN is at Bank Orsana: use an account-to-account transfer.',
    fa: 'این شبا متعلق به بانک اورسانا است؛ از انتقال سپرده به سپرده استفاده کنید.',
  },
  SELECT_CSV_WITH_IBANS: {
    en: 'Choose a CSV file with IBANs and amounts.',
    fa: 'یک فایل CSV شامل شماره شبا و مبلغ انتخاب کنید.',
  },
  SELECT_CSV_WITH_DEPOSITS: {
    en: 'Choose a CSV file with account numbers and amounts.',
    fa: 'یک فایل CSV شامل شماره سپرده و مبلغ انتخاب کنید.',
  },
  FILE_ABOVE_BALANCE: {
    en: 'The transfers of this file come to more than the account holds.',
    fa: 'جمع انتقال‌های این فایل بیشتر از موجودی سپرده است.',
  },
  SELECT_CSV_FILE: { en: 'CSV file', fa: 'فایل CSV' },
  TAP_TO_SELECT_CSV: { en: 'Choose a CSV file', fa: 'انتخاب فایل CSV' },
  CSV_UPLOAD_LIMITATION_DESC: {
    en: 'Two columns: the number of the destination, and the amount in rials.',
    fa: 'دو ستون: شماره مقصد و مبلغ به ریال.',
  },
  PLEASE_SELECT_CSV_FILE: { en: 'Please choose a CSV file.', fa: 'لطفاً یک فایل CSV انتخاب کنید.' },
  CANT_UPLOAD: { en: 'The file can’t be uploaded.', fa: 'بارگذاری فایل ممکن نیست.' },

  // The bank's refusals
  SERVER_OWNER_UNKNOWN: { en: 'No account with this number was found.', fa: 'حسابی با این شماره پیدا نشد.' },
  SERVER_METHOD_AMOUNT: {
    en: 'This amount can’t be sent by this method.',
    fa: 'این مبلغ با این روش قابل انتقال نیست.',
  },
  SERVER_REASON_UNKNOWN: { en: 'Please choose a reason from the list.', fa: 'علت انتقال را از فهرست انتخاب کنید.' },
  SERVER_BATCH_FILE_EMPTY: { en: 'There is no transfer in this file.', fa: 'در این فایل انتقالی وجود ندارد.' },
  SERVER_BATCH_ROW: { en: 'Transfer', fa: 'انتقال' },
  SERVER_BATCH_LINE: { en: 'Line', fa: 'سطر' },
  SERVER_BATCH_TWO_COLUMNS: {
    en: 'It needs two columns, the number of the destination and the amount.',
    fa: 'باید دو ستون داشته باشد: شماره مقصد و مبلغ.',
  },
  SERVER_BATCH_ALREADY_SENT: {
    en: 'These transfers have already been sent. Your statement shows them.',
    fa: 'این انتقال‌ها قبلاً ارسال شده‌اند و در صورت‌حساب شما دیده می‌شوند.',
  },
};
