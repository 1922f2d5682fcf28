/** Texts of the tabs and the start-up gates. */
export const gateTexts = {
  dashboard: { en: 'Home', fa: 'خانه' },
  home: { en: 'Main page', fa: 'صفحه اصلی' },
  SHOP: { en: 'Shop', fa: 'فروشگاه' },
  BANK: { en: 'Bank', fa: 'بانک' },
  IPG: { en: 'Gateway', fa: 'درگاه' },
  accounting: { en: 'Accounting', fa: 'حسابداری' },
  COMING_SOON: { en: 'Coming soon', fa: 'به‌زودی' },
  AREA_COMING_SOON: { en: 'This part of Pelora is on its way.', fa: 'این بخش پلورا در راه است.' },
  login: { en: 'Sign in', fa: 'ورود' },
  sessionExpired: { en: 'You have been signed out', fa: 'از حساب خود خارج شده‌اید' },
  sessionExpiredDescription: {
    en: 'For your safety, please sign in again.',
    fa: 'برای امنیت شما لازم است دوباره وارد شوید.',
  },
  NETWORK_ACCESS_ERROR: { en: 'Pelora can’t be reached', fa: 'ارتباط با پلورا برقرار نشد' },
  CHECK_YOUR_INTERNET: { en: '• Check your internet connection.', fa: '• اتصال اینترنت خود را بررسی کنید.' },
  DISABLE_YOUR_VPN: { en: '• If you use a VPN, turn it off.', fa: '• اگر فیلترشکن دارید، آن را خاموش کنید.' },
  PELORA_SERVERS_MAYBE_DOWN: {
    en: '• Our servers may be busy. Please try again in a few minutes.',
    fa: '• شاید سرورهای ما در دسترس نباشند. چند دقیقه دیگر دوباره تلاش کنید.',
  },
  RETRY: { en: 'Try again', fa: 'تلاش دوباره' },
  CHAT_WITH_SUPPORT: { en: 'Chat with support', fa: 'گفت‌وگو با پشتیبانی' },
  UPDATE_AVAILABLE_TITLE: { en: 'A new version is here', fa: 'نسخه جدید پلورا آماده است' },
  UPDATE_AVAILABLE_DESCRIPTION: {
    en: 'Update Pelora to get the latest improvements.',
    fa: 'برای استفاده از تازه‌ترین بهبودها، پلورا را به‌روز کنید.',
  },
  RESTART_FOR_UPDATE: {
    en: 'Pelora opens again with it. If you are writing something, save it first.',
    fa: 'پلورا با آن دوباره باز می‌شود. اگر چیزی می‌نویسید، اول ذخیره‌اش کنید.',
  },
  UPDATE_NOW: { en: 'Update now', fa: 'به‌روزرسانی' },
  STORAGE_WRITE_FAILED: {
    en: 'Your device couldn’t save your settings. Free some space and open Pelora again.',
    fa: 'دستگاه نتوانست تنظیمات شما را ذخیره کند. کمی فضا خالی کنید و پلورا را دوباره باز کنید.',
  },
};
