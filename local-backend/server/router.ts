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
}

/** A route whose path names a business by ":companyId" is open to that business's members only. */
interface InBusiness {
  business: Kept<Business>;
}

type SignedInCall<Path extends string, Body> = Call<ParameterOf<Path>, Body> &
  SignedIn &
  ('companyId' extends ParameterOf<Path> ? InBusiness : unknown);

export interface Route<Reply, Body> {
  method: Method;
  /**
   * As in "/company/detail/:companyId"; one that begins with "/v2/" belongs to the second version. A last parameter with
   * a star, as in "/gl/account/:slug*", takes whatever follows, slashes included.
   */
  path: string;
  /** Answers without a session. */
  isOpen?: boolean;
  /** What the user's role in the business must allow. */
  authority?: Authority;
  /** Runs as one transaction, which is undone when it refuses. It must not wait for anything. */
  answer: (call: Call<string, Body> & SignedIn & InBusiness) => Reply;
}

/** A route of whatever family. */
export type AnyRoute = Route<unknown, object>;

const signedIn =
  (method: Method) =>
  <Path extends string, Reply, Body = object>(
    path: Path,
    answer: (call: SignedInCall<Path, Body>) => Reply,
  ): Route<Reply, Body> => ({
    method,
    path,
    answer,
  });

const anyone =
  (method: Method) =>
  <Path extends string, Reply, Body = object>(
    path: Path,
    answer: (call: Call<ParameterOf<Path>, Body>) => Reply,
  ): Route<Reply, Body> => ({
    method,
    path,
    isOpen: true,
    answer,
  });

export const get = signedIn('GET');
export const post = signedIn('POST');
export const put = signedIn('PUT');
export const patch = signedIn('PATCH');
export const del = signedIn('DELETE');
/** Routes that answer without a session. */
export const open = { get: anyone('GET'), post: anyone('POST'), put: anyone('PUT') };

/** The route, for members whose role has the authority. */
export const allowed = <Reply, Body>(authority: Authority, route: Route<Reply, Body>): Route<Reply, Body> => ({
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
