/** Texts whose keys the server sends: its refusals and confirmations, and what it puts on the home screen. */
export const serverTexts = {
  SERVER_RECORD_GONE: { en: 'This record no longer exists.', fa: 'این مورد دیگر وجود ندارد.' },
  SERVER_PASSWORD_WEAK: {
    en: 'Choose a stronger password and type it the same way twice.',
    fa: 'رمز قوی‌تری انتخاب کنید و هر دو بار یکسان بنویسید.',
  },
  SERVER_DEVICE_UNKNOWN: { en: 'This device is already signed out.', fa: 'این دستگاه از حساب خارج شده است.' },
  SERVER_FILE_MISSING: {
    en: 'The file didn’t arrive. Please choose it again.',
    fa: 'فایل نرسید. دوباره انتخابش کنید.',
  },
  SERVER_BUSINESS_SAVED: { en: 'Business information saved.', fa: 'اطلاعات کسب‌وکار ذخیره شد.' },
  SERVER_NOT_A_MEMBER: { en: 'You don’t belong to this business.', fa: 'شما عضو این کسب‌وکار نیستید.' },
  SERVER_ROLE_MAY_NOT: {
    en: 'Your role in this business doesn’t allow this.',
    fa: 'نقش شما در این کسب‌وکار اجازه این کار را نمی‌دهد.',
  },
  SERVER_ONLY_OWNER: {
    en: 'Only the person who created the business can do this.',
    fa: 'فقط سازنده کسب‌وکار می‌تواند این کار را انجام دهد.',
  },
  SERVER_OWNER_STAYS: {
    en: 'The person who created the business stays its manager.',
    fa: 'سازنده کسب‌وکار مدیر آن می‌ماند.',
  },
  SERVER_MEMBER_GONE: { en: 'This person has left the business.', fa: 'این فرد دیگر عضو کسب‌وکار نیست.' },
  SERVER_ALREADY_MEMBER: { en: 'This person already belongs to the business.', fa: 'این فرد عضو کسب‌وکار است.' },
  SERVER_ALREADY_INVITED: {
    en: 'This person has been invited and hasn’t answered yet.',
    fa: 'این فرد دعوت شده و هنوز پاسخ نداده است.',
  },
  SERVER_CUSTOMER_IN_USE: {
    en: 'There are documents for this person, so it can’t be deleted.',
    fa: 'برای این شخص سند ثبت شده است و نمی‌توان آن را حذف کرد.',
  },
  SERVER_CATALOG_PATH_TAKEN: {
    en: 'Another catalogue has this address. Choose a different one.',
    fa: 'این نشانی برای کاتالوگ دیگری است. نشانی دیگری انتخاب کنید.',
  },
};
