import { apiRequest, path } from '@/core/request/apiRequest';

export interface TagValue {
  _id: string;
  name: string;
  /** False once it is switched off; what is missing is on. */
  isActive?: boolean;
}

/** A dimension of the business's own, by whose values lines of vouchers are told apart. */
export interface TagDefinition {
  _id: string;
  name: string;
  tagValues?: TagValue[];
}

const definitions = '/accounting/analytical-tags/definitions';
const values = '/accounting/analytical-tags/values';

export const getAllTagDefinitions = (companyId: string) =>
  apiRequest<{ data: TagDefinition[] }>('getAllTagDefinitions', {
    path: definitions + path`/company/${companyId}`,
    without: 'noCache',
  });

export const createTagDefinition = (body: { companyId: string; name: string }) =>
  apiRequest<{ data: { tagDefinition: Pick<TagDefinition, '_id'> } }>('createTagDefinition', {
    method: 'POST',
    path: definitions,
    body,
    without: 'noCache',
  });

export const updateTagDefinition = (companyId: string, tagDefinitionId: string, body: { name: string }) =>
  apiRequest('updateTagDefinition', {
    method: 'PUT',
    path: definitions + path`/company/${companyId}/${tagDefinitionId}`,
    body,
    without: 'noCache',
  });

export const deleteTagDefinition = (companyId: string, tagDefinitionId: string) =>
  apiRequest('deleteTagDefinition', {
    method: 'DELETE',
    path: definitions + path`/company/${companyId}/${tagDefinitionId}`,
  });

export const createTagValue = (body: { companyId: string; tagDefinitionId: string; name: string; isActive: boolean }) =>
  apiRequest('createTagValue', { method: 'POST', path: values, body, without: 'noCache' });

export const updateTagValue = (companyId: string, tagValueId: string, body: { name: string }) =>
  apiRequest('updateTagValue', {
    method: 'PUT',
    path: values + path`/company/${companyId}/${tagValueId}`,
    body,
    without: 'noCache',
  });

export const deleteTagValue = (companyId: string, tagValueId: string) =>
  apiRequest('deleteTagValue', { method: 'DELETE', path: values + path`/company/${companyId}/${tagValueId}` });

/** Switches a value off, or on again. */
export const toggleTagValueStatus = (companyId: string, tagValueId: string) =>
  apiRequest('toggleTagValueStatus', {
    method: 'PUT',
    path: values + path`/company/${companyId}/${tagValueId}/toggle-active`,
    without: 'noCache',
  });
