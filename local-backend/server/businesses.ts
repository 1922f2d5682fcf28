import type { ActivityLog } from '@/api/company';
import type { Authority } from '@/core/stores/authorities';
import { defaultBusinessSettings, defaultRolesList, usualCurrency } from '@/core/stores/businessDefaults';
import type { BusinessSettings, Company, TemplateSettings } from '@/core/stores/types';
import { wholeRials } from '@/features/figures/wholeRials';
import { now } from './clock';
import { collection, newId, type Collection, type Kept } from './records';
import { refuse } from './refusal';

export interface Business extends Omit<Company, 'logoUrl' | 'signatureUrl' | 'sealUrl' | 'lastActiveCompany'> {
  creatorUserId: string;
  settings: BusinessSettings;
  /** Paths of the pictures on this server. */
  logo?: string;
  signature?: string;
  seal?: string;
  invoiceHeader?: string;
  /** The look of its documents. */
  templateSettings?: Partial<TemplateSettings>;
}

export interface Member {
  _id: string;
  companyId: string;
  userId: string;
  role: string;
}

export const businesses = collection<Business>('businesses');
export const members = collection<Member>('members');

export const rolesList = defaultRolesList;

export const memberOf = (companyId: string, userId: string) =>
  members.find((member) => member.companyId === companyId && member.userId === userId);

export const mayIn = (companyId: string, userId: string, authority: Authority) =>
  rolesList[memberOf(companyId, userId)?.role ?? '']?.includes(authority) ?? false;

/** Has colleagues change only what they have entered themselves, unless their role has this right. */
export function checkCreator(
  { business, user }: { business: { _id: string }; user: { _id: string } },
  { creatorId }: { creatorId?: string },
  authority: Authority,
) {
  if (creatorId !== user._id && !mayIn(business._id, user._id, authority)) refuse('SERVER_ROLE_MAY_NOT', 403);
}

/** How many decimals a business sees of its amounts. */
export const decimalsOf = ({ settings }: Kept<Business>) => Number(settings.currencyDecimalPlaces) || 0;

/** Rials have no smaller coin. */
export const countsInRials = ({ settings }: Kept<Business>) => settings.currencyCode === 'IRR';

/** The smallest amount that a business's figures show, and that can be paid. What is below it isn't owed. */
export const leastAmount = (business: Kept<Business>) => (countsInRials(business) ? 1 : 10 ** -decimalsOf(business));

/** An amount as somebody can owe and pay it. */
export const payable = (business: Kept<Business>, amount: number) =>
  countsInRials(business) ? wholeRials(amount) : amount;

interface OfBusiness {
  _id: string;
  companyId: string;
}

/** The rows of a business, in an array of their own. */
export const rowsOf = <Row extends OfBusiness>(business: { _id: string }, rows: Collection<Row>): Kept<Row>[] => [
  ...rows.ofBusiness(business._id),
];

/** The row with this id, as long as it belongs to the business: anybody can send another business's ids. */
export function rowOf<Row extends OfBusiness>(
  business: { _id: string },
  rows: Collection<Row>,
  id: string | undefined,
): Kept<Row> {
  const row = rows.get(id);
  return row?.companyId === business._id ? row : refuse('SERVER_RECORD_GONE', 404);
}

export const addMember = (companyId: string, userId: string, role: string) =>
  members.put({ _id: newId(), companyId, userId, role });

/**
 * A new business, whose creator is its first manager. Settings that are left out are the usual ones, with rials whatever
 * the flavour of the app that this process starts too.
 */
export function addBusiness(
  creatorUserId: string,
  { settings, ...facts }: Partial<Omit<Business, 'settings'>> & { name: string; settings?: Partial<BusinessSettings> },
): Kept<Business> {
  const business = businesses.put({
    _id: newId(),
    creatorUserId,
    settings: { ...defaultBusinessSettings(usualCurrency(true)), ...settings },
    ...facts,
  });
  addMember(business._id, creatorUserId, 'MANAGER');
  return business;
}

/** What an entry of the activity log tells of a change. */
export type ActivityFacts = NonNullable<ActivityLog['info']>;

export type ActivityKind = 'INVOICE' | 'ESTIMATE' | 'ITEM' | 'CUSTOMER' | 'EXPENSE' | 'INCOME';

export const activityLogs = collection<ActivityLog & { companyId: string; kind: ActivityKind }>('activityLogs');

/** For that log: whether a change has made a record's total another one. */
export const changeOfTotal = (totalBefore: number, totalAfter: number): ActivityFacts =>
  totalBefore === totalAfter ? {} : { totalBefore, totalAfter };

/** To be called at each change of a record of the six kinds. `reference` is the record's number or name. */
export function logActivity(
  companyId: string,
  kind: ActivityKind,
  action: 'CREATE' | 'UPDATE' | 'DELETE',
  creatorUserId: string,
  reference: Pick<ActivityLog, 'invoiceNumber' | 'info'>,
  createDate = now(),
) {
  activityLogs.put({ _id: newId(), companyId, kind, action, creatorUserId, createDate, ...reference });
}
