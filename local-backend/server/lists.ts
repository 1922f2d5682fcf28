import { cutDecimals } from '@/ui/amounts/cutDecimals';
import { searchFor } from '@/ui/text/matchesSearch';
import { pageOf, type Query } from './input';
import { refuse } from './refusal';

/**
 * How a field narrows a list down when the query names it. "part": the field's text has it somewhere. "value": the field is
 * it, or one of several with commas between. Of a field that holds several itself, one is enough for both. "flag": "true" or
 * "false", which is also what is missing. "range": `dueDateFrom` and `dueDateTo` hold the field between them, both included.
 * "amount" and "amounts" are a value and a range of money: people look for the figure that they see, without the decimals
 * that their business doesn't show.
 */
type Filter = 'part' | 'value' | 'flag' | 'range' | 'amount' | 'amounts';

/** What lists are searched and sorted by. */
type Cell = string | number | boolean | readonly string[] | null | undefined;

/** What isn't a field of the rows needs a function too. It runs only if the query asks for it, after the filters above it. */
type Filters<Row, Field extends string> = {
  [Name in Field]: Name extends keyof Row ? Filter : [filter: Filter, valueOf: (row: Row) => Cell];
};

/** What a filter asks of a field; nothing when the query doesn't name it. */
function conditionOf(
  filter: Filter,
  field: string,
  query: Query,
  decimals: number,
): ((value: Cell) => boolean) | undefined {
  // Keeps values that are no numbers.
  const asShown = (amount: Cell) => Number(amount) && cutDecimals(Number(amount), decimals);
  if (filter === 'range' || filter === 'amounts') {
    const { [`${field}From`]: from, [`${field}To`]: to } = query;
    if (!from && !to) return undefined;
    const read = filter === 'range' ? Number : asShown;
    const [first, last] = [read(from || -Infinity), read(to || Infinity)];
    // What has no date lies in no range of dates.
    return (value) => value !== null && value !== undefined && read(value) >= first && read(value) <= last;
  }
  const { [field]: wanted } = query;
  if (!wanted) return undefined;
  if (filter === 'amount') return (value) => asShown(value) === asShown(wanted);
  if (filter === 'flag') return (value) => String(Boolean(value)) === wanted;
  if (filter === 'part') {
    const isFound = searchFor(wanted);
    return (value) => isFound(...(Array.isArray(value) ? (value as string[]) : [String(value ?? '')]));
  }
  const values = wanted.split(',');
  const isWanted = (value: Cell) => values.includes(String(value));
  return (value) => (Array.isArray(value) ? value.some(isWanted) : isWanted(value));
}

/** The filters in each query that no list has read yet. */
const unread = new WeakMap<Query, Set<string>>();
const queriesOfLists = new WeakSet<Query>();

/** Wraps the query to note which filters are read, as they may be read by the list or by its route. */
export function watchQuery(sent: Query): Query {
  const names = new Set(Object.keys(sent).filter((name) => sent[name]));
  const query = new Proxy(sent, {
    get(pairs, name: string) {
      names.delete(name);
      return pairs[name];
    },
  });
  unread.set(query, names);
  return query;
}

/** Refuses misspelled filters, which would otherwise give the whole list. */
export function refuseUnknownFilters(query: Query): void {
  const names = [...(unread.get(query) ?? [])];
  if (queriesOfLists.has(query) && names.length) refuse(`This list has no filter: ${names.join(', ')}`);
}

const alphabet = new Intl.Collator('fa');

function compare(first: Cell, second: Cell): number {
  if (typeof first === 'string' || typeof second === 'string') {
    return alphabet.compare(String(first ?? ''), String(second ?? ''));
  }
  return Number(first ?? 0) - Number(second ?? 0);
}

/**
 * The page of a list that a request asks for by `page`, `pageSize`, `sortBy`, `order` and the fields that have a filter
 * here. The newest comes first unless the query sorts by another field of the rows:
 *
 *   const { rows, ...totals } = listPage(rowsOf(business, items), query, { name: 'part', stock: 'range' });
 *   listPage(invoices, query, { dueDate: 'range', total: ['amounts', totalOf] });
 *
 * Filters of money need to know how many decimals the business shows: `decimalsOf(business)`.
 */
export const listPage = <Row extends { createDate?: number }, Field extends string = never>(
  list: readonly Row[],
  query: Query,
  filters?: Filters<Row, Field>,
  decimals?: number,
) => pageOf(findRows(list, query, filters, decimals), query);

/** The same with all pages as one. */
export function findRows<Row extends { createDate?: number }, Field extends string = never>(
  list: readonly Row[],
  query: Query,
  filters?: Filters<Row, Field>,
  decimals = 2,
): Row[] {
  queriesOfLists.add(query);
  const entries = Object.entries<Filter | [Filter, (row: Row) => Cell]>(filters ?? {});
  const worked = new Map(entries.flatMap(([field, filter]) => (Array.isArray(filter) ? [[field, filter[1]]] : [])));
  const readerOf = (field: string) => worked.get(field) ?? ((row: Row) => row[field as keyof Row] as Cell);
  const conditions = entries.flatMap(([field, filter]) => {
    const holds = conditionOf(Array.isArray(filter) ? filter[0] : filter, field, query, decimals);
    const valueOf = readerOf(field);
    return holds ? [(row: Row) => holds(valueOf(row))] : [];
  });
  const found = conditions.length > 0 ? list.filter((row) => conditions.every((holds) => holds(row))) : list;
  const sortBy = query.sortBy || 'createDate';
  const isField =
    sortBy === 'createDate' ||
    // Nobody may have filled it in yet.
    Object.hasOwn(filters ?? {}, sortBy) ||
    list.length === 0 ||
    list.some((row) => Object.hasOwn(row, sortBy));
  if (!isField) refuse(`This list has no order by: ${sortBy}`);
  const valueOf = readerOf(sortBy);
  const sorted = found
    .map((row): [Cell, Row] => [valueOf(row), row])
    .sort(([first], [second]) => compare(first, second))
    .map(([, row]) => row);
  // Of two from the same moment, the later entry is the newer.
  return query.order === 'asc' ? sorted : sorted.reverse();
}
