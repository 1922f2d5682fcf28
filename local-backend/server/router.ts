import type { IncomingHttpHeaders } from 'node:http';
import type { Authority } from '@/core/stores/authorities';
import type { Business } from './businesses';
import type { UploadedFile } from './files';
import type { Query, Sent } from './input';
import type { Kept } from './records';
import type { Session } from './sessions';
import type { User } from './users';

/*
 * A family of routes answers one file of api/, which gives the replies their types, and is named in routes.ts:
 *
 *   export const tagRoutes: Answers<typeof api> = {
 *     getTagList: get('/tag/list/:companyId', ({ business, query }) => {
 *       const { rows, ...totals } = listPage(rowsOf(business, tags), query, { title: 'part' });
 *       return { data: rows, ...totals };
 *     }),
 *     renameTag: allowed(
 *       'UPDATE_COMPANY',
 *       put('/tag/:companyId/:tagId', ({ business, params, body }) => {
 *         tags.put(rowOf(business, tags, params.tagId), read(body, { title: filled }));
 *       }),
 *     ),
 *   };
 *
 * What changes something names the right that it needs by `allowed`, or says by `own`, `atBank` or `reading` why it needs
 * none: else it doesn't compile.
 *
 * `read` checks what was sent and must name all of it, `refuse` ends the request with a message and undoes what it has changed.
 */

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

type ParameterOf<Path> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Name | ParameterOf<Rest>
  : Path extends `${string}:${infer Name}*`
    ? Name
    : Path extends `${string}:${infer Name}`
      ? Name
      : never;

/** One request as every route sees it. */
export interface Call<Parameter extends string = string, Body = never> {
  params: Record<Parameter, string>;
  query: Query;
  /** The JSON body, or the texts of a multipart one, unchecked: `read` it. */
  body: Sent<Body>;
  /** The files of a multipart body by the name of their part. */
  files: Record<string, UploadedFile[] | undefined>;
  /** The address under which the caller reached the backend. */
  origin: string;
  /** Those of the request, their names in small letters. */
  headers: IncomingHttpHeaders;
  /** A route puts here what the reply's headers are to say. */
  replyHeaders: Record<string, string>;
}

interface SignedIn {
  user: Kept<User>;
  session: Kept<Session>;
  /** Where the path names no business: the one that the body or a record names, if the user may do this there. */
  inBusiness: (companyId: string | undefined) => Kept<Business>;
}

/** A route whose path names a business by ":companyId" is open to that business's members only. */
interface InBusiness {
  business: Kept<Business>;
}

/** A request of somebody who is signed in, as a route of this path sees it. */
export type SignedInCall<Path extends string, Body = never> = Call<ParameterOf<Path>, Body> &
  SignedIn &
  ('companyId' extends ParameterOf<Path> ? InBusiness : unknown);

/** One that doesn't say yet who may ask. */
export interface UncheckedRoute<Reply, Body> {
  method: Method;
  /**
   * As in "/company/detail/:companyId"; one that begins with "/v2/" belongs to the second version. A last parameter with
   * a star, as in "/gl/account/:slug*", takes whatever follows, slashes included.
   */
  path: string;
  /** Runs as one transaction, which is undone when it refuses. It must not wait for anything. */
  answer: (call: Call<string, Body> & SignedIn & InBusiness) => Reply;
}

/** Why a route needs no right: see the methods below. */
type NoRight = 'open' | 'reading' | 'own' | 'bank';

/** What the user's role in the business must allow, or why it need allow nothing. */
type Access = { authority: Authority; noRight?: NoRight } | { authority?: undefined; noRight: NoRight };

export type Route<Reply, Body> = UncheckedRoute<Reply, Body> & Access;

/** A route of whatever family. */
export type AnyRoute = Route<unknown, object>;

const maker =
  <Given extends Partial<Access>>(method: Method, access: Given) =>
  <Path extends string, Reply, Body = object>(
    path: Path,
    answer: (call: SignedInCall<Path, Body>) => Reply,
  ): UncheckedRoute<Reply, Body> & Given => ({
    method,
    path,
    answer,
    ...access,
  });

