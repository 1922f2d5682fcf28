import type { ActivityLog } from '@/api/company';
import type { Authority } from '@/core/stores/authorities';
import { defaultBusinessSettings, defaultRolesList } from '@/core/stores/businessDefaults';
import type { BusinessSettings, Company } from '@/core/stores/types';
import { now } from './clock';
import { collection, newId, removeRecordsOf, removeWhere } from './records';

export interface Business extends Omit<Company, 'logoUrl' | 'signatureUrl' | 'sealUrl' | 'lastActiveCompany'> {
  creatorUserId: string;
  settings: BusinessSettings;
  /** Paths of the pictures on this server. */
  logo?: string;
  signature?: string;
  seal?: string;
  invoiceHeader?: string;
}

interface Member {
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

/** A new business, whose creator is its first manager. */
export function addBusiness(creatorUserId: string, facts: Partial<Business> & { name: string }): Business {
  const business: Business = { _id: newId(), creatorUserId, settings: defaultBusinessSettings(), ...facts };
  businesses.push(business);
  members.push({ companyId: business._id, userId: creatorUserId, role: 'MANAGER' });
  return business;
}

export function removeBusiness(companyId: string) {
  removeWhere(businesses, ({ _id }) => _id === companyId);
  removeRecordsOf(companyId);
}

export type ActivityKind = 'INVOICE' | 'ESTIMATE' | 'ITEM' | 'CUSTOMER' | 'EXPENSE' | 'INCOME';

export const activityLogs = collection<ActivityLog & { companyId: string; kind: ActivityKind }>('activityLogs');

/** To be called at each change of a record of the six kinds. `reference` is the record's number or name. */
export function logActivity(
  companyId: string,
  kind: ActivityKind,
  action: 'CREATE' | 'UPDATE' | 'DELETE',
  creatorUserId: string,
  reference: Pick<ActivityLog, 'invoiceNumber' | 'info'>,
  createDate = now(),
) {
  activityLogs.push({ _id: newId(), companyId, kind, action, creatorUserId, createDate, ...reference });
}
