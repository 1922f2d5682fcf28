import type { ApiEnvelope } from '@/core/request/apiRequest';
import { CLOCK_MARGIN_MS, isWritten, useCreateOnce } from '@/core/request/sendOrLook';
import { createFilterString } from '@/ui/lists/filters';
import { createSortString } from '@/ui/lists/sortOrders';

/** The facts by which a document is found whose answer was lost. */
export interface SentFacts {
  customerId: string;
  createDate?: number;
  subTotal: number;
  /** Between which times it was made. */
  made?: readonly [first: number, last: number];
  /** The ids of the customer's documents of that day which were there before: the same may be sold twice. */
  others?: readonly string[];
}

interface Listed {
  _id: string;
  subTotal?: number;
  createdAt?: number;
}
type DocumentList<Row = Listed> = ApiEnvelope<{ data: Row[] }> | undefined;

/** The pairs of a list's query that ask for the documents of the same customer and day. */
const sentQuery = ({ customerId, createDate }: SentFacts): string =>
  createSortString('NEWEST') +
  createFilterString({ customerId, createDateFrom: createDate, createDateTo: createDate }, {});

/** The one that was sent, among the documents of that customer and day. */
export function findSent<Row extends Listed>(
  { subTotal, made: [first, last] = [0, Infinity], others = [] }: SentFacts,
  rows: readonly Row[] = [],
): Row | undefined {
  const isFromThen = ({ createdAt = first }: Row) =>
    createdAt >= first - CLOCK_MARGIN_MS && createdAt <= last + CLOCK_MARGIN_MS;
  return rows.filter((row) => row.subTotal === subTotal && !others.includes(row._id) && isFromThen(row)).at(-1);
}

/** The documents of the same customer and day, the newest first. */
export async function listOfDay<Row extends Listed>(
  facts: SentFacts,
  loadList: (query: string) => Promise<DocumentList<Row>>,
): Promise<Row[]> {
  const reply = await loadList(sentQuery(facts));
  // Without these times nothing has been sent yet.
  const unknown = facts.made ? 'MAY_HAVE_BEEN_SAVED' : 'problem';
  if (!reply?.success) throw new Error(reply?.message || unknown, { cause: reply });
  return reply.data ?? [];
}

interface Operations<Body> {
  create: (body: Body) => Promise<ApiEnvelope<{ _id: string }> | undefined>;
  update: (id: string, body: Body) => Promise<ApiEnvelope | undefined>;
  loadList: (query: string) => Promise<DocumentList>;
  /** The message when a lost answer turns out to be a success. */
  message: string;
}

/**
 * After a lost answer the document is looked for. If it exists and the form has changed since, the changes are written
 * to it.
 */
export function useCreateDocumentOnce<Body>({ create, update, loadList, message }: Operations<Body>) {
  const createOnce = useCreateOnce<{ _id: string }>();
  return ({ body, sent }: { body: Body; sent: SentFacts }) =>
    createOnce(
      () => create(body),
      () => loadList(sentQuery(sent)),
      ({ data }) => {
        const created = findSent(sent, data);
        return created && { _id: created._id, message };
      },
      ({ _id }) => update(_id!, body),
    );
}

/** Whether the server has a document as it was sent. Files are sent by their ids and read as addresses. */
export function isDocumentWritten(
  sent: { attachments: readonly string[]; shippingVatAccCode?: unknown },
  stored: { attachments?: readonly string[] } | undefined,
): boolean {
  const { attachments, shippingVatAccCode: _code, ...facts } = sent;
  return attachments.length === (stored?.attachments?.length ?? 0) && isWritten(facts, stored);
}
