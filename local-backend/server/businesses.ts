import type { ActivityLog, StaffMember } from '@/api/company';
import type { Authority } from '@/core/stores/authorities';
import { defaultBusinessSettings, defaultRolesList, usualCurrency } from '@/core/stores/businessDefaults';
import type { BusinessSettings, Company, TemplateSettings, Written } from '@/core/stores/types';
import { newLinesIn, type TextChange } from '@/features/account/shared/proof/newPayee';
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
  /** Whose invitation they came by; missing for who made the business, and for early ones. */
  invitedBy?: string;
  /** Who has given them their role, if it isn't the one for which they were invited. */
  roleFrom?: string;
  /** What they were called, and by which address and number, before they first changed that. */
  knownAs?: Pick<StaffMember, 'fullname' | 'email' | 'mobile'>;
}

export const businesses = collection<Business>('businesses');
export const members = collection<Member>('members');

export const rolesList = defaultRolesList;

export const memberOf = (companyId: string, userId: string) =>
  members.find((member) => member.companyId === companyId && member.userId === userId);

export const mayIn = (companyId: string, userId: string, authority: Authority) =>
  rolesList[memberOf(companyId, userId)?.role ?? '']?.includes(authority) ?? false;

/**
 * Under whose name a way to pay stands after somebody has changed something else of it than where the money goes. Another
 * title doesn't show that, so it stays the word of whoever has said it, while they may.
 */
export const stillEnteredBy = (companyId: string, before: { enteredBy?: string }, user: { _id: string }) =>
  mayIn(companyId, before.enteredBy ?? '', 'UPDATE_COMPANY') ? before.enteredBy : user._id;

/**
 * Who has written a record, once this user has. Else whoever mends a typo, or links a line of the bank's statement, would stand
 * for all that another one has written.
 */
export function writtenBy(userId: string | undefined, before: Kept<Written> = {}): Written {
  const writers = new Set([userId, before.enteredBy, ...(before.enteredBefore ?? [])]);
  const [enteredBy, ...enteredBefore] = [...writers].filter((id) => id !== undefined);
  return { enteredBy, ...(enteredBefore.length > 0 && { enteredBefore }) };
}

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

export const addMember = (companyId: string, userId: string, role: string, invitedBy?: string) =>
  members.put({ _id: newId(), companyId, userId, role, invitedBy });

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

/**
 * To be called at each change of a record of the six kinds. `reference` is the record's number or name. "PAYEE" is no change of
 * one: it says where customers are told to pay.
 */
export function logActivity(
  companyId: string,
  kind: ActivityKind,
  action: 'CREATE' | 'UPDATE' | 'DELETE' | 'PAYEE',
  creatorUserId: string,
  reference: Pick<ActivityLog, 'invoiceNumber' | 'info'>,
  createDate = now(),
) {
  activityLogs.put({ _id: newId(), companyId, kind, action, creatorUserId, createDate, ...reference });
}

const tell = (companyId: string, creatorUserId: string, info: ActivityFacts) => {
  if (Object.values(info).some(Boolean)) logActivity(companyId, 'INVOICE', 'PAYEE', creatorUserId, { info });
};

/**
 * For each card or account to which customers are told to pay from now on. It can be deleted, while some have paid there: only
 * this tells who it was.
 */
export const logPayees = (companyId: string, creatorUserId: string, payees: readonly string[]) =>
  tell(companyId, creatorUserId, { payee: payees.join('\n') });

/** For each new picture that all customers see: it can show a card to pay to, and be gone the day after. */
export const logPicture = (companyId: string, creatorUserId: string) =>
  tell(companyId, creatorUserId, { hasNewPicture: true });

/** Nobody reads on in a log. */
const MOST_LETTERS = 1000;

/** For the log: what such texts say since a change, and said before. */
export function changeOfTexts<Field extends string>(...texts: TextChange<Field>): ActivityFacts {
  const [before = {}, after, fields] = texts;
  const cut = (lines: string[]) => lines.join('\n').slice(0, MOST_LETTERS) || undefined;
  return { text: cut(newLinesIn(before, after, fields)), textBefore: cut(newLinesIn(after, before, fields)) };
}

/**
 * For texts that all customers read. Somebody could have them call their own number for a day, and then put back what stood
 * there, while invoices go on saying it under the names of those who issued them.
 */
export const logTexts = <Field extends string>(companyId: string, creatorUserId: string, ...texts: TextChange<Field>) =>
  tell(companyId, creatorUserId, changeOfTexts(...texts));
