import type * as api from '@/api/company';
import type { BusinessSettings, Company } from '@/app/stores/types';
import {
  activityLogs,
  addBusiness,
  businesses,
  mayIn,
  memberOf,
  members,
  removeBusiness,
  rolesList,
  type ActivityKind,
  type Business,
} from './businesses';
import { now } from './clock';
import { storeFile } from './files';
import { email, filled, listOf, mobile, number, oneOf, optional, pageOf, read, record, text } from './input';
import { companyStatistics } from './statistics';
import { languages } from './languages';
import { collection, newId, removeWhere } from './records';
import { allowed, del, get, post, put, refuse, type Answers } from './router';
import { addSampleBusiness } from './sampleBusiness';
import { fullnameOf, users, type User } from './users';

interface Invitation extends api.StaffInvitation {
  companyId: string;
  inviteChannel: 'EMAIL' | 'SMS';
  creatorUserId: string;
}

export const invitations = collection<Invitation>('invitations');

const industries = [
  'RETAIL_SHOP',
  'WHOLESALE',
  'FOOD_AND_DRINK',
  'CLOTHING_AND_FASHION',
  'BEAUTY_AND_HEALTH',
  'BUILDING_AND_DECORATION',
  'MANUFACTURING',
  'AGRICULTURE',
  'TRANSPORT',
  'TOURISM',
  'EDUCATION_AND_TRAINING',
  'SOFTWARE_AND_MEDIA',
  'CONSULTING_SERVICES',
  'OTHER',
];

const currencySymbols = { IRR: 'ریال', USD: '$', EUR: '€', GBP: '£', AED: 'د.إ', TRY: '₺' };

const taxTypes = ['PER_ITEM', 'OVERALL_BILL'];

function companyOf(business: Business, user: User, origin: string): Company {
  const { settings: _settings, logo, signature, seal, invoiceHeader: _invoiceHeader, ...company } = business;
  const address = (path?: string) => (path ? origin + path : '');
  return {
    ...company,
    logoUrl: address(logo),
    signatureUrl: address(signature),
    sealUrl: address(seal),
    lastActiveCompany: user.lastActiveBusinessId === business._id,
  };
}

/** The texts of a business that its managers edit. */
const companyTexts = {
  industry: optional(text),
  address: optional(text),
  postalCode: optional(text),
  phone: optional(text),
  mobile: optional(text),
  taxId: optional(text),
  nationalId: optional(text),
  website: optional(text),
  socialNetworks: optional(listOf((value): value is { title: string; link: string } => record(value))),
};

const saveSettings = allowed(
  'UPDATE_COMPANY_SETTINGS',
  put('/company/settings/:companyId', ({ business, body }) => {
    read(body, {
      currencyCode: oneOf(...Object.keys(currencySymbols)),
      currencyDecimalPlaces: text,
      currencySymbol: text,
      currencyformat: filled,
      taxType: oneOf(...taxTypes),
      taxOverallBillPercent: number,
      incomeTax: number,
    });
    // The language has its own request.
    business.settings = { ...(body as BusinessSettings), lang: business.settings.lang };
  }),
);

const savePrefix = <Kind extends string>(kind: Kind, field: keyof BusinessSettings) =>
  allowed(
    'UPDATE_COMPANY_SETTINGS',
    put(`/company/${kind}/:companyId`, ({ business, body }) => {
      Object.assign(business.settings, read(body, { [field]: filled }));
    }),
  );

const activityLog = (path: string, ...kinds: ActivityKind[]) =>
  get(`${path}/:companyId`, ({ business, query }) => {
    const kind = kinds[query.isIncome === 'true' ? 1 : 0];
    const logs = activityLogs.filter((log) => log.companyId === business._id && log.kind === kind);
    logs.sort((first, second) => second.createDate - first.createDate);
    const { rows, ...totals } = pageOf(logs, query);
    return { items: rows, ...totals };
  });
const moneyLog = activityLog('/expenses-history', 'EXPENSE', 'INCOME');

const digitsOf = (value?: string) => (value ?? '').replace(/\D/g, '').slice(-10);

/** Whether an open invitation is meant for this user. A number or address counts only when it is really the user's. */
const isFor = (user: User) => (invitation: Invitation) =>
  invitation.status === 'PENDING' &&
  !invitation.deleted &&
  (invitation.inviteChannel === 'EMAIL'
    ? invitation.email?.toLowerCase() === user.email.toLowerCase()
    : Boolean(user.mobileVerifiedAt) && digitsOf(invitation.mobile) === digitsOf(user.mobile));

function answerInvitation(user: User, id: string, status: 'SUBMITTED' | 'REJECTED'): Invitation {
  const invitation = invitations.filter(isFor(user)).find(({ _id }) => _id === id);
  if (!invitation) refuse('SERVER_INVITATION_GONE', 404);
  invitation.status = status;
  return invitation;
}

