/** Texts of a person's page and of the customer club. */
export const customerDetailsTexts = {
  PEOPLE_DETAILS: { en: 'Person', fa: 'مشخصات شخص' },
  REMAINING: { en: 'Balance', fa: 'مانده' },
  PEOPLE_DELETE: { en: 'Delete person', fa: 'حذف شخص' },
  CLIENT_DELETE_ALERT: {
    en: 'This person will be deleted, together with the notes about them. This can’t be undone.',
    fa: 'این شخص همراه با یادداشت‌هایش حذف می‌شود و دیگر برنمی‌گردد.',
  },
  // Information
  company: { en: 'Company', fa: 'شرکت' },
  CONTACTS: { en: 'Contacts', fa: 'رابط‌ها' },
  CUSTOMER_INFORMATION: { en: 'Customer information', fa: 'اطلاعات مشتری' },
  companyName: { en: 'Company', fa: 'شرکت' },
  street1: { en: 'Address', fa: 'نشانی' },
  street2: { en: 'Address, line 2', fa: 'ادامه نشانی' },
  city: { en: 'City', fa: 'شهر' },
  state: { en: 'Province', fa: 'استان' },
  countryRegion: { en: 'Country', fa: 'کشور' },
  // Transactions
  transactions: { en: 'Transactions', fa: 'تراکنش‌ها' },
  SUM_OF_ALL_INVOICES_ISSUED: { en: 'Sold to them', fa: 'جمع فاکتورهای فروش' },
  SUM_OF_ALL_PAYMENTS_FROM: { en: 'They have paid', fa: 'جمع پرداخت‌های مشتری' },
  SUM_OF_ALL_PURCHASE_INVOICES_ISSUED: { en: 'Bought from them', fa: 'جمع فاکتورهای خرید' },
  SUM_OF_ALL_PAYMENTS_TO: { en: 'You have paid', fa: 'جمع پرداخت‌ها به مشتری' },
  LIST_OF_PAYMENTS_FROM: { en: 'Payments of this customer', fa: 'پرداخت‌های این مشتری' },
  noPayment: { en: 'There are no payments yet.', fa: 'هنوز پرداختی ثبت نشده است.' },
  // Notes
  NOTES: { en: 'Notes', fa: 'یادداشت‌ها' },
  NOTE: { en: 'Note', fa: 'یادداشت' },
  DELETE_NOTE: { en: 'Delete note', fa: 'حذف یادداشت' },
  NOTES_AFTER_SAVING: {
    en: 'Save this person first. Then you can write notes about them.',
    fa: 'ابتدا این شخص را ذخیره کنید. پس از آن می‌توانید درباره‌اش یادداشت بنویسید.',
  },
  loading: { en: 'Loading…', fa: 'در حال دریافت…' },
  unknownStaff: { en: 'Unknown colleague', fa: 'همکار ناشناس' },
  // The link by which somebody fills in their own record
  RFI: { en: 'Ask for details', fa: 'درخواست اطلاعات' },
  CANCEL_RFI: { en: 'Cancel request', fa: 'لغو درخواست' },
  REQEST_INFO_TITLE: { en: 'Ask for their details', fa: 'درخواست اطلاعات' },
  REQEST_INFO_DESCRIPTION: {
    en: 'Create a link and send it to this person. They then fill in their own details on the page it opens.',
    fa: 'یک لینک بسازید و برای این شخص بفرستید تا اطلاعاتش را خودش در صفحه آن بنویسد.',
  },
  CREATE_RFI_LINK: { en: 'Create link', fa: 'ساخت لینک' },
  LINK_CREATED: { en: 'The link is ready.', fa: 'لینک آماده است.' },
  LINK_COPIED: { en: 'Link copied', fa: 'لینک کپی شد' },
  SHARE_RFI_TEXT: { en: 'Please fill in your details here:', fa: 'لطفاً اطلاعات خود را اینجا بنویسید:' },
  // The customer club
  CUSTOMER_CLUB_INVITATION_TITLE: { en: 'Invite to the customer club', fa: 'دعوت به باشگاه مشتریان' },
  CUSTOMER_CLUB_DESCRIPTION: {
    en: 'The invitation goes to the customer’s email address.',
    fa: 'دعوت‌نامه به ایمیل مشتری فرستاده می‌شود.',
  },
  CUSTOMER_EMAIL: { en: 'Customer’s email', fa: 'ایمیل مشتری' },
  ADD_TO_CLUB: { en: 'Send invitation', fa: 'ارسال دعوت‌نامه' },
  CUSTOMER_INVITED_TO_CLUB: {
    en: 'The invitation has been sent. You can also share the club’s address yourself.',
    fa: 'دعوت‌نامه فرستاده شد. نشانی باشگاه را خودتان هم می‌توانید بفرستید.',
  },
  // The name of the business stands between these two, the club's address after them.
  SHARE_CLUB_INVITATION_TEXT_1: { en: 'You’re invited to the customer club of', fa: 'شما به باشگاه مشتریان' },
  SHARE_CLUB_INVITATION_TEXT_2: { en: '– join here:', fa: 'دعوت شده‌اید. از اینجا وارد شوید:' },
  NO_CONTACT_INVITED_TO_CLUB: { en: 'Nobody has been invited yet.', fa: 'هنوز کسی دعوت نشده است.' },
  SELECT_CUSTOMER_AND_INVITE_TO_CLUB: {
    en: 'Choose a customer and invite them to the club.',
    fa: 'یک مشتری را انتخاب و به باشگاه دعوت کنید.',
  },
  CLUB_MEMBER: { en: 'Member', fa: 'عضو شده' },
};
