import { settings } from '@/core/settings';
import type { TextKey } from '@/core/texts/tables';

export interface Guide {
  category: TextKey;
  title: TextKey;
  url: string;
}

const guide = (category: TextKey, title: TextKey, page: string): Guide => ({
  category,
  title,
  url: `${settings.websiteUrl}/guides/${page}`,
});

/** The how-to pages of the website, in the order in which a new user needs them. */
export const GUIDES: readonly Guide[] = [
  guide('business', 'GUIDE_FIRST_STEPS', 'first-steps'),
  guide('business', 'GUIDE_INVITE_COLLEAGUES', 'invite-colleagues'),
  guide('BUSINESS_PARTNERS', 'GUIDE_ADD_CUSTOMERS', 'add-customers'),
  guide('BUSINESS_PARTNERS', 'GUIDE_CUSTOMER_BALANCE', 'customer-balance'),
  guide('ITEMS', 'GUIDE_ADD_ITEMS', 'add-items'),
  guide('ITEMS', 'GUIDE_ITEM_GROUPS', 'item-groups'),
  guide('INVOICE', 'GUIDE_FIRST_INVOICE', 'first-invoice'),
  guide('INVOICE', 'GUIDE_RECORD_PAYMENT', 'record-payment'),
  guide('ACCOUNTING', 'GUIDE_OPENING_BALANCE', 'opening-balance'),
  guide('ACCOUNTING', 'GUIDE_CLOSE_YEAR', 'close-year'),
  guide('BANKING', 'GUIDE_CONNECT_BANK', 'connect-bank'),
  guide('BANKING', 'GUIDE_TRANSFER_MONEY', 'transfer-money'),
];

/** What introduces each category, on the host of static files. */
export const FAQ_VIDEOS: Partial<Record<TextKey, string>> = {
  ALL: '/vids/in-app-1.mp4',
  ACCOUNTING: '/vids/in-app-6.mp4',
  BANKING: '/vids/in-app-7.mp4',
  business: '/vids/in-app-9.mp4',
  BUSINESS_PARTNERS: '/vids/in-app-2.mp4',
  INVOICE: '/vids/in-app-4.mp4',
  ITEMS: '/vids/in-app-3.mp4',
};

export const CATEGORIES: readonly TextKey[] = ['ALL', ...new Set(GUIDES.map(({ category }) => category))];