export const companyRoutes: Answers<typeof api> = {
  getCompanyList: get('/company/list', ({ user, origin }) => ({
    items: businesses.filter(({ _id }) => memberOf(_id, user._id)).map((one) => companyOf(one, user, origin)),
  })),
  getIndustryList: get('/company/industries', () => ({ items: industries })),
  createCompany: post('/company/create', ({ user, body }) => {
    const { name, ...texts } = read(body, { name: filled, ...companyTexts }, 'SERVER_NAME_MISSING');
    const { accountingSetting } = read(body, { accountingSetting: record });
    const { financialYear } = read(accountingSetting, { financialYear: record });
    const year = { ...financialYear, _id: newId(), default: true, deleted: false };
    const business = addBusiness(user._id, {
      name,
      ...texts,
      accountingSetting: { ...accountingSetting, financialYear: [year] },
    });
    return { _id: business._id };
  }),
  updateCompany: allowed(
    'UPDATE_COMPANY',
    put('/company/update/:companyId', ({ business, body }) => {
      Object.assign(business, read(body, { name: filled, ...companyTexts }, 'SERVER_NAME_MISSING'));
      return { message: 'SERVER_BUSINESS_SAVED' };
    }),
  ),
  deleteCompany: del('/company/delete/:companyId', ({ business, user }) => {
    if (business.creatorUserId !== user._id) refuse('SERVER_ONLY_OWNER', 403);
    removeBusiness(business._id);
  }),
  getCompanyDetails: get('/company/detail/:companyId', ({ business, user, origin }) => ({
    info: companyOf(business, user, origin),
  })),
  getCompanyStatistics: get('/company/statistics/:companyId', ({ business }) => ({
    data: companyStatistics(business._id),
  })),
  createSampleBusiness: get('/data-importer/create-sample-company', ({ user }) => ({
    _id: addSampleBusiness(user)._id,
  })),
  getCompanySignatureUrl: get('/company/signature-url/:companyId', ({ business, origin }) => ({
    url: business.signature && origin + business.signature,
  })),
  uploadCompanySignature: allowed(
    'UPLOAD_COMPANY',
    post('/upload/company-signature/:companyId', async ({ business, files }) => {
      business.signature = `/files/${(await storeFile(files.image?.[0])).name}`;
    }),
  ),
  deleteCompanySignature: allowed(
    'UPLOAD_COMPANY',
    del('/upload/company-signature/:companyId', ({ business }) => {
      delete business.signature;
    }),
  ),
  uploadCompanySeal: allowed(
    'UPLOAD_COMPANY',
    post('/upload/company-seal/:companyId', async ({ business, files }) => {
      business.seal = `/files/${(await storeFile(files.image?.[0])).name}`;
    }),
  ),
  deleteCompanySeal: allowed(
    'UPLOAD_COMPANY',
    del('/upload/company-seal/:companyId', ({ business }) => {
      delete business.seal;
    }),
  ),

  getBusinessSettings: get('/company/settings/:companyId', ({ business, user }) => {
    user.lastActiveBusinessId = business._id;
    return { info: business.settings };
  }),
  updateBusinessSettings: saveSettings,
  setDefaultBusinessSettings: saveSettings,
  updateInvoicePrefix: savePrefix('invoice-number-prefix', 'invoiceNumberPrefix'),
  updateEstimatePrefix: savePrefix('estimate-number-prefix', 'estimateNumberPrefix'),
  updateExpensePrefix: savePrefix('expense-number-prefix', 'expenseNumberPrefix'),
  updateIncomePrefix: savePrefix('income-number-prefix', 'incomeNumberPrefix'),
  updateLiabilityPrefix: savePrefix('number-prefix/liability', 'liabilityNumberPrefix'),
  updateAssetPrefix: savePrefix('number-prefix/asset', 'assetNumberPrefix'),
  updateEquityPrefix: savePrefix('number-prefix/equity', 'equityNumberPrefix'),
  updateDeliveryNotePrefix: savePrefix('invoice-delivery-number-prefix', 'invoiceDeliveryNumberPrefix'),
  updateBusinessLanguage: allowed(
    'UPDATE_COMPANY_SETTINGS',
    put('/company/languages/:companyId', ({ business, body }) => {
      Object.assign(business.settings, read(body, { lang: oneOf(...languages.map(({ lang }) => lang)) }));
    }),
  ),
  getCurrencySymbolsList: get('/company/currency-symbols', () => ({ currencySymbols })),
  getTaxTypes: get('/company/tax-types', () => ({ items: taxTypes })),

  getRolesList: get('/company-user-request/roles', () => ({ itemInfo: rolesList })),
  getBusinessInviteList: get('/company-user-request/to-me', ({ user }) => ({
    itemInfo: invitations.filter(isFor(user)).map((invitation) => {
      const { _id, role, inviteChannel, createDate } = invitation;
      const creator = users.find((one) => one._id === invitation.creatorUserId);
      return {
        _id,
        role,
        inviteChannel,
        createDate,
        mobile: invitation.mobile,
        companyName: businesses.find((business) => business._id === invitation.companyId)?.name ?? '',
        creatorUserDisplayName: creator && fullnameOf(creator),
        creatorUserEmail: creator?.email,
      };
    }),
  })),
  getInvitedStaffList: allowed(
    'GET_COMPANY_USER',
    get('/company-user-request/list/:companyId', ({ business }) => ({
      itemInfo: invitations.filter(({ companyId }) => companyId === business._id),
    })),
  ),
  // Open to every member: documents and lists name the colleagues who made them.
  getCurrentStaffList: get('/company-user-request/list-current-user/:companyId', ({ business }) => ({
    itemInfo: members
      .filter(({ companyId }) => companyId === business._id)
      .flatMap(({ userId, role }) => users.filter(({ _id }) => _id === userId).map((user) => ({ ...user, role })))
      .map((user) => ({
        _id: user._id,
        fullname: fullnameOf(user),
        firstname: user.firstname,
        lastname: user.lastname,
        email: user.email,
        mobile: user.mobile,
        role: user.role,
      })),
  })),
  addStaffMember: allowed(
    'CREATE_COMPANY_USER',
    post('/company-user-request/create/:companyId', ({ business, user, body }) => {
      const { inviteChannel, role } = read(body, {
        inviteChannel: oneOf('EMAIL', 'SMS'),
        role: oneOf(...Object.keys(rolesList)),
      });
      const target =
        inviteChannel === 'EMAIL'
          ? read(body, { email }, 'SERVER_EMAIL_WRONG')
          : read(body, { mobile }, 'SERVER_MOBILE_WRONG');
      const invitation: Invitation = {
        _id: newId(),
        companyId: business._id,
        creatorUserId: user._id,
        createDate: now(),
        status: 'PENDING',
        inviteChannel,
        role,
        ...target,
      };
      const isInvited = users.some((one) => memberOf(business._id, one._id) && isFor(one)(invitation));
      if (isInvited) refuse('SERVER_ALREADY_MEMBER');
      const sameTarget = (other: Invitation) =>
        other.email === invitation.email && other.mobile === invitation.mobile && other.status === 'PENDING';
      if (invitations.some((other) => other.companyId === business._id && !other.deleted && sameTarget(other))) {
        refuse('SERVER_ALREADY_INVITED');
      }
      invitations.push(invitation);
    }),
  ),
  deleteStaffInvite: allowed(
    'DELETE_COMPANY_USER',
    del('/company-user-request/delete/:companyId/:invitationId', ({ business, params }) => {
      const invitation = invitations.find(({ _id }) => _id === params.invitationId);
      if (invitation?.companyId !== business._id) refuse('SERVER_INVITATION_GONE', 404);
      invitation.deleted = true;
    }),
  ),
  deleteStaffMember: del(
    '/company-user-request/delete-current-user/:companyId/:userId',
    ({ business, user, params }) => {
      const isLeaving = params.userId === user._id;
      if (!isLeaving && !mayIn(business._id, user._id, 'DELETE_COMPANY_USER')) refuse('SERVER_ROLE_MAY_NOT', 403);
      if (params.userId === business.creatorUserId) refuse('SERVER_OWNER_STAYS');
      const removed = removeWhere(
        members,
        ({ companyId, userId }) => companyId === business._id && userId === params.userId,
      );
      if (!removed.length) refuse('SERVER_MEMBER_GONE', 404);
    },
  ),
  updateStaffRole: allowed(
    'CREATE_COMPANY_USER',
    put('/company-user-request/update-current-user-role/:companyId/:userId', ({ business, params, body }) => {
      const member = memberOf(business._id, params.userId);
      if (!member) refuse('SERVER_MEMBER_GONE', 404);
      if (params.userId === business.creatorUserId) refuse('SERVER_OWNER_STAYS');
      Object.assign(member, read(body, { role: oneOf(...Object.keys(rolesList)) }));
    }),
  ),
  acceptBusinessInvite: put('/company-user-request/submit/:invitationId', ({ user, params }) => {
    const { companyId, role } = answerInvitation(user, params.invitationId, 'SUBMITTED');
    members.push({ companyId, userId: user._id, role });
    return { itemInfo: { companyId } };
  }),
  rejectBusinessInvite: put('/company-user-request/reject/:invitationId', ({ user, params }) => {
    answerInvitation(user, params.invitationId, 'REJECTED');
  }),

  getInvoiceActivityLog: activityLog('/invoice-history/all', 'INVOICE'),
  getEstimateActivityLog: activityLog('/estimate-history', 'ESTIMATE'),
  getItemActivityLog: activityLog('/item-history', 'ITEM'),
  getCustomerActivityLog: activityLog('/customer-history', 'CUSTOMER'),
  getExpenseActivityLog: moneyLog,
  getIncomeActivityLog: moneyLog,
};
