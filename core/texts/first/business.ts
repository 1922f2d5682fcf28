/** Texts of the drawer, of invitations and of creating a business. */
export const firstBusinessTexts = {
  // Creating a business
  DEFAULT_FINANCIAL_YEAR: { en: 'First financial year', fa: 'سال مالی اول' },
  FIRST_BUSINESS_CREATE_DESCRIPTION: {
    en: 'Tell us the name and type of your business, and you’re ready to go. Everything else can wait.',
    fa: 'نام و نوع کسب‌وکارتان را بنویسید و شروع کنید. بقیه اطلاعات را بعداً هم می‌توانید کامل کنید.',
  },
  businessName: { en: 'Business name', fa: 'نام کسب‌وکار' },
  BUSINESS_TYPE: { en: 'Business type', fa: 'نوع کسب‌وکار' },
  BUSINESS_CREATION: { en: 'New business', fa: 'ساخت کسب‌وکار' },
  // The name of the business follows
  NO_LONGER_IN_TEAM: { en: 'You no longer belong to this business:', fa: 'شما دیگر عضو این کسب‌وکار نیستید:' },
  // The side drawer
  CREATE_NEW_BUSINESS: { en: 'Create your business', fa: 'کسب‌وکار خود را بسازید' },
  NEW_BUSINESS: { en: 'New business', fa: 'کسب‌وکار جدید' },
  BUSINESS_MANAGEMENT: { en: 'Business', fa: 'مدیریت کسب‌وکار' },
  TEAM_MANAGEMENT: { en: 'Team', fa: 'مدیریت تیم' },
  ACTIVITIES: { en: 'Activity', fa: 'فعالیت‌ها' },
  APPLICATION_SETTINGS: { en: 'App settings', fa: 'تنظیمات برنامه' },
  support: { en: 'Support', fa: 'پشتیبانی' },
  VERSION: { en: 'Version', fa: 'نسخه' },
  // The list of businesses
  MY_BUSINESSES: { en: 'My businesses', fa: 'کسب‌وکارهای من' },
  // Invitations
  accept: { en: 'Accept', fa: 'پذیرفتن' },
  reject: { en: 'Decline', fa: 'رد کردن' },
  areYouSureReject: { en: 'Decline this invitation?', fa: 'این دعوت را رد می‌کنید؟' },
  invitationAcceptSuccess: { en: 'You’re on the team now.', fa: 'به این کسب‌وکار پیوستید.' },
  invitationRejectSuccess: { en: 'The invitation was declined.', fa: 'دعوت رد شد.' },
  pendingInvites: { en: 'Invitations', fa: 'دعوت‌نامه‌ها' },
  INVITATION_REQUESTS: { en: 'You’re invited to a team', fa: 'به همکاری دعوت شده‌اید' },
  INVITATIONS_SENT_TO_YOU: {
    en: 'Answer these invitations to go on.',
    fa: 'برای ادامه، به این دعوت‌ها پاسخ دهید.',
  },
  WANTS_TO_WORK_WITH_YOU: { en: 'would like to work with you', fa: 'می‌خواهد با شما همکاری کند' },
  FROM: { en: 'From', fa: 'از طرف' },
};