const anyone =
  (method: Method) =>
  <Path extends string, Reply, Body = object>(
    path: Path,
    answer: (call: Call<ParameterOf<Path>, Body>) => Reply,
  ): Route<Reply, Body> => ({
    method,
    path,
    noRight: 'open',
    answer,
  });

const changes = <Given extends Partial<Access>>(access: Given) => ({
  post: maker('POST', access),
  put: maker('PUT', access),
  patch: maker('PATCH', access),
  del: maker('DELETE', access),
});

export const get = maker('GET', { noRight: 'reading' });
export const { post, put, patch, del } = changes({});
/** Routes that answer without a session. */
export const open = { get: anyone('GET'), post: anyone('POST'), put: anyone('PUT') };
/** Routes that only read, by a question that is too long for an address. */
export const reading = { post: maker('POST', { noRight: 'reading' }) };
/** Routes that change what belongs to the user, whatever their role: their account, or their place in a team. */
export const own = changes({ noRight: 'own' });
/** Routes on which the bank decides, by who is signed in there. */
export const atBank = changes({ noRight: 'bank' });
/** Routes that all need the same right. */
export const allowedTo = (authority: Authority) => changes({ authority });

/** The route, for members whose role has the authority. */
export const allowed = <Reply, Body>(authority: Authority, route: UncheckedRoute<Reply, Body>): Route<Reply, Body> => ({
  ...route,
  authority,
});

type ReplyOf<Operation> = Operation extends (...values: never[]) => Promise<infer Reply>
  ? NonNullable<Reply> | void
  : never;

type NoRecord = string | number | boolean | null | undefined | readonly unknown[];

/** What an operation's callers hand over to be sent: the records among its parameters. */
type BodyOf<Operation> = Operation extends (...values: infer Values) => unknown
  ? [Exclude<Values[number], NoRecord>] extends [never]
    ? object
    : Exclude<Values[number], NoRecord>
  : never;

/**
 * One route for each operation of a file of api/, with the reply that the operation's callers read. What a route
 * returns is sent with `success` true. `Missing` names operations that are not answered yet.
 */
export type Answers<Api, Missing extends keyof Api = never> = {
  [
    Name in Exclude<keyof Api, Missing> as Api[Name] extends (...values: never[]) => Promise<unknown> ? Name : never
  ]: Route<ReplyOf<Api[Name]>, BodyOf<Api[Name]>>;
};

/** A reply that is no envelope: its body is sent as it is. */
export class BareReply {
  constructor(readonly body: unknown) {}
}

/** The path of each route in its parts, as every request looks through all of them. */
const patterns = new Map<AnyRoute, string[]>();

function patternOf(route: AnyRoute): string[] {
  const pattern = patterns.get(route) ?? route.path.split('/');
  patterns.set(route, pattern);
  return pattern;
}

/** The route of a path, and the values in it. Fixed segments win over parameters. */
export function findRoute(routes: AnyRoute[], method: string, path: string) {
  const segments = path.split('/');
  let best: { route: AnyRoute; params: Record<string, string> } | undefined;
  let fewest = Infinity;
  for (const route of routes) {
    if (route.method !== method) continue;
    const params = matchPath(patternOf(route), segments);
    const count = params && Object.keys(params).length;
    if (params && count !== undefined && count < fewest) {
      best = { route, params };
      fewest = count;
    }
  }
  return best;
}

function matchPath(pattern: string[], asked: string[]): Record<string, string> | undefined {
  const last = pattern.length - 1;
  const segments = pattern[last].endsWith('*') ? [...asked.slice(0, last), asked.slice(last).join('/')] : asked;
  if (pattern.length !== segments.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, part] of pattern.entries()) {
    const value = segments[index];
    if (part.startsWith(':') && value) params[part.slice(1).replace('*', '')] = decodeURIComponent(value);
    else if (part !== value) return undefined;
  }
  return params;
}
