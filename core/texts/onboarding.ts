export const onboardingTexts = {
  PERSONAL_INFORMATION: { en: 'Personal information', fa: 'اطلاعات شخصی' },
  MOBILE_VERIFICATION: { en: 'Mobile number', fa: 'تایید شماره موبایل' },
  ACCOUNT_TYPE_AND_DOCUMENTS: { en: 'Identity documents', fa: 'مدارک شناسایی' },
  SIGNATURE: { en: 'Signature', fa: 'امضا' },
  VIDEO_VERIFICATION: { en: 'Identity video', fa: 'ویدیوی احراز هویت' },
};
