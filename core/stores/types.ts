/** Records of the backend that the stores and the session check share with every area. */

export interface FinancialYear {
  _id: string;
  title?: string;
  fromDate?: number | null;
  toDate?: number | null;
  default?: boolean;
  deleted?: boolean;
  /** The category of chart that its accounts come from. */
  defaultCoa?: string;
}

export type AccountSide = 'DEBIT' | 'CREDIT';

/** What an account of the chart holds: the records of a register, or for "ACCOUNT" only its own postings. */
export type AccountType =
  | 'ACCOUNT'
  | 'CASH'
  | 'BANK'
  | 'PETTY_CASH'
  | 'ITEM'
  | 'CUSTOMER'
  | 'CHECK'
  | 'OWNERS_EQUITY'
  | 'VAT';

/** The account that holds the records of a type: the codes of its four levels, with "/" between. */
export interface AccountTypePrefix {
  name: AccountType;
  value: string;
}

/** An account that forms offer first. */
export interface QuickAccount {
  generalType: string;
  subsidiaryType: string;
  detailedType: string;
  accountSlug: string;
  debitCredit: AccountSide;
  /** A text key or the user's own text. */
  name: string;
  accountType: AccountType;
  /** The record that the business has chosen for it, such as the very bank account. */
  accountSlug2?: { id: string | number; name: string } | null;
}

/** One business of the user. */
export interface Company {
  _id: string;
  name: string;
  industry?: string;
  address?: string;
  postalCode?: string;
  phone?: string;
  mobile?: string;
  taxId?: string;
  nationalId?: string;
  website?: string;
  socialNetworks?: { title: string; link: string }[];
  logoUrl?: string;
  signatureUrl?: string;
  sealUrl?: string;
  creatorUserId?: string;
  lastActiveCompany?: boolean;
  accountingSetting?: { financialYear?: FinancialYear[] };
}

/** The user's role in one business. */
export interface BusinessRole {
  companyId: string;
  role: string;
}

export interface UserProfile {
  _id: string;
  firstname?: string;
  lastname?: string;
  /** Used when first and last name are not both present. */
  fullname?: string;
  email?: string;
  mobile?: string;
  nationalId?: string;
  gender?: 'RATHER_NOT_SAY' | 'MALE' | 'FEMALE';
  preferences?: { lang?: string; langDir?: string; theme?: 'dark' | 'light' };
  companies?: BusinessRole[];
  referralCode?: string;
  loyaltyPoint?: number;
  /** Missing while the number is not verified. */
  mobileVerifiedAt?: number;
  createDate?: number;
  activeDevices?: ActiveDevice[];
}

/** A device that is signed in to the user's account. */
export interface ActiveDevice {
  deviceId: string;
  deviceBrand: string;
  deviceModel: string;
  lastActiveTime: number;
}

/** An invitation to join a business, sent to the signed-in user. */
export interface BusinessInvitation {
  _id: string;
  companyName: string;
  role: string;
  inviteChannel: 'EMAIL' | 'SMS';
  mobile?: string;
  createDate: number;
  creatorUserDisplayName?: string;
  creatorUserEmail?: string;
  creatorUserMobile?: string;
}

export type NumberedDocument = 'invoice' | 'estimate' | 'expense' | 'income' | 'delivery';

export interface DocumentSettings {
  /** The number that a kind's documents start from, and whether it counts. */
  numbering?: Partial<Record<NumberedDocument, { startingNumber: number; enabled: boolean }>>;
}

/** A way in which the business brings goods to the buyers of its catalogues. A new one has no `_id` yet. */
export interface DeliveryMethod {
  _id?: string;
  title: string;
  description?: string;
  cost?: number;
}

/** Settings of a business: money, numbering, texts and taxes of its documents. */
export interface BusinessSettings {
  currencyCode: string;
  /** The number of decimals, as text. */
  currencyDecimalPlaces: string;
  currencySymbol: string;
  /** The thousands separator, then the decimal separator. */
  currencyformat: string;
  invoiceNumberPrefix: string;
  estimateNumberPrefix: string;
  expenseNumberPrefix: string;
  incomeNumberPrefix: string;
  equityNumberPrefix: string;
  assetNumberPrefix: string;
  liabilityNumberPrefix: string;
  invoiceDeliveryNumberPrefix: string;
  invoiceTerms: string;
  estimateTerms: string;
  deliveryTerms: string;
  paymentDescription: string;
  taxType: string;
  taxOverallBillPercent: number;
  lang: string;
  langDir?: 'rtl' | 'ltr';
  brandColor: string;
  incomeTax: number;
  documentSettings?: DocumentSettings;
  deliveryMethods?: DeliveryMethod[];
}

/** The print appearance of a business's invoices. */
export interface TemplateSettings {
  selectedBoxTextColor: string;
  selectedColor: string;
  secondColor: string;
  selectedOrientationIndex: number;
  selectedPageSize: { id: number; title: string; width: number; height: number };
  selectedTemplate: { template: string; title: string };
  showItemImages: boolean;
  showPaidStamp: boolean;
  invoiceHeader: string;
  showCustomersTotal: boolean;
  showQrCode: boolean;
}

/** From role name to the authority codes of that role. */
export type RolesList = Record<string, string[]>;

/** A record of the server whose fields belong to the area that reads it. */
export type ServerRecord = { _id?: string } & Record<string, unknown>;

/** A terminal through which the business's customers pay online. */
export interface PayTerminal {
  id: string;
  /** "SHARED" on the partner bank's gateway; anything else is a terminal of the business's own. */
  type?: string;
  /** The business's name on its payment page. */
  title: string;
  description?: string;
  /** False too while `lacksDeposit`. */
  enabled: boolean;
  /** Off until its money can go somewhere again: its deposit is closed, or no manager has it connected to the business. */
  lacksDeposit?: boolean;
  status?: 'LOCKED';
  lockReason?: string;
  /** The address of the payment page. */
  paymentLink?: string;
  /** Where the money of a shared terminal goes. */
  settlementIBAN?: string;
  logoImageUrl?: string;
  /** Who bears the fee. */
  feeSourceType?: string;
}

/** The deposits of the connected bank customer that a member of the business may see. */
export interface BankAccessEntry {
  userId: string;
  accessibleDeposits: { depositNumber: string; roles: string[]; customAccess: unknown[] }[];
}

/** A business's connection to one customer of the partner bank. */
export interface BusinessUserBankAccount {
  _id: string;
  /** "1" for the partner bank. */
  bankId: string;
  /** The customer's number at the bank. */
  cif: string;
  accountTitle: string;
  /** The deposits that the business shows, in the order in which they were chosen. */
  accountDepositNumbers: string[];
  /** Whether the signed-in user is the one who connected it. */
  isAdmin: boolean;
  accessList?: BankAccessEntry[];
}

/** "OTHER_BILLS" are known by their bill id and pay id alone; a business can't save them. */
export type BillKind = 'ELECTRICITY' | 'GAS' | 'WATER' | 'MOBILE_PHONE' | 'IMMOBILE_PHONE' | 'OTHER_BILLS';

/** A bill that the business has saved under a name of its own. */
export interface CompanyBill {
  _id: string;
  billId: string;
  billName: string;
  billType: BillKind;
  /** Ten digits, without the leading 0. */
  mobileNumber?: string;
  /** Ten digits with the city's code, without the leading 0. */
  fixedLineNumber?: string;
}
