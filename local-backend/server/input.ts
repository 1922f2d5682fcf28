import { refuse, type RefusalMessage } from './refusal';

type Check<Value> = (value: unknown) => value is Value;
type ValueOf<C> = C extends Check<infer Value> ? Value : never;

declare const unchecked: unique symbol;

/**
 * A record that the app has sent as a `Body`, and that `read` still has to check. A function that reads more fields can be
 * given a record with fewer, but not the other way round.
 */
export interface Sent<Body> {
  readonly [unchecked]: (named: Body) => void;
}

/** Says what was sent where the operation's parameters don't: when they are only a part of the body, or one of two kinds. */
export const asSent = <Body>(body: unknown) => body as Sent<Body>;

/** The backend sets these itself, and the app sends them back with whole records. No route has to name them. */
const ownFields = [
  ...(['_id', 'companyId', 'accCode', 'creatorUserId', 'enteredBy'] as const),
  ...(['createDate', 'createdAt', 'updatedAt'] as const),
] as const;
const isOwn = (name: string) => (ownFields as readonly string[]).includes(name);

/** Of a union, the fields of all its members. */
type FieldOf<Body> = Body extends unknown ? keyof Body : never;
type PartOf<Body, Field> = Body extends unknown
  ? Field extends keyof Body
    ? NonNullable<Body[Field]>
    : object
  : never;

type NotSaid = 'The type of what is read must say what was sent: Sent<…>';

/** The fields that a route forgot to name. They would be dropped silently, so types ask for them. */
type Forgotten<Body, Shape> = [Body] extends [never]
  ? NotSaid
  : unknown extends Body
    ? NotSaid
    : { [Field in Exclude<FieldOf<Body>, keyof Shape | (typeof ownFields)[number]>]: Check<unknown> };

interface Ignored {
  readonly [unchecked]: 'ignored';
}

/** The records inside a record have to be read too. */
type Checked<Value, Part> = Value extends readonly (infer One)[]
  ? string extends keyof One
    ? (One & Sent<Part extends readonly (infer Each)[] ? Each : object>)[]
    : Value
  : string extends keyof Value
    ? Value & Sent<Part>
    : Value;

/** What `read` gives. */
export type Read<Body, Shape> = {
  [Field in keyof Shape as ValueOf<Shape[Field]> extends Ignored ? never : Field]: Checked<
    ValueOf<Shape[Field]>,
    PartOf<Body, Field>
  >;
};

export const text = (value: unknown): value is string => typeof value === 'string';
/** With a letter that can be seen: a name of others alone would name nobody. */
export const filled = (value: unknown): value is string => text(value) && /[^\s\p{C}]/u.test(value);
export const number = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value);
/** Far off enough for every due date, and near enough for every page and calendar to write it. */
const FIRST_DATE_TOO_LATE = Date.UTC(2200, 0);
/** A moment or a day: whole milliseconds since 1970. */
export const date = (value: unknown): value is number =>
  Number.isInteger(value) && Number(value) >= 0 && Number(value) < FIRST_DATE_TOO_LATE;
export const flag = (value: unknown): value is boolean => typeof value === 'boolean';
export const record = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
/** A record whose parts a page can show as they are: none is a record itself. */
export const flat = (value: unknown): value is Record<string, unknown> =>
  record(value) && Object.values(value).every((part) => part === null || typeof part !== 'object');
/** "0" and ten digits, the first of them a 9. */
export const mobile = (value: unknown): value is string => text(value) && /^09\d{9}$/.test(value);
/** As a page's styles take it: any other text could end them, and begin a script. */
export const colour = (value: unknown): value is string => text(value) && /^#([\da-f]{3}){1,2}$/i.test(value);
export const email = (value: unknown): value is string => text(value) && /^[^\s@]+@[^\s@]+\.[^\s@.]+$/.test(value);

/** For fields that the backend doesn't need, or takes from elsewhere. `read` leaves them out. */
export const ignored = (_value: unknown): _value is Ignored => true;

/** A check that refuses the request with its own message. */
export const orRefuse =
  <Value>(check: Check<Value>, message: RefusalMessage): Check<Value> =>
  (value): value is Value =>
    check(value) || refuse(message);

export const oneOf =
  <Option extends string>(...options: Option[]): Check<Option> =>
  (value): value is Option =>
    options.includes(value as Option);

export const optional =
  <Value>(check: Check<Value>): Check<Value | undefined> =>
  (value): value is Value | undefined =>
    value === undefined || check(value);

export const orNull =
  <Value>(check: Check<Value>): Check<Value | null> =>
  (value): value is Value | null =>
    value === null || check(value);

/** A text that is no longer than its field in the app lets it be. */
export const upTo =
  (longest: number, check: Check<string> = text): Check<string> =>
  (value): value is string =>
    check(value) && (value.length <= longest || refuse('SERVER_TEXT_TOO_LONG'));

export const listOf =
  <Value>(check: Check<Value>): Check<Value[]> =>
  (value): value is Value[] =>
    Array.isArray(value) && value.every(check);

/** The fields that were read of each record in a request. */
const namedFields = new WeakMap<object, Set<string>>();

