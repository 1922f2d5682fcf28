import { matchesSearch } from '@/ui/text/matchesSearch';
import { pageOf, type Query } from './input';

/**
 * How a field narrows a list down when the query names it. "part": the field's text has it somewhere. "value": the
 * field is it, or one of several with commas between. "flag": "true" or "false", which is also what is missing.
 * "range": `dueDateFrom` and `dueDateTo` hold the field between them, both included.
 */
type Filter = 'part' | 'value' | 'flag' | 'range';

/** What lists are searched and sorted by. */
type Cell = string | number | boolean | null | undefined;

type Filters<Row> = { [Field in keyof Row & string]?: Filter };

/** What a filter asks of a field; nothing when the query doesn't name it. */
function conditionOf(filter: Filter, field: string, query: Query): ((value: Cell) => boolean) | undefined {
  const { [field]: wanted, [`${field}From`]: from, [`${field}To`]: to } = query;
  if (filter === 'range') {
    if (!from && !to) return undefined;
    const [first, last] = [Number(from || -Infinity), Number(to || Infinity)];
    // What has no date lies in no range of dates.
    return (value) => value !== null && value !== undefined && Number(value) >= first && Number(value) <= last;
  }
  if (!wanted) return undefined;
  if (filter === 'flag') return (value) => String(Boolean(value)) === wanted;
  if (filter === 'part') return (value) => matchesSearch(String(value ?? ''), wanted);
  const values = wanted.split(',');
  return (value) => values.includes(String(value));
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
 * here. The newest comes first unless the query sorts by another of these fields:
 *
 *   const { rows, ...totals } = listPage(rowsOf(business, items), query, { name: 'part', unitPrice: 'range' });
 */
export function listPage<Row extends { createDate?: number }>(
  list: readonly Row[],
  query: Query,
  filters: Filters<Row> = {},
) {
  const entries = Object.entries(filters) as [keyof Row & string, Filter][];
  const conditions = entries.flatMap(([field, filter]) => {
    const holds = conditionOf(filter, field, query);
    return holds ? [(row: Row) => holds(row[field] as Cell)] : [];
  });
  const found = list.filter((row) => conditions.every((holds) => holds(row)));
  const [sortBy = 'createDate'] = entries.map(([field]) => field).filter((field) => field === query.sortBy);
  found.sort((first, second) => compare(first[sortBy] as Cell, second[sortBy] as Cell));
  // Of two from the same moment, the later entry is the newer.
  if (query.order !== 'asc') found.reverse();
  return pageOf(found, query);
}
