/** Opening a further deposit, the campaign of invitations, and messages about transactions. */
export const depositsTexts = {
  // The steps of an opening
  SELECT_BRANCH: { en: 'Choose a branch', fa: 'شعبه را انتخاب کنید' },
  SELECT_BRANCH_DESCRIPTION: {
    en: 'The new account will be held at this branch.',
    fa: 'سپرده جدید در این شعبه نگهداری می‌شود.',
  },
  SEARCH_BRANCH: { en: 'Search by name, code or address', fa: 'جست‌وجو با نام، کد یا نشانی' },
  NO_BRANCHES_FOUND: { en: 'No branch found.', fa: 'شعبه‌ای پیدا نشد.' },
  DEPOSIT_OPENING_AMOUNT: { en: 'Opening amount', fa: 'مبلغ افتتاح' },
  MINIMUM: { en: 'Minimum', fa: 'حداقل' },
  INSUFFICIENT_BALANCE_IN_DEPOSIT: {
    en: 'This account’s balance is below the opening amount.',
    fa: 'موجودی این سپرده کمتر از مبلغ افتتاح است.',
  },
  INSUFFICIENT_BALANCE_FOR_OPENING_AMOUNT: {
    en: 'The balance of the chosen account is below the opening amount.',
    fa: 'موجودی سپرده انتخاب‌شده کمتر از مبلغ افتتاح است.',
  },
  CHOOSE_DEPOSIT_SIGNATURE: {
    en: 'Who should sign for it?',
    fa: 'امضای کدام سپرده به کار رود؟',
  },
  SELECTED_DEPOSIT_SIGNATURE_WILL_BE_USED_AS_NEW_DEPOSIT_SIGNATURE: {
    en: 'Whoever signs for the account you choose will also sign for the new one.',
    fa: 'شرایط امضای سپرده‌ای که انتخاب می‌کنید برای سپرده جدید هم به کار می‌رود.',
  },
  SELECT_DEPOSIT_TO_PAY_INTEREST_TO: { en: 'Where should the interest go?', fa: 'سود به کدام سپرده واریز شود؟' },
  SELECT_DEPOSIT_TO_PAY_INTEREST_TO_DESCRIPTION: {
    en: 'The bank pays the interest into this account each month.',
    fa: 'بانک هر ماه سود را به این سپرده واریز می‌کند.',
  },
  SELECT_INTEREST_SETTLEMENT_DAY: { en: 'On which day of the month?', fa: 'سود چه روزی از ماه واریز شود؟' },
  SELECT_INTEREST_SETTLEMENT_DAY_DESCRIPTION: {
    en: 'The interest is paid on this day of each month.',
    fa: 'سود سپرده هر ماه در این روز پرداخت می‌شود.',
  },

  // Confirming it
  VERIFY_OPEN_DEPOSIT: { en: 'Please check your choices', fa: 'اطلاعات سپرده را بررسی کنید' },
  DO_YOU_CONFIRM_THIS_INFORMATION: { en: 'Is all of this right?', fa: 'آیا این اطلاعات را تایید می‌کنید؟' },
  BRANCH: { en: 'Branch', fa: 'شعبه' },
  SELECTED_SIGNATURE: { en: 'Signatures as for', fa: 'امضا مطابق سپرده' },
  DEPOSIT_TO_PAY_FROM: { en: 'Paid from', fa: 'برداشت از سپرده' },
  DEPOSIT_TO_PAY_INTEREST_TO: { en: 'Interest goes to', fa: 'واریز سود به سپرده' },
  INTEREST_SETTLEMENT_DAY: { en: 'Interest payment day', fa: 'روز واریز سود' },
  FINAL_CONFIRM: { en: 'Confirm', fa: 'تایید نهایی' },
  CAMPAIGN_CODE: { en: 'Campaign code', fa: 'کد جشنواره' },
  CAMPAIGN_CODE_SUBMITTED: { en: 'The code is valid.', fa: 'کد معتبر است.' },
  CAMPAIGN_CODE_INVALID: { en: 'This code isn’t valid.', fa: 'این کد معتبر نیست.' },
  YOU_HAVE_NOT_VERIFIED_THE_CAMPAIGN_CODE: {
    en: 'The campaign code hasn’t been checked. Continue without it?',
    fa: 'کد جشنواره تایید نشده است. بدون آن ادامه می‌دهید؟',
  },

  // What came of it
  DEPOSIT_OPENED_SUCCESSFULLY: { en: 'The account was opened.', fa: 'سپرده با موفقیت افتتاح شد.' },
  DEPOSIT_OPENED_NOT_CONNECTED: {
    en: 'The account is open, but the business doesn’t show it yet. Add it under “Connected accounts”.',
    fa: 'سپرده افتتاح شد، اما هنوز در کسب‌وکار دیده نمی‌شود. آن را از «سپرده‌های متصل» اضافه کنید.',
  },
  DEPOSIT_MAY_BE_OPEN: {
    en: 'The bank didn’t answer, and nobody knows yet whether the account was opened. Check your statement before you try again. If it’s open, you can add it under “Connected accounts”.',
    fa: 'پاسخی از بانک نرسید و هنوز معلوم نیست سپرده افتتاح شده است یا نه. پیش از تلاش دوباره صورت‌حساب را بررسی کنید. اگر افتتاح شده باشد، می‌توانید آن را از «سپرده‌های متصل» اضافه کنید.',
  },
  PELORA_DEPOSIT_CONGRATULATIONS: { en: 'Congratulations!', fa: 'تبریک!' },
  PELORA_DEPOSIT_CONGRATULATIONS_DESCRIPTION: {
    en: 'Your new account is open. You can request a card for it right away.',
    fa: 'سپرده جدید شما آماده است. همین حالا می‌توانید برای آن کارت درخواست کنید.',
  },

  // Messages about transactions
  SMS_RECEIVE_COMMISSION: { en: 'Fee for SMS alerts', fa: 'هزینه فعال‌سازی پیامک' },
  SELECT_DEPOSIT_TO_PAY_SMS_COMMISSION: {
    en: 'Which account should pay the fee?',
    fa: 'هزینه از کدام سپرده پرداخت شود؟',
  },
  SMS_RECEIVE_ENABLED: {
    en: 'You’ll get an SMS for every transaction.',
    fa: 'از این پس برای هر تراکنش پیامک می‌گیرید.',
  },

  // The campaign of invitations
  NO_REFERRAL_CAMPAIGN: { en: 'No campaign is running at the moment.', fa: 'در حال حاضر جشنواره‌ای برقرار نیست.' },
  DAYS: { en: 'days', fa: 'روز' },
  HOURS: { en: 'hours', fa: 'ساعت' },
  SECS: { en: 'sec', fa: 'ثانیه' },
  YOUR_PREVIOUS_CLAIM_AMOUNT: { en: 'Prizes you have received:', fa: 'جایزه‌هایی که گرفته‌اید:' },
  CLAIM_INVITER_PRIZE: { en: 'Claim the prize for your invitations', fa: 'دریافت جایزه دعوت‌ها' },
  INVITEE_PRIZE: { en: 'The prize for accepting an invitation', fa: 'جایزه پذیرفتن دعوت' },
  CLAIM_INVITEE_PRIZE: { en: 'Claim your prize', fa: 'دریافت جایزه' },

  // The bank's answers
  SERVER_DEPOSIT_NOT_OFFERED: {
    en: 'The bank doesn’t offer this type of account.',
    fa: 'بانک چنین سپرده‌ای افتتاح نمی‌کند.',
  },
  SERVER_OPENING_AMOUNT_WRONG: {
    en: 'The opening amount must be a whole number of at least 500,000 rials.',
    fa: 'مبلغ افتتاح باید عددی صحیح و دست‌کم 500,000 ریال باشد.',
  },
  SERVER_BRANCH_UNKNOWN: { en: 'The bank has no such branch.', fa: 'بانک چنین شعبه‌ای ندارد.' },
  SERVER_DEPOSIT_NOT_OPEN: { en: 'One of these accounts isn’t open.', fa: 'یکی از این سپرده‌ها باز نیست.' },
  CAMPAIGN_CODE_SUCCESS: { en: 'The campaign code was accepted.', fa: 'کد جشنواره اعمال شد.' },
  CAMPAIGN_CODE_REFUSED: { en: 'The campaign code wasn’t accepted.', fa: 'کد جشنواره اعمال نشد.' },
  SERVER_NOTICES_ALREADY_ON: { en: 'SMS alerts are already on.', fa: 'پیامک تراکنش‌ها از قبل فعال است.' },
  SERVER_REFERRAL_CODE_UNKNOWN: { en: 'Nobody has this invitation code.', fa: 'این کد دعوت وجود ندارد.' },
  SERVER_REFERRAL_CODE_OWN: { en: 'This is your own invitation code.', fa: 'این کد دعوت خود شماست.' },
  SERVER_REFERRAL_SUBMITTED: {
    en: 'You’ve already told us who invited you.',
    fa: 'شما قبلاً کد دعوت را ثبت کرده‌اید.',
  },
  SERVER_CAMPAIGN_OVER: { en: 'This campaign is over.', fa: 'این جشنواره به پایان رسیده است.' },
  SERVER_NO_PRIZE: { en: 'There is no prize to pay at the moment.', fa: 'در حال حاضر جایزه‌ای برای پرداخت نیست.' },
  SERVER_PRIZE_PAID: { en: 'The prize was paid into your account.', fa: 'جایزه به سپرده شما واریز شد.' },
};
