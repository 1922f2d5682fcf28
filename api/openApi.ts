import { apiRequest, path } from '@/core/request/apiRequest';

/** What a business lets another program do with its data. */
export interface OpenApiPermission {
  id: string;
  title: string;
  /** Each is a text key; the same with "_ACCESS_DESCRIPTION" explains it. */
  scopes: string[];
  /** Milliseconds, or a date as text. */
  expireDate?: number | string;
  status: 'ENABLE' | 'EXPIRED';
  /** Comes with the creation, and later only when the server still shows it. */
  accessToken?: string;
}

export const getOpenApiScopes = () =>
  apiRequest<{ scopes: string[] }>('getOpenApiScopes', { path: '/openapi/permissions/scopes' });

export const getActiveIntegrations = (companyId: string) =>
  apiRequest<{ permissions: OpenApiPermission[] }>('getActiveIntegrations', {
    path: '/openapi/permissions',
    query: { companyId },
  });

/** `expireDate` is the milliseconds as text. Without one the server lets the access last a year. */
export const createAccessToken = (companyId: string, title: string, scopes: string[], expireDate?: string) =>
  apiRequest<{ permission: OpenApiPermission }>('createAccessToken', {
    method: 'POST',
    path: '/openapi/permissions',
    body: { companyId, title, scopes, ...(expireDate && { expireDate }) },
  });

export const updateAccessToken = (id: string, title: string, scopes: string[], expireDate?: string) =>
  apiRequest('updateAccessToken', {
    method: 'PUT',
    path: path`/openapi/permissions/${id}`,
    body: { title, scopes, ...(expireDate && { expireDate }) },
  });

/** Done only when `successResponse` says so: the reply's own `success` is true either way. */
export const deleteAccessToken = (id: string) =>
  apiRequest<{ successResponse: { success: boolean } }>('deleteAccessToken', {
    method: 'DELETE',
    path: path`/openapi/permissions/${id}`,
  });
