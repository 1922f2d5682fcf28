/** Texts of the app's settings, the user's devices and the rules. */
export const settingsTexts = {
  preferences: { en: 'App settings', fa: 'تنظیمات برنامه' },
  useBiometrics: { en: 'Fingerprint or face', fa: 'اثر انگشت یا چهره' },
  biometricsDescription: {
    en: 'Asked for every time you open Pelora.',
    fa: 'هر بار که پلورا را باز می‌کنید پرسیده می‌شود.',
  },
  darkMode: { en: 'Dark theme', fa: 'حالت تیره' },
  darkModeDescription: { en: 'Easier on the eyes in the dark.', fa: 'در تاریکی چشم را کمتر خسته می‌کند.' },
  appLanguage: { en: 'Language', fa: 'زبان برنامه' },
  appLanguageDescription: { en: 'Menus, messages and dates.', fa: 'زبان منوها، پیام‌ها و تاریخ‌ها.' },
  SHOULD_RESTART_DESCRIPTION: {
    en: 'The app has to restart to lay out its pages for this language.',
    fa: 'برای چیدن صفحه‌ها به این زبان، برنامه باید دوباره باز شود.',
  },
  RESTART: { en: 'Restart', fa: 'باز کردن دوباره' },

  // Devices
  DEVICES: { en: 'Devices', fa: 'دستگاه‌ها' },
  THIS_DEVICE: { en: 'This device', fa: 'این دستگاه' },
  TERMINATE_DEVICE: { en: 'Sign out', fa: 'خروج از حساب' },

  // Rules
  PELORA_RULES: { en: 'Terms of use', fa: 'قوانین پلورا' },
  PELORA_PAY_RULES: { en: 'PeloraPay terms', fa: 'قوانین پلوراپی' },
  OPEN_ACCOUNT_RULES: { en: 'Account opening terms', fa: 'قوانین افتتاح حساب' },
};
