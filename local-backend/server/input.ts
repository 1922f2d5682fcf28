import { refuse, type RefusalMessage } from './refusal';

type Check<Value> = (value: unknown) => value is Value;
type ValueOf<C> = C extends Check<infer Value> ? Value : never;

/**
 * For lists of the fields that are read from a body. All fields are required here, as a forgotten one would be dropped
 * silently.
 */
export type Checks<Body> = { [Field in keyof Body]-?: Check<Body[Field] | undefined> };

export const text = (value: unknown): value is string => typeof value === 'string';
export const filled = (value: unknown): value is string => text(value) && value.trim() !== '';
export const number = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value);
export const flag = (value: unknown): value is boolean => typeof value === 'boolean';
export const record = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
/** "0" and ten digits, the first of them a 9. */
export const mobile = (value: unknown): value is string => text(value) && /^09\d{9}$/.test(value);
export const email = (value: unknown): value is string => text(value) && /^[^\s@]+@[^\s@]+\.[^\s@.]+$/.test(value);

export const oneOf =
  <Option extends string>(...options: Option[]): Check<Option> =>
  (value): value is Option =>
    options.includes(value as Option);

export const optional =
  <Value>(check: Check<Value>): Check<Value | undefined> =>
  (value): value is Value | undefined =>
    value === undefined || check(value);

export const listOf =
  <Value>(check: Check<Value>): Check<Value[]> =>
  (value): value is Value[] =>
    Array.isArray(value) && value.every(check);

/** The named fields of what was sent. Refuses the request when one of them is not as it should be. */
export function read<Shape extends Record<string, Check<unknown>>>(
  input: unknown,
  shape: Shape,
  message: RefusalMessage = 'SERVER_INPUT_WRONG',
): { [Field in keyof Shape]: ValueOf<Shape[Field]> } {
  if (!record(input)) refuse(message);
  if (!Object.entries(shape).every(([name, check]) => check(input[name]))) refuse(message);
  const sent = Object.keys(shape).filter((name) => input[name] !== undefined);
  return Object.fromEntries(sent.map((name) => [name, input[name]])) as {
    [Field in keyof Shape]: ValueOf<Shape[Field]>;
  };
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
