/**
 * Holds the wording of shared controls, from the barcode scanner and colour field to the date
 * picker, uploads, the signature pad and the video player, as pairs of English and Persian. The
 * object is plain data that laterTexts spreads into one flat object with the texts of the other
 * areas, so its keys share a single namespace with theirs. If a key also occurs in a part spread
 * later, such as onboardingTexts, that part's wording replaces this one without an error. A key
 * repeated from an earlier part, such as ledgersTexts, is replaced by the one here.
 */
export const kitTexts = {
  // Containers and modals
  menuWithInvitation: { en: 'Menu, you have an invitation', fa: 'منو، یک دعوت‌نامه دارید' },
  barcodeSuccess: { en: 'Barcode scanned', fa: 'بارکد خوانده شد' },
  barcodeScanner: { en: 'Barcode scanner', fa: 'بارکدخوان' },
  barcodeUnsupported: { en: 'Barcodes can’t be scanned here.', fa: 'اینجا نمی‌توان بارکد خواند.' },
  barcodePermissionTitle: {
    en: 'To scan barcodes, Pelora needs access to your camera.',
    fa: 'برای خواندن بارکد، پلورا به دوربین شما دسترسی می‌خواهد.',
  },
  cameraPermissionToast: {
    en: 'Without access to the camera, no barcode can be scanned.',
    fa: 'بدون دسترسی به دوربین نمی‌توان بارکد خواند.',
  },
  download: { en: 'Download', fa: 'دانلود' },
  // Fields
  ADD: { en: 'Add', fa: 'افزودن' },
  chooseColor: { en: 'Choose a colour', fa: 'انتخاب رنگ' },
  color: { en: 'Colour code', fa: 'کد رنگ' },
  colorError: { en: 'Write the code like #6ab13d', fa: 'کد رنگ را مانند ‎#6ab13d بنویسید' },
  // Lists
  PRICE_LOWEST: { en: 'Lowest amount', fa: 'کمترین مبلغ' },
  PRICE_HIGHEST: { en: 'Highest amount', fa: 'بیشترین مبلغ' },
  AMOUNT_LOWEST: { en: 'Lowest amount', fa: 'کمترین مبلغ' },
  AMOUNT_HIGHEST: { en: 'Highest amount', fa: 'بیشترین مبلغ' },
  ONLY_IRANIAN_IBANS: {
    en: 'Only Iranian IBANs can be entered: they begin with IR.',
    fa: 'فقط شبای بانک‌های ایران را می‌توان وارد کرد که با IR شروع می‌شود.',
  },
  // Dates
  apply: { en: 'Apply', fa: 'اعمال' },
  today: { en: 'Today', fa: 'امروز' },
  tomorrow: { en: 'Tomorrow', fa: 'فردا' },
  nextWeek: { en: 'Next week', fa: 'هفته بعد' },
  previousMonth: { en: 'Previous month', fa: 'ماه قبل' },
  nextMonth: { en: 'Next month', fa: 'ماه بعد' },
  SELECT_DATE: { en: 'Pick a date', fa: 'انتخاب تاریخ' },
  SELECT_MONTH: { en: 'Pick a month', fa: 'انتخاب ماه' },
  SELECT_YEAR: { en: 'Pick a year', fa: 'انتخاب سال' },
  YEAR: { en: 'Year', fa: 'سال' },
  MONTH: { en: 'Month', fa: 'ماه' },
  DAY: { en: 'Day', fa: 'روز' },
  yearOutOfRange: { en: 'The year must be between 1300 and 1500', fa: 'سال باید بین 1300 تا 1500 باشد' },
  monthOutOfRange: { en: 'The month must be between 01 and 12', fa: 'ماه باید بین 01 تا 12 باشد' },
  dayOutOfRange: { en: 'The day must be between 01 and 31', fa: 'روز باید بین 01 تا 31 باشد' },
  monthHas30Days: { en: 'This month has 30 days', fa: 'این ماه 30 روز دارد' },
  monthHas29Days: { en: 'This month has 29 days in this year', fa: 'این ماه در این سال 29 روز دارد' },
  // Pictures, attachments and videos
  cantUpload: {
    en: 'This file couldn’t be sent. Try again or choose another one.',
    fa: 'این فایل ارسال نشد. دوباره تلاش کنید یا فایل دیگری انتخاب کنید.',
  },
  // "This file is too large. The limit is 20 MB"
  FILE_TOO_LARGE: { en: 'This file is too large.', fa: 'این فایل خیلی بزرگ است.' },
  LARGEST_FILE: { en: 'The limit is', fa: 'حداکثر' },
  MEGABYTES: { en: 'MB', fa: 'مگابایت' },
  PICTURE_NOT_REMOVED: {
    en: 'The picture couldn’t be removed. Try again.',
    fa: 'عکس حذف نشد. دوباره تلاش کنید.',
  },
  // For forms that close all the same: a second try would enter the record twice.
  FILE_NOT_SAVED: {
    en: 'One picture or file couldn’t be saved. Everything else is saved.',
    fa: 'یک عکس یا فایل ذخیره نشد؛ بقیه ذخیره می‌شود.',
  },
  UPLOAD_LIMITATION_DESC: {
    en: 'Large pictures are made smaller before they’re sent.',
    fa: 'عکس‌های بزرگ پیش از ارسال کوچک می‌شوند.',
  },
  MAX_ATTACHMENT_COUNT_REACHED: {
    en: 'No more files can be added. Remove one first.',
    fa: 'فایل بیشتری نمی‌توان افزود. ابتدا یکی را حذف کنید.',
  },
  REQUEST_PERMISSION: { en: 'Your permission is needed', fa: 'اجازه شما لازم است' },
  cameraPermissionTitle: {
    en: 'To take a picture, Pelora needs access to your camera.',
    fa: 'برای گرفتن عکس، پلورا به دوربین شما دسترسی می‌خواهد.',
  },
  allow: { en: 'Allow', fa: 'اجازه می‌دهم' },
  continue: { en: 'Continue', fa: 'ادامه' },
  GALLERY: { en: 'Gallery', fa: 'گالری' },
  CAMERA: { en: 'Camera', fa: 'دوربین' },
  draw: { en: 'Draw it', fa: 'کشیدن با انگشت' },
  ATTACHMENT: { en: 'Attachment', fa: 'پیوست' },
  sketchSignature: { en: 'Sign with your finger', fa: 'با انگشت امضا کنید' },
  clearDrawing: { en: 'Start over', fa: 'از نو' },
  signatureError: {
    en: 'The drawing couldn’t be saved. Please try again.',
    fa: 'طرح ذخیره نشد. دوباره تلاش کنید.',
  },
  save: { en: 'Save', fa: 'ذخیره' },
  COPIED: { en: 'Copied', fa: 'کپی شد' },
  removePicture: { en: 'Remove picture', fa: 'حذف عکس' },
  PDF_NOT_SHOWN: {
    en: 'This browser can’t show the document. Please download it to read it.',
    fa: 'این مرورگر نمی‌تواند سند را نشان دهد. برای خواندن، آن را دانلود کنید.',
  },
  viewFile: { en: 'View', fa: 'مشاهده' },
  pauseVideo: { en: 'Pause', fa: 'توقف' },
  videoPosition: { en: 'Position in the video', fa: 'جای پخش ویدیو' },
  showVideoControls: { en: 'Show or hide the controls', fa: 'نمایش یا پنهان کردن دکمه‌ها' },
  enterFullScreen: { en: 'Full screen', fa: 'تمام‌صفحه' },
  leaveFullScreen: { en: 'Leave full screen', fa: 'خروج از تمام‌صفحه' },
};