/** What is said of a text that is missing, or that holds blanks alone: forms let them through. */
const missingTexts: Partial<Record<string, RefusalMessage>> = {
  title: 'SERVER_TITLE_MISSING',
  description: 'SERVER_DESCRIPTION_MISSING',
  number: 'SERVER_NUMBER_MISSING',
  name: 'SERVER_NAME_MISSING',
  firstName: 'SERVER_NAME_MISSING',
  lastName: 'SERVER_NAME_MISSING',
  customerDisplayName: 'SERVER_NAME_MISSING',
  accountName: 'SERVER_NAME_MISSING',
  bankName: 'SERVER_NAME_MISSING',
  vatName: 'SERVER_NAME_MISSING',
};

function checkFields(input: unknown, shape: Record<string, Check<unknown>>, message?: RefusalMessage) {
  if (!record(input)) return refuse(message ?? 'SERVER_INPUT_WRONG');
  const wrong = Object.keys(shape).find((name) => !shape[name](input[name]));
  if (wrong === undefined) return input;
  const value = input[wrong] ?? '';
  const isMissing = text(value) && !filled(value);
  return refuse(message ?? (isMissing ? missingTexts[wrong] : undefined) ?? 'SERVER_INPUT_WRONG');
}

/** The named fields of what was sent. Refuses the request when one of them is not as it should be. */
export function read<Body, Shape extends Record<string, Check<unknown>>>(
  input: Sent<Body>,
  shape: Shape & Forgotten<Body, Shape>,
  message?: RefusalMessage,
): Read<Body, Shape> {
  const sent = checkFields(input, shape, message);
  const names = Object.keys(shape);
  namedFields.set(sent, new Set([...(namedFields.get(sent) ?? []), ...names]));
  const wanted = names.filter((name) => shape[name] !== ignored && sent[name] !== undefined);
  return Object.fromEntries(wanted.map((name) => [name, sent[name]])) as Read<Body, Shape>;
}

/**
 * What a request says that moves a record to the archive or back, and does nothing else. That is no edit: nothing is
 * reckoned, posted or paid anew, so it is also for records that can't change any more.
 */
export function readArchiving(body: unknown): { isArchived: boolean } | undefined {
  const isOnlyThat =
    record(body) && Object.keys(body).every((name) => isOwn(name) || ['isArchived', 'invoiceId'].includes(name));
  return isOnlyThat ? read(asSent<{ isArchived: boolean }>(body), { isArchived: flag }) : undefined;
}

/** In letters: more than fits on five pages. Where a field of the app shows a limit of its own, its route names that one. */
const LONGEST_TEXT = 10_000;

/**
 * What is longer keeps all others waiting while it is worked on. Lists may be as long as a large business needs them, and what
 * is sent to be drawn on paper names all that is known of its lines.
 */
const longest = {
  record: { letters: 500_000, list: 5000 },
  paper: { letters: Infinity, list: 5000 },
  ofEverything: { letters: Infinity, list: 20_000 },
};

/**
 * Refuses a text that would make every list in which it stands too long to be sent, a number so large that the sums in which it
 * stands would come to nothing, and whatever would hold up all others. Some records may hold everything that a business has,
 * such as an opening balance.
 */
export function refuseExcess(sent: unknown, kind: keyof typeof longest = 'record'): void {
  const { letters, list } = longest[kind];
  const check = (part: unknown): void => {
    if (text(part) && part.length > LONGEST_TEXT) refuse('SERVER_TEXT_TOO_LONG');
    if (typeof part === 'number' && Math.abs(part) > Number.MAX_SAFE_INTEGER) refuse('largeNumberError');
    if (Array.isArray(part) && part.length > list) refuse('SERVER_INPUT_WRONG', 413);
    if (typeof part === 'object' && part !== null) Object.values(part).forEach(check);
  };
  check(sent);
  if (letters < Infinity && JSON.stringify(sent ?? null).length > letters) refuse('SERVER_INPUT_WRONG', 413);
}

/** Everything that was sent, for records that are stored as they are. Checks the named fields. */
export function readWhole<Body>(input: Sent<Body>, shape: Record<string, Check<unknown>> = {}): Body {
  const sent = checkFields(input, shape);
  namedFields.set(sent, new Set(Object.keys(sent)));
  return sent as Body;
}

/**
 * Refuses a request with fields that its route didn't read. Types don't know them all: some operations build their body
 * from single values, and a form may send more than the type says.
 */
export function refuseUnread(body: unknown): void {
  if (record(body) && !namedFields.has(body)) namedFields.set(body, new Set());
  const unread = [...unreadIn(body)];
  if (unread.length) refuse(`The route doesn't read: ${unread.join(', ')}`);
}

function* unreadIn(sent: unknown): Generator<string> {
  if (typeof sent !== 'object' || sent === null) return;
  const named = namedFields.get(sent);
  for (const [name, value] of Object.entries(sent)) {
    if (named && !named.has(name) && !isOwn(name)) yield name;
    else yield* unreadIn(value);
  }
}

export type Query = Record<string, string | undefined>;

/** The part of a list that a request asks for. Pages count from 0. */
export function pageOf<Row>(rows: readonly Row[], query: Query) {
  const page = Math.max(0, Number(query.page) || 0);
  const size = Math.max(1, Number(query.pageSize ?? query.limit) || 10);
  return {
    rows: rows.slice(page * size, (page + 1) * size),
    totalCount: rows.length,
    totalPages: Math.ceil(rows.length / size),
  };
}
