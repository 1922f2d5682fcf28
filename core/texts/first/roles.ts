/** What a user may be in a business. */
export const roleNames = {
  MANAGER: { en: 'Manager', fa: 'مدیر' },
  ACCOUNTANT: { en: 'Accountant', fa: 'حسابدار' },
  SELLER: { en: 'Seller', fa: 'فروشنده' },
  VIEWER: { en: 'Viewer', fa: 'بیننده' },
};
