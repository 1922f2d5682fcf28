/** The central registry of cheques. Its codes are keys, too. */
export const sayadTexts = {
  SAYAD_ID: { en: 'Sayad ID', fa: 'شناسه صیاد' },
  SAYAD_ID_DESCRIPTION: {
    en: 'The 16 digits that are printed on the cheque.',
    fa: 'شناسه 16 رقمی چاپ‌شده روی چک را وارد کنید.',
  },
  SAYAD_ID_NOT_IN_CODE: {
    en: 'This code holds no Sayad ID. Please type it.',
    fa: 'شناسه صیاد در این کد نیست. لطفاً آن را وارد کنید.',
  },
  INQUIRE_SAYAD: { en: 'Look up', fa: 'استعلام چک' },
  VERIFY_INFORMATION: { en: 'Check the details', fa: 'بررسی اطلاعات' },
  VERIFY_INFORMATION_DESCRIPTION: {
    en: 'Please make sure that everything is right.',
    fa: 'لطفاً از درستی اطلاعات زیر مطمئن شوید.',
  },
  VERIFY_INFO: { en: 'Confirm details', fa: 'تایید اطلاعات' },

  // Whom a cheque is for
  CHEQUE_RECIPIENTS: { en: 'Recipients', fa: 'گیرندگان چک' },
  CHEQUE_RECIPIENTS_DESCRIPTION: {
    en: 'Add everyone the cheque is made out to.',
    fa: 'همه گیرندگان چک را اضافه کنید.',
  },
  PERSONALITY_TYPE: { en: 'Person or company', fa: 'نوع شخصیت' },
  NATIONALITY: { en: 'Nationality', fa: 'تابعیت' },
  PERSIAN: { en: 'Iranian', fa: 'ایرانی' },
  FOREIGN_NATIONALITY: { en: 'Foreign', fa: 'اتباع خارجی' },
  RECEIVER_NAME: { en: 'Name', fa: 'نام گیرنده' },
  ACTUAL_NATIONAL_ID: { en: 'National code', fa: 'کد ملی' },
  LEGAL_NATIONAL_ID: { en: 'National ID of the company', fa: 'شناسه ملی شرکت' },
  PERVASIVE_ID: { en: 'Foreigner’s ID', fa: 'کد فراگیر اتباع' },

  // The cheque
  CHEQUE_INFO: { en: 'The cheque', fa: 'اطلاعات چک' },
  CHEQUE_INFO_DESCRIPTION: {
    en: 'Enter what is written on the cheque.',
    fa: 'اطلاعات نوشته‌شده روی چک را وارد کنید.',
  },
  CHEQUE_AMOUNT: { en: 'Amount', fa: 'مبلغ چک' },
  CHEQUE_DUE_DATE: { en: 'Due date', fa: 'تاریخ سررسید' },
  CHEQUE_DESCRIPTION: { en: 'Description', fa: 'شرح چک' },
  BANK_CODE: { en: 'Bank code', fa: 'کد بانک' },
  BRANCH_CODE: { en: 'Branch code', fa: 'کد شعبه' },
  CHEQUE_TYPE: { en: 'Cheque type', fa: 'نوع چک' },
  CHEQUE_STATUS: { en: 'Status', fa: 'وضعیت چک' },
  SOURCE_IBAN: { en: 'Drawn on', fa: 'شبای حساب مبدأ' },
  GUARANTEE_STATUS: { en: 'Guarantee', fa: 'وضعیت ضمانت' },
  CHEQUE_LOCKED: { en: 'Locked', fa: 'قفل شده' },
  SERIAL_NUMBER: { en: 'Serial number', fa: 'شماره سریال' },
  SERIES_NUMBER: { en: 'Series number', fa: 'شماره سری' },
  REASON_CODE: { en: 'Reason code', fa: 'کد علت' },

  // The registry's codes
  true: { en: 'Yes', fa: 'بله' },
  false: { en: 'No', fa: 'خیر' },
  CHEQUE_TYPE_NORMAL: { en: 'Ordinary', fa: 'عادی' },
  CHEQUE_TYPE_GUARANTEED: { en: 'Guaranteed', fa: 'تضمینی' },
  CHEQUE_WAITING: { en: 'Waiting to be accepted', fa: 'در انتظار تایید گیرنده' },
  CHEQUE_WAITING_FOR_OTHERS: {
    en: 'Accepted by you, waiting for the others',
    fa: 'شما تایید کرده‌اید؛ در انتظار دیگر گیرندگان',
  },
  CHEQUE_ACCEPTED: { en: 'Accepted', fa: 'تاییدشده' },
  CHEQUE_WITH_ISSUER: { en: 'Back with the issuer', fa: 'نزد صادرکننده' },
  CHEQUE_NOT_GUARANTEED: { en: 'None', fa: 'بدون ضمانت' },

  // Registering
  REGISTER_CHEQUE: { en: 'Register', fa: 'ثبت چک' },
  CHEQUE_REGISTERED_SUCCESSFULLY: { en: 'Cheque registered', fa: 'چک ثبت شد' },

  // Handing on
  CHEQUE_TRANSFER_DESCRIPTION: { en: 'What is it for?', fa: 'بابت انتقال' },
  TRANSFER_CHEQUE: { en: 'Transfer cheque', fa: 'انتقال چک' },
  CHEQUE_TRANSFERRED_SUCCESSFULLY: { en: 'Cheque transferred', fa: 'چک منتقل شد' },

  // Accepting
  ACCEPT_SAYAD: { en: 'Accept cheque', fa: 'تایید چک' },
  ACCEPT_SAYAD_ALERT: {
    en: 'You confirm that you have received this cheque as it is shown here.',
    fa: 'با تایید، دریافت این چک را با همین اطلاعات می‌پذیرید.',
  },
  REJECT_CHEQUE: { en: 'Reject', fa: 'رد چک' },
  REJECT_SAYAD: { en: 'Reject cheque', fa: 'رد چک' },
  REJECT_SAYAD_ALERT: {
    en: 'The cheque goes back to whoever gave it to you.',
    fa: 'چک به کسی که آن را به شما داده است برمی‌گردد.',
  },
  CHEQUE_ACCEPTED_SUCCESSFULLY: { en: 'Cheque accepted', fa: 'چک تایید شد' },
  CHEQUE_REJECTED_SUCCESSFULLY: { en: 'Cheque rejected', fa: 'چک رد شد' },

  // Looking up
  SAYAD_CHECK_INQUIRY_SOURCE: { en: 'What is your role in it?', fa: 'نقش شما در این چک چیست؟' },
  I_ISSUED_THE_CHEQUE: { en: 'I wrote the cheque', fa: 'من صادرکننده چک هستم' },
  I_RECEIVED_THE_CHEQUE: { en: 'I received the cheque', fa: 'من گیرنده چک هستم' },

  // Giving back
  RETURN_DESCRIPTION: { en: 'Why are you returning it?', fa: 'علت عودت' },
  RETURN_SAYAD_ALERT: {
    en: 'The cheque goes back to whoever gave it to you, and you’ll no longer hold it.',
    fa: 'چک به کسی که آن را به شما داده است برمی‌گردد و دیگر در اختیار شما نخواهد بود.',
  },
  RETURN_CHEQUE: { en: 'Return', fa: 'عودت چک' },
  CHEQUE_RETURNED_SUCCESSFULLY: { en: 'Cheque returned', fa: 'چک عودت داده شد' },

  // The registry's refusals
  SERVER_SAYAD_ID_WRONG: { en: 'A Sayad ID has 16 digits.', fa: 'شناسه صیاد 16 رقم دارد.' },
  SERVER_SAYAD_NOT_REGISTERED: { en: 'This cheque isn’t registered.', fa: 'این چک ثبت نشده است.' },
  SERVER_SAYAD_ALREADY_REGISTERED: {
    en: 'This cheque is already registered.',
    fa: 'این چک از قبل ثبت شده است.',
  },
  SERVER_SAYAD_RECEIVERS_WRONG: {
    en: 'Each recipient needs a name and an ID.',
    fa: 'هر گیرنده باید نام و شناسه داشته باشد.',
  },
  SERVER_SAYAD_NOT_ISSUER: { en: 'You didn’t write this cheque.', fa: 'شما صادرکننده این چک نیستید.' },
  SERVER_SAYAD_NOT_HOLDER: { en: 'You don’t hold this cheque.', fa: 'این چک در اختیار شما نیست.' },
  SERVER_SAYAD_NOT_ACCEPTED: { en: 'Please accept the cheque first.', fa: 'ابتدا چک را تایید کنید.' },
  SERVER_SAYAD_ALREADY_ACCEPTED: {
    en: 'You’ve already accepted this cheque.',
    fa: 'این چک را از قبل تایید کرده‌اید.',
  },
};
