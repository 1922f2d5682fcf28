import { BuildFlags } from '@/core/buildFlags';
import { AUTHORITIES } from './authorities';
import { darkenColor } from './darkenColor';
import type { BusinessSettings, RolesList, TemplateSettings } from './types';

/** What a business reckons in whose owner uses the app in Persian, or in another language. */
export const usualCurrency = (isPersian: boolean) =>
  isPersian ? { code: 'IRR', symbol: 'ریال' } : { code: 'USD', symbol: '$' };

export const defaultCurrency = usualCurrency(BuildFlags.isPersianVersion);

/** The usual number of decimals in a currency. Rials have none. */
export const usualDecimalPlaces = (currencyCode: string) => (currencyCode === 'IRR' ? '0' : '2');

/** What counts until the server's settings of a business are merged in. */
export const defaultBusinessSettings = ({ code, symbol } = defaultCurrency): BusinessSettings => ({
  currencyCode: code,
  currencyDecimalPlaces: usualDecimalPlaces(code),
  currencySymbol: symbol,
  currencyformat: ',.',
  invoiceNumberPrefix: 'INV',
  estimateNumberPrefix: 'EST',
  expenseNumberPrefix: 'EXP',
  incomeNumberPrefix: 'INC',
  equityNumberPrefix: 'EQU',
  assetNumberPrefix: 'AST',
  liabilityNumberPrefix: 'LIA',
  invoiceDeliveryNumberPrefix: 'DLVY',
  invoiceTerms: '',
  estimateTerms: '',
  deliveryTerms: '',
  paymentDescription: '',
  taxType: 'PER_ITEM',
  taxOverallBillPercent: 0,
  lang: '',
  brandColor: '#07a84c',
  incomeTax: 0,
});

/** The texts that new documents begin with, and that their customers read. */
export const noteFields = ['invoiceTerms', 'estimateTerms', 'paymentDescription', 'deliveryTerms'] as const;

export const defaultTemplateSettings = (): TemplateSettings => {
  const { brandColor } = defaultBusinessSettings();
  return {
    selectedBoxTextColor: '#ffffff',
    selectedColor: brandColor,
    secondColor: darkenColor(brandColor, 40),
    selectedOrientationIndex: 0,
    selectedPageSize: { id: 0, title: 'A4', width: 595, height: 842 },
    selectedTemplate: { template: 'InvoiceContemporaryHtml', title: 'CONTEMPORARY_TEMPLATE' },
    showItemImages: true,
    showPaidStamp: false,
    invoiceHeader: '',
    showCustomersTotal: false,
    showQrCode: true,
  };
};

/** Expenses and income belong to the books: home opens them to managers and accountants only. */
const reading = [
  AUTHORITIES.GET_ALL_CUSTOMER,
  AUTHORITIES.GET_ALL_INVOICE,
  AUTHORITIES.GET_ALL_ESTIMATE,
  AUTHORITIES.GET_ALL_ITEM,
];

const selling = [
  ...reading,
  AUTHORITIES.CREATE_CUSTOMER,
  AUTHORITIES.UPDATE_ALL_CUSTOMER,
  AUTHORITIES.CREATE_INVOICE,
  AUTHORITIES.UPDATE_ALL_INVOICE,
  AUTHORITIES.UPDATE_STATE_INVOICE,
  AUTHORITIES.UPLOAD_INVOICE,
  AUTHORITIES.CREATE_ESTIMATE,
  AUTHORITIES.UPDATE_ALL_ESTIMATE,
  AUTHORITIES.UPDATE_STATE_ESTIMATE,
  AUTHORITIES.UPLOAD_ESTIMATE,
];

/** The roles of the app. The server's table is asked for only when it names a role that this one lacks. */
export const defaultRolesList: RolesList = {
  MANAGER: Object.values(AUTHORITIES),
  ACCOUNTANT: Object.values(AUTHORITIES).filter(
    (code) => !/COMPANY/.test(code) || code === AUTHORITIES.UPDATE_COMPANY_SETTINGS,
  ),
  SELLER: selling,
  VIEWER: reading,
};
