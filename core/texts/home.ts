/** Texts of the home screen, its sheets and its quick actions. */
export const homeTexts = {
  // Banners and prompts
  OPEN_BANK_ACCOUNT: { en: 'Open a bank account', fa: 'افتتاح حساب بانکی' },
  PELORA: { en: 'Pelora', fa: 'پلورا' },

  // Quick actions
  INCOME_EXPENSE_MANAGEMENT: { en: 'Income and expenses', fa: 'درآمد و هزینه' },
  incomes: { en: 'Other income', fa: 'سایر درآمدها' },
  expenses: { en: 'Expenses', fa: 'هزینه‌ها' },

  // Key figures
  HOME_FIGURES: { en: 'At a glance', fa: 'در یک نگاه' },
  VIEW_ALL: { en: 'See all', fa: 'مشاهده همه' },

  // Dues
  DUES_CALENDAR: { en: 'Due dates', fa: 'تقویم سررسیدها' },
  NOTHING_DUE_ON_DAY: { en: 'Nothing is due on this day.', fa: 'این روز سررسیدی ندارد.' },
  willExpire: { en: 'Expires', fa: 'اعتبار تا' },
  wasExpired: { en: 'Expired', fa: 'پایان اعتبار:' },

  // Loans against coins
  LOAN: { en: 'Loan', fa: 'وام' },
  MY_COINS: { en: 'My coins', fa: 'سکه‌های من' },
  HISTORY: { en: 'History', fa: 'تاریخچه' },
  INSTALLMENTS: { en: 'Instalments', fa: 'اقساط' },
  REQUESTS: { en: 'Requests', fa: 'درخواست‌ها' },
  LOAN_REQUEST_DESCRIPTION: {
    en: 'With the coins you collect in Pelora, you can get a loan. Choose one to see its terms.',
    fa: 'با سکه‌هایی که در پلورا جمع می‌کنید، می‌توانید وام بگیرید. یکی را انتخاب کنید تا شرایطش را ببینید.',
  },
  LOAN_TYPE_1_TEXT: { en: 'Working capital loan', fa: 'وام سرمایه در گردش' },
  LOAN_TYPE_2_TEXT: { en: 'Equipment loan', fa: 'وام خرید تجهیزات' },
  LOAN_TYPE_3_TEXT: { en: 'Business growth loan', fa: 'وام توسعه کسب‌وکار' },
  REMAINING_INSTALLMENTS: { en: 'Still to pay', fa: 'مانده اقساط' },
  PAY_AT_ONCE: { en: 'Pay all at once', fa: 'تسویه یک‌جا' },
  UNPAID_INSTALLMENTS: { en: 'Unpaid instalments', fa: 'اقساط پرداخت‌نشده' },
  PAID_INSTALLMENTS: { en: 'Paid instalments', fa: 'اقساط پرداخت‌شده' },
  INSTALLMENT: { en: 'Instalment', fa: 'قسط' },
  SEVERAL_INSTALLMENTS: { en: 'Instalments', fa: 'قسط' },
  PAY: { en: 'Pay', fa: 'پرداخت' },
  REQUEST_DATE: { en: 'Requested on', fa: 'تاریخ درخواست' },
  TRACKING: { en: 'Track', fa: 'پیگیری' },
  COIN_HISTORY: { en: 'Coin history', fa: 'تاریخچه سکه‌ها' },
  NO_COIN_HISTORY: { en: 'No coins yet.', fa: 'هنوز سکه‌ای نگرفته‌اید.' },

  // Asking for a loan
  REQUEST_LOAN: { en: 'Request a loan', fa: 'درخواست وام' },
  AVAILABLE_COINS: { en: 'Your coins', fa: 'سکه‌های شما' },
  SELECT_LOAN_AMOUNT: { en: 'How much do you need?', fa: 'چه مبلغی لازم دارید؟' },
  SELECT_LOAN_INSTALLMENTS: { en: 'In how many instalments?', fa: 'در چند قسط پس می‌دهید؟' },
  REQUEST: { en: 'Request', fa: 'درخواست' },
  TOTAL_INSTALLMENT: { en: 'Total to pay back', fa: 'مجموع بازپرداخت' },
  REQUIRED_COINS: { en: 'Coins needed', fa: 'سکه لازم' },
  LOAN_RECEIVE_REQUIREMENTS: { en: 'Requirements for this loan', fa: 'شرایط دریافت وام' },
  LOAN_RECEIVE_REQUIREMENTS_DESCRIPTION_1: {
    en: 'Your credit record is checked first, for a small fee.',
    fa: 'ابتدا اعتبار شما با هزینه‌ای اندک بررسی می‌شود.',
  },
  LOAN_RECEIVE_REQUIREMENTS_DESCRIPTION_2: {
    en: 'The coins the loan needs are taken when you receive it.',
    fa: 'سکه‌های لازم هنگام دریافت وام کم می‌شوند.',
  },
  LOAN_RECEIVE_REQUIREMENTS_DESCRIPTION_3: {
    en: 'You need an account with the partner bank.',
    fa: 'باید در بانک همکار سپرده داشته باشید.',
  },
  CONTINUE: { en: 'Continue', fa: 'ادامه' },
  VALIDATION: { en: 'Credit check', fa: 'اعتبارسنجی' },
  LOAN_VALIDATION_DESCRIPTION: {
    en: 'These checks show whether you can receive the loan.',
    fa: 'با این بررسی‌ها مشخص می‌شود که می‌توانید وام بگیرید.',
  },
  SAMAT_VALIDATION: { en: 'Other loans (Samat)', fa: 'وام‌های دیگر (سمات)' },
  SAYAD_VALIDATION: { en: 'Cheque record (Sayad)', fa: 'سابقه چک‌ها (صیاد)' },
  MAKNA_VALIDATION: { en: 'Bank record (Makna)', fa: 'سابقه بانکی (مکنا)' },
  IRANIAN_VALIDATION: { en: 'Credit score', fa: 'رتبه اعتباری' },
  CONTRACT_VALIDATION: { en: 'Contract', fa: 'قرارداد' },
  REQUEST_VALIDATION: { en: 'Start the credit check', fa: 'درخواست اعتبارسنجی' },
  PAY_VALIDATION_FEE: { en: 'Credit check fee', fa: 'پرداخت هزینه اعتبارسنجی' },
  VALIDATION_FEE: { en: 'Fee', fa: 'هزینه اعتبارسنجی' },
  SELECT_DEPOSIT_TO_PAY_FROM: { en: 'Which account should pay?', fa: 'از کدام سپرده می‌پردازید؟' },
  SELECT_DEPOSIT_TO_PAY_FROM_DESCRIPTION: {
    en: 'The amount is taken from it.',
    fa: 'مبلغ از سپرده‌ای که انتخاب می‌کنید کم می‌شود.',
  },
  NEXT: { en: 'Continue', fa: 'ادامه' },
  REQUEST_LOAN_SUBMISSION_DESCRIPTION: {
    en: 'We’ve received your request. You can follow it under “Requests”.',
    fa: 'درخواست شما ثبت شد. می‌توانید آن را در بخش «درخواست‌ها» دنبال کنید.',
  },
};
