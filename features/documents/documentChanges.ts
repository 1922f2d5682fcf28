import type { ApiEnvelope } from '@/core/request/apiRequest';
import { isWritten, useCreateOnce } from '@/core/request/sendOrLook';
import { createFilterString } from '@/ui/lists/filters';
import { createSortString } from '@/ui/lists/sortOrders';

/** What tells a document that was sent without an answer from all others. */
export interface SentFacts {
  customerId: string;
  createDate?: number;
  subTotal: number;
}

type Listed = { _id: string; subTotal?: number };
type DocumentList = ApiEnvelope<{ data: Listed[] }> | undefined;

/** The pairs of a list's query that ask for the documents of the same customer and moment. */
const sentQuery = ({ customerId, createDate }: SentFacts): string =>
  createSortString('NEWEST') +
  createFilterString({ customerId, createDateFrom: createDate, createDateTo: createDate }, {});

/** Of these, the one with the same sum. */
export const findSent = <Row extends Listed>({ subTotal }: SentFacts, rows: readonly Row[] = []): Row | undefined =>
  rows.find((row) => row.subTotal === subTotal);

/** The document that exists although nobody heard of it, for a draft whose editor is long gone. */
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
  /** Said when the document turns out to have been saved. */
  message: string;
}

/** Without an answer the document is looked for; one that is found is written again when the form has changed since. */
export function useCreateDocumentOnce<Body extends { createDate?: number }>(operations: Operations<Body>) {
  const { create, update, loadList, factsOf, message } = operations;
  const createOnce = useCreateOnce<{ _id: string }>();
  return (body: Body) => {
    // Its moment is what an unanswered document is found by.
    const document = { ...body, createDate: body.createDate ?? Date.now() };
    const facts = factsOf(document);
    return createOnce(
      () => create(document),
      () => loadList(sentQuery(facts)),
      ({ data }) => {
        const created = findSent(facts, data);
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
