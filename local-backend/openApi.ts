import { createHash, randomBytes } from 'node:crypto';
import type * as api from '@/api/openApi';
import type { OpenApiPermission } from '@/api/openApi';
import { rowsOf } from './server/businesses';
import { now } from './server/clock';
import { date, filled, listOf, optional, read, text, type Sent } from './server/input';
import { checkProof, hasNew } from './server/proof';
import { collection, newId, type Kept } from './server/records';
import { refuse } from './server/refusal';
import { allowedTo, get, type Answers, type SignedInCall } from './server/router';

/** Managers alone let other programs in. */
const { del, post, put } = allowedTo('UPDATE_COMPANY');

/** An access that a business gives to another program. */
interface Grant {
  _id: string;
  companyId: string;
  /** Missing in early grants. */
  creatorUserId?: string;
  title: string;
  scopes: string[];
  /** Missing in early grants, which don't expire. */
  expireDate?: number;
  /** The token itself is sent once, and kept nowhere. */
  tokenHash: string;
}

export const grants = collection<Grant>('grants');

const scopes = [
  'READ_INVOICES',
  'WRITE_INVOICES',
  'READ_CUSTOMERS',
  'WRITE_CUSTOMERS',
  'READ_ITEMS',
  'WRITE_ITEMS',
  'READ_REPORTS',
];

export const hashToken = (token: string) => createHash('sha256').update(token).digest('hex');

/** Finds the business by the access, as the path doesn't name it. */
function grantFor({ inBusiness, params }: SignedInCall<':id'>): Kept<Grant> {
  const grant = grants.get(params.id) ?? refuse('SERVER_RECORD_GONE', 404);
  inBusiness(grant.companyId);
  return grant;
}

function inOneYear() {
  const end = new Date(now());
  return end.setFullYear(end.getFullYear() + 1);
}

/** The fields of an access. A scope that was removed from the list stays in those that have it. */
function readGrant(body: Sent<object>, ownScopes: readonly string[] = []) {
  const sent = read(body, {
    title: filled,
    scopes: listOf(text),
    expireDate: optional(text),
    companyId: optional(text),
  });
  const isKnown = (scope: string) => scopes.includes(scope) || ownScopes.includes(scope);
  const expireDate = sent.expireDate ? Number(sent.expireDate) : inOneYear();
  if (!sent.scopes.length || !sent.scopes.every(isKnown) || !date(expireDate)) refuse('SERVER_INPUT_WRONG');
  return { title: sent.title, scopes: [...new Set(sent.scopes)], expireDate };
}

/** Whoever may let in no more programs knows the tokens of those that they have let in. */
export const endGrants = (company: string, userId: string) =>
  grants.remove(({ companyId, creatorUserId }) => companyId === company && creatorUserId === userId);

const toSent = ({ _id, title, scopes: given, expireDate }: Kept<Grant>): OpenApiPermission => ({
  id: _id,
  title,
  scopes: [...given],
  expireDate,
  status: expireDate && expireDate < now() ? 'EXPIRED' : 'ENABLE',
});

export const openApiRoutes: Answers<typeof api> = {
  getOpenApiScopes: get('/openapi/permissions/scopes', () => ({ scopes })),
  getActiveIntegrations: get('/openapi/permissions', ({ inBusiness, query }) => ({
    permissions: rowsOf(inBusiness(query.companyId), grants).map(toSent),
  })),
  createAccessToken: post('/openapi/permissions', (call) => {
    const { inBusiness, user, body } = call;
    const { companyId } = read(body, { companyId: text });
    const business = inBusiness(companyId);
    checkProof(call);
    const accessToken = randomBytes(32).toString('hex');
    const grant = grants.put({
      _id: newId(),
      companyId: business._id,
      creatorUserId: user._id,
      tokenHash: hashToken(accessToken),
      ...readGrant(body),
    });
    return { permission: { ...toSent(grant), accessToken } };
  }),
  updateAccessToken: put('/openapi/permissions/:id', (call) => {
    const grant = grantFor(call);
    const changes = readGrant(call.body, grant.scopes);
    // A later end lets it in again.
    if (hasNew(changes.scopes, grant.scopes) || changes.expireDate > (grant.expireDate ?? Infinity)) checkProof(call);
    grants.put(grant, changes);
  }),
  deleteAccessToken: del('/openapi/permissions/:id', (call) => {
    grants.remove(grantFor(call));
    return { successResponse: { success: true } };
  }),
};
