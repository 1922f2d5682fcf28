/** Becoming a customer of the bank by a request that its staff reviews. */
export const onboardingTexts = {
  // The beginning
  OPENING_NEW_ACCOUNT: { en: 'Open a new account', fa: 'افتتاح حساب جدید' },
  OPENING_NEW_ACCOUNT_TAKES_EIGHT_MINS: {
    en: 'It takes about eight minutes.',
    fa: 'حدود هشت دقیقه زمان می‌برد.',
  },
  SEND_DOCUMENTS: { en: 'Send your identity documents', fa: 'ارسال مدارک' },
  COMPLETE_USER_INFO: { en: 'Tell the bank about yourself', fa: 'تکمیل اطلاعات شخصی' },
  OPEN_PELORA_INDIVIDUAL_DEPOSIT: { en: 'Your Pelora bank account is opened', fa: 'افتتاح سپرده شخصی پلورا' },
  CREATE_ACCOUNT: { en: 'Create your bank username', fa: 'ساخت حساب کاربری بانک' },
  TERMS_AND_CONDITIONS: { en: 'Terms and conditions', fa: 'شرایط و قوانین افتتاح حساب' },
  I_HAVE_READ_AND_ACCEPTED: { en: '– I have read and accept them', fa: 'را خوانده‌ام و می‌پذیرم' },
  BUSINESS_DEPOSIT: { en: 'For a company', fa: 'سپرده حقوقی' },
  INDIVIDUAL_DEPOSIT: { en: 'For myself', fa: 'سپرده شخصی' },

  // What the reviewer has rejected
  PERSONAL_INFORMATION: { en: 'Personal information', fa: 'اطلاعات شخصی' },
  MOBILE_VERIFICATION: { en: 'Mobile number', fa: 'تایید شماره موبایل' },
  ACCOUNT_TYPE_AND_DOCUMENTS: { en: 'Identity documents', fa: 'مدارک شناسایی' },
  SIGNATURE: { en: 'Signature', fa: 'امضا' },
  VIDEO_VERIFICATION: { en: 'Identity video', fa: 'ویدیوی احراز هویت' },
  REQUEST_REJECTED_IN_FOLLOWING_STEPS: {
    en: 'These parts need to be done again',
    fa: 'این بخش‌ها باید دوباره انجام شود',
  },
  REQUEST_RESUBMITTED_SUCCESSFULLY: {
    en: 'Your request was sent again',
    fa: 'درخواست شما دوباره ارسال شد',
  },
  EDIT: { en: 'Edit', fa: 'ویرایش' },
  ERROR_SENDING_OTP: { en: 'The code couldn’t be sent. Please try again.', fa: 'کد ارسال نشد. دوباره تلاش کنید.' },
  YOUR_REQUEST_HAS_BEEN_SUBMITTED_AND_WE_WILL_NOTIFY_YOU: {
    en: 'Your request has been sent. We’ll let you know as soon as it has been reviewed.',
    fa: 'درخواست شما ارسال شد. به‌محض بررسی به شما خبر می‌دهیم.',
  },

  // Name and number
  ENTER_PERSONAL_INFORMATION: {
    en: 'Enter everything exactly as it appears in your identity documents.',
    fa: 'اطلاعات را همان‌طور که در مدارک شناسایی آمده وارد کنید.',
  },
  FIRST_NAME_FA: { en: 'First name, in Persian', fa: 'نام (فارسی)' },
  LAST_NAME_FA: { en: 'Last name, in Persian', fa: 'نام خانوادگی (فارسی)' },
  ENTER_FIRST_NAME: { en: 'Enter your first name.', fa: 'نام خود را وارد کنید.' },
  ENTER_LAST_NAME: { en: 'Enter your last name.', fa: 'نام خانوادگی خود را وارد کنید.' },
  ENTER_VALID_NATIONAL_CODE: { en: 'A national code has 10 digits.', fa: 'کد ملی 10 رقم دارد.' },
  MOBILE_NUMBER: { en: 'Mobile number', fa: 'شماره موبایل' },
  ENTER_MOBILE_NUMBER: {
    en: 'Enter your mobile number, and we’ll send you a code.',
    fa: 'شماره موبایل خود را وارد کنید تا کد تایید برایتان ارسال شود.',
  },
  SEND_CODE: { en: 'Send code', fa: 'ارسال کد' },
  ENTER_VALID_PHONE_NUMBER: { en: 'Enter the whole number.', fa: 'شماره را کامل وارد کنید.' },

  // More about the person
  USER_ADDITIONAL_INFO: { en: 'More about you', fa: 'اطلاعات تکمیلی' },
  FIRST_NAME_EN: { en: 'First name, in Latin letters', fa: 'نام (لاتین)' },
  LAST_NAME_EN: { en: 'Last name, in Latin letters', fa: 'نام خانوادگی (لاتین)' },
  FATHER_NAME_EN: { en: 'Father’s name, in Latin letters', fa: 'نام پدر (لاتین)' },
  ENTER_FIRST_NAME_EN: { en: 'Use Latin letters only.', fa: 'نام را با حروف لاتین بنویسید.' },
  ENTER_LAST_NAME_EN: { en: 'Use Latin letters only.', fa: 'نام خانوادگی را با حروف لاتین بنویسید.' },
  ENTER_FATHER_NAME_EN: { en: 'Use Latin letters only.', fa: 'نام پدر را با حروف لاتین بنویسید.' },
  BIRTH_DATE: { en: 'Date of birth (Persian calendar)', fa: 'تاریخ تولد (شمسی)' },
  USER_MUST_BE_18_OR_OLDER: {
    en: 'You must be at least 18 to open an account.',
    fa: 'برای افتتاح حساب باید دست‌کم 18 سال داشته باشید.',
  },
  FIXED_LINE_NUMBER_WITH_CITY_CODE_HELPER_TEXT: { en: 'For example 02188776655', fa: 'مثلاً 02188776655' },
  MARITAL_STATUS: { en: 'Marital status', fa: 'وضعیت تاهل' },
  STATUS_SINGLE: { en: 'Single', fa: 'مجرد' },
  STATUS_MARRIED: { en: 'Married', fa: 'متاهل' },
  CITY: { en: 'City', fa: 'شهر' },
  POSTAL_CODE: { en: 'Postal code', fa: 'کد پستی' },
  ENTER_VALID_POSTAL_CODE: { en: 'A postal code has 10 digits.', fa: 'کد پستی 10 رقم دارد.' },
  ENTER_ADDRESS: { en: 'Enter your address.', fa: 'نشانی خود را وارد کنید.' },
  OPEN_BANK_ACCOUNT_VERIFICATION_ACCEPT: {
    en: 'I agree to the bank checking these details.',
    fa: 'می‌پذیرم که بانک درستی این اطلاعات را بررسی کند.',
  },
  PLEASE_FILL_ALL_FIELDS_CORRECTLY: { en: 'Please fill in all fields correctly.', fa: 'همه موارد را درست پر کنید.' },
  PLEASE_ACCEPT_VERIFICATION: {
    en: 'Please agree to the bank checking your details.',
    fa: 'بررسی اطلاعات توسط بانک را بپذیرید.',
  },

  // Identity papers
  OPENING_ACCOUNT_DOCUMENT_TYPE: { en: 'Which document do you have?', fa: 'کدام مدرک را دارید؟' },
  OPENING_ACCOUNT_DOCUMENT_TYPE_DESCRIPTION: {
    en: 'You can open an account with either one.',
    fa: 'با هر یک از این دو می‌توانید حساب باز کنید.',
  },
  OPEN_ACCOUNT_WITH_SMART_IDENTITY_CARD: { en: 'Smart national card', fa: 'کارت ملی هوشمند' },
  SMART_IDENTITY_CARD_DESCRIPTION: {
    en: 'You’ll take a picture of its front and its back.',
    fa: 'از روی کارت و پشت آن عکس می‌گیرید.',
  },
  OPEN_ACCOUNT_WITH_IDENTITY_CARD_RECEIPT: { en: 'Receipt for a national card', fa: 'رسید کارت ملی هوشمند' },
  IDENTITY_CARD_RECEIPT_DESCRIPTION: {
    en: 'You’ll enter its number and take a picture of the first page of your birth certificate.',
    fa: 'شماره رسید را وارد می‌کنید و از صفحه اول شناسنامه عکس می‌گیرید.',
  },
  UPLOAD_DOCUMENTS: { en: 'Identity documents', fa: 'ارسال مدارک شناسایی' },
  UPLOAD_DOCUMENTS_DESCRIPTION: {
    en: 'Everything in the pictures must be readable.',
    fa: 'همه نوشته‌ها باید در عکس خوانا باشند.',
  },
  NATIONAL_CARD_SERIAL_NUMBER: { en: 'Serial number, on the back of the card', fa: 'شماره سریال پشت کارت ملی' },
  NATIONAL_CARD_RECEIPT_TRACKING_NUMBER: { en: 'Tracking number of the receipt', fa: 'شماره پیگیری رسید' },
  IDENTITY_CARD_FRONT: { en: 'Front of the card', fa: 'روی کارت ملی' },
  IDENTITY_CARD_BACK: { en: 'Back of the card', fa: 'پشت کارت ملی' },
  BIRTH_CERTIFICATE_FIRST_PAGE: { en: 'First page of the birth certificate', fa: 'صفحه اول شناسنامه' },
  PLEASE_UPLOAD_BOTH_IMAGES: { en: 'Both sides of the card are needed.', fa: 'عکس هر دو طرف کارت لازم است.' },
  PLEASE_UPLOAD_IMAGE: { en: 'The picture is missing.', fa: 'عکس را اضافه کنید.' },
  ENTER_NATIONAL_CARD_SERIAL_NUMBER: { en: 'Enter the serial number.', fa: 'شماره سریال کارت را وارد کنید.' },
  ENTER_NATIONAL_CARD_RECEIPT_NUMBER: { en: 'Enter the tracking number.', fa: 'شماره پیگیری رسید را وارد کنید.' },
  UPLOAD_FAILED: { en: 'It couldn’t be sent. Please try again.', fa: 'ارسال نشد. دوباره تلاش کنید.' },
  TAKE_PICTURE: { en: 'Take the picture', fa: 'گرفتن عکس' },

  // Signature
  CREATE_SIGNATURE: { en: 'Your signature', fa: 'امضای شما' },
  CREATE_SIGNATURE_DESCRIPTION: {
    en: 'Draw it with your finger, or take a picture of it.',
    fa: 'با انگشت امضا کنید یا از امضای خود عکس بگیرید.',
  },
  PLEASE_CREATE_SIGNATURE: { en: 'The signature is missing.', fa: 'امضای خود را اضافه کنید.' },
  SIGNATURE_ERROR: { en: 'The signature couldn’t be sent. Please try again.', fa: 'امضا ارسال نشد. دوباره تلاش کنید.' },

  // The video
  VIDEO_INSTRUCTIONS_TITLE: { en: 'A short video', fa: 'ویدیوی احراز هویت' },
  VIDEO_INSTRUCTION_1: {
    en: 'Go to a quiet and well-lit place.',
    fa: 'به جایی آرام و روشن بروید.',
  },
  VIDEO_INSTRUCTION_2: {
    en: 'Hold the phone so that your whole face can be seen, without glasses or a mask.',
    fa: 'گوشی را طوری بگیرید که تمام صورتتان بدون عینک و ماسک دیده شود.',
  },
  VIDEO_INSTRUCTION_3: {
    en: 'The recording starts by itself. Read the sentence on the screen aloud, within 30 seconds.',
    fa: 'ضبط خودبه‌خود شروع می‌شود. متن روی صفحه را در 30 ثانیه بلند بخوانید.',
  },
  VIDEO_INSTRUCTION_4: {
    en: 'Then press the tick. You can watch the video before you send it.',
    fa: 'در پایان دکمه تایید را بزنید. پیش از ارسال می‌توانید ویدیو را ببینید.',
  },
  GENERATION_FAILED: {
    en: 'The sentence for the video didn’t arrive. Please try again.',
    fa: 'متن ویدیو دریافت نشد. دوباره تلاش کنید.',
  },
  CHECKING_PERMISSIONS: { en: 'Getting the camera ready…', fa: 'در حال آماده‌سازی دوربین…' },
  CAMERA_AND_MICROPHONE_PERMISSION_REQUIRED: {
    en: 'For the video, Pelora needs your camera and microphone.',
    fa: 'برای ضبط ویدیو، پلورا به دوربین و میکروفون دسترسی می‌خواهد.',
  },
  CAMERA_PERMISSION_REQUIRED: {
    en: 'For the video, Pelora needs your camera.',
    fa: 'برای ضبط ویدیو، پلورا به دوربین دسترسی می‌خواهد.',
  },
  MICROPHONE_PERMISSION_REQUIRED: {
    en: 'For the video, Pelora needs your microphone.',
    fa: 'برای ضبط ویدیو، پلورا به میکروفون دسترسی می‌خواهد.',
  },
  GRANT_PERMISSION: { en: 'Allow', fa: 'اجازه می‌دهم' },
  RECORDING: { en: 'Recording', fa: 'در حال ضبط' },
  VIDEO_READ_TEXT_PLACEHOLDER: { en: 'Read this aloud, in Persian:', fa: 'این متن را بلند بخوانید:' },
  FINISH_RECORDING: { en: 'Finish recording', fa: 'پایان ضبط' },
  VIDEO_TIME_UP: { en: 'The time is up. Please try again.', fa: 'زمان تمام شد. دوباره تلاش کنید.' },
  VIDEO_RECORDING_ERROR: { en: 'The video couldn’t be recorded.', fa: 'ویدیو ضبط نشد.' },
  VIDEO_PREVIEW: { en: 'Your video', fa: 'بازبینی ویدیو' },
  VIDEO_PREVIEW_DESCRIPTION: {
    en: 'Can your face be seen and every word be heard? If not, record it again.',
    fa: 'اگر صورتتان دیده نمی‌شود یا صدایتان واضح نیست، دوباره ضبط کنید.',
  },
  NO_VIDEO_AVAILABLE: { en: 'There is no video.', fa: 'ویدیویی وجود ندارد.' },
};
