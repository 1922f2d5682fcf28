import type { ApiEnvelope } from '@/core/request/apiRequest';
import { CLOCK_MARGIN_MS, isWritten, useCreateOnce } from '@/core/request/sendOrLook';
import { today } from '@/ui/dates/dates';
import { createFilterString } from '@/ui/lists/filters';
import { createSortString } from '@/ui/lists/sortOrders';

/** The facts by which a document is found whose answer was lost. */
export interface SentFacts {
  customerId: string;
  createDate?: number;
  subTotal: number;
  /** When it was sent. Others of the same day and sum were there before. */
  sentAt?: number;
}

type Listed = { _id: string; subTotal?: number; createdAt?: number };
type DocumentList = ApiEnvelope<{ data: Listed[] }> | undefined;

/** The pairs of a list's query that ask for the documents of the same customer and day. */
const sentQuery = ({ customerId, createDate }: SentFacts): string =>
  createSortString('NEWEST') +
  createFilterString({ customerId, createDateFrom: createDate, createDateTo: createDate }, {});

/** The one with the same sum, among the documents of that customer and day. */
const findSent = <Row extends Listed>(
  { subTotal, sentAt = 0 }: SentFacts,
  rows: readonly Row[] = [],
): Row | undefined =>
  rows.find((row) => row.subTotal === subTotal && (row.createdAt ?? sentAt) >= sentAt - CLOCK_MARGIN_MS);

/** The document of an earlier lost answer, for a draft that is opened again later. */
export async function findUnansweredDocument<Row extends Listed>(
  sent: SentFacts,
  loadList: (query: string) => Promise<ApiEnvelope<{ data: Row[] }> | undefined>,
): Promise<Row | undefined> {
  const reply = await loadList(sentQuery(sent));
  if (!reply?.success) throw new Error(reply?.message || 'MAY_HAVE_BEEN_SAVED', { cause: reply });
  return findSent(sent, reply.data);
}

interface Operations<Body> {
  create: (body: Body) => Promise<ApiEnvelope<{ _id: string }> | undefined>;
  update: (id: string, body: Body) => Promise<ApiEnvelope | undefined>;
  loadList: (query: string) => Promise<DocumentList>;
  factsOf: (body: Body) => SentFacts;
  /** The message when a lost answer turns out to be a success. */
  message: string;
}

/**
 * After a lost answer the document is looked for. If it exists and the form has changed since, the changes are written
 * to it.
 */
export function useCreateDocumentOnce<Body extends { createDate?: number }>(operations: Operations<Body>) {
  const { create, update, loadList, factsOf, message } = operations;
  const createOnce = useCreateOnce<{ _id: string }>();
  return async (body: Body) => {
    const document = { ...body, createDate: body.createDate ?? today() };
    const facts = factsOf(document);
    const load = () => loadList(sentQuery(facts));
    // The same customer may have bought the same today.
    const before = await load();
    if (!before?.success) return before && { success: false, message: before.message };
    const known = new Set(before.data?.map(({ _id }) => _id));
    return createOnce(
      () => create(document),
      load,
      ({ data = [] }) => {
        const created = findSent(
          facts,
          data.filter(({ _id }) => !known.has(_id)),
        );
        return created && { _id: created._id, message };
      },
      ({ _id }) => update(_id!, document),
    );
  };
}

/** Whether the server has a document as it was sent. Files are sent by their ids and read as addresses. */
export function isDocumentWritten(
  sent: { attachments: readonly string[]; shippingVatAccCode?: unknown },
  stored: { attachments?: readonly string[] } | undefined,
): boolean {
  const { attachments, shippingVatAccCode: _code, ...facts } = sent;
  return attachments.length === (stored?.attachments?.length ?? 0) && isWritten(facts, stored);
}
