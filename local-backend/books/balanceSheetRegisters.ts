import type { BalanceSheetRecord } from '@/api/balanceSheetRegisters';
import { nextNumber } from '@/local-backend/documents/documents';
import { rowOf, rowsOf, type Business } from '@/local-backend/server/businesses';
import { now } from '@/local-backend/server/clock';
import { filePath, storedFiles, storeFile } from '@/local-backend/server/files';
import { filled, flag, listOf, optional, read, readWhole, type Sent } from '@/local-backend/server/input';
import { listPage } from '@/local-backend/server/lists';
import { collection, newId, type Kept } from '@/local-backend/server/records';
import { allowed, allowedTo, get, type AnyRoute } from '@/local-backend/server/router';

const { del, post, put } = allowedTo('UPDATE_COMPANY_SETTINGS');

interface Labelled {
  _id: string;
  companyId: string;
  name: string;
  color: string;
  autoAssignToNewRecords?: boolean;
}

interface Category {
  _id: string;
  companyId: string;
  title: string;
  subCategories?: unknown[];
}

interface KeptRecord {
  _id: string;
  companyId: string;
  number: string;
  createDate: number;
  /** Whatever its form sent. */
  fields: Record<string, unknown>;
  /** Ids of stored files. */
  attachments: string[];
}

const readLabel = (body: Sent<object>) =>
  read(body, {
    name: filled,
    color: filled,
    autoAssignToNewRecords: optional(flag),
  });
const readCategory = (body: Sent<object>) =>
  read(body, { title: filled, subCategories: optional(listOf((one): one is unknown => one !== undefined)) });

const defaultCategories = {
  liability: ['COA_LOANS', 'COA_STAFF_LIABILITIES'],
  asset: ['COA_EQUIPMENT', 'COA_SHOP_FITTINGS'],
  equity: ['COA_OWNERS_EQUITY', 'COA_RETAINED_EARNINGS'],
};

/** The routes of one of the three registers, which are alike. */
function routesOf(kind: keyof typeof defaultCategories): AnyRoute[] {
  const labels = collection<Labelled>(`${kind}Labels`);
  const categories = collection<Category>(`${kind}Categories`);
  const records = collection<KeptRecord>(`${kind}Records`);

  const numberOf = (business: Kept<Business>) =>
    nextNumber(
      business.settings,
      undefined,
      business.settings[`${kind}NumberPrefix`],
      rowsOf(business, records).map(({ number }) => number),
    );
  const toRead = (kept: Kept<KeptRecord>, origin: string): BalanceSheetRecord => {
    const { fields, attachments, ...facts } = kept;
    return { ...fields, ...facts, attachments: attachments.map((id) => origin + filePath(id)) };
  };
  const add = (business: Kept<Business>, fields: Record<string, unknown>, attachments: readonly string[]) =>
    records.put({
      _id: newId(),
      companyId: business._id,
      number: numberOf(business),
      createDate: now(),
      fields,
      attachments: [...attachments],
    });
  const readRecord = (body: Sent<object>) => readWhole(body) as Record<string, unknown>;

  return [
    get(`/${kind}-label/list/:companyId`, ({ business }) => ({ itemInfo: rowsOf(business, labels) })),
    post(`/${kind}-label/create/:companyId`, ({ business, body }) => ({
      itemInfo: labels.put({ ...readLabel(body), _id: newId(), companyId: business._id }),
      message: 'SAVED',
    })),
    put(`/${kind}-label/update/:companyId/:id`, ({ business, params, body }) => ({
      itemInfo: labels.put(rowOf(business, labels, params.id), readLabel(body)),
      message: 'SAVED',
    })),
    del(`/${kind}-label/delete/:companyId/:id`, ({ business, params }) => {
      labels.remove(rowOf(business, labels, params.id));
      return { message: 'SUCCESS' };
    }),

    get(`/${kind}-categories/default-list/`, () => ({
      itemInfo: defaultCategories[kind].map((title) => ({ _id: title, title, subCategories: [] })),
    })),
    get(`/${kind}-categories/list/:companyId`, ({ business }) => ({ itemInfo: rowsOf(business, categories) })),
    post(`/${kind}-categories/create/:companyId`, ({ business, body }) => ({
      itemInfo: categories.put({ ...readCategory(body), _id: newId(), companyId: business._id }),
      message: 'SAVED',
    })),
    put(`/${kind}-categories/update/:companyId/:id`, ({ business, params, body }) => ({
      itemInfo: categories.put(rowOf(business, categories, params.id), readCategory(body)),
      message: 'SAVED',
    })),

    get(`/${kind}/number/:companyId`, ({ business }) => ({ itemInfo: numberOf(business) })),
    allowed(
      'GET_REPORTS',
      get(`/${kind}/list/:companyId`, ({ business, query, origin }) => {
        const { rows, totalPages } = listPage(rowsOf(business, records), query, {
          number: 'part',
          createDate: 'range',
        });
        return { items: rows.map((kept) => toRead(kept, origin)), totalPages };
      }),
    ),
    post(`/${kind}/create/:companyId`, ({ business, body, origin }) => ({
      itemInfo: toRead(add(business, readRecord(body), []), origin),
      message: 'SAVED',
    })),
    put(`/${kind}/update/:companyId/:id`, ({ business, params, body, origin }) => ({
      itemInfo: toRead(records.put(rowOf(business, records, params.id), { fields: readRecord(body) }), origin),
      message: 'SAVED',
    })),
    del(`/${kind}/delete/:companyId/:id`, ({ business, params }) => {
      records.remove(rowOf(business, records, params.id));
      return { message: 'SUCCESS' };
    }),
    post(`/${kind}/duplicate/:companyId/:id`, ({ business, params, origin }) => {
      const { fields, attachments } = rowOf(business, records, params.id);
      return { itemInfo: toRead(add(business, { ...fields }, attachments), origin), message: 'SAVED' };
    }),

    post(`/upload/chart-of-accounts/${kind}/:companyId/:id`, ({ business, params, files, origin }) => {
      const before = rowOf(business, records, params.id);
      const attachments = [...before.attachments, storeFile(files.image?.[0])._id];
      return { itemInfo: toRead(records.put(before, { attachments }), origin), message: 'SAVED' };
    }),
    del(`/upload/chart-of-accounts/${kind}/:companyId/:id`, ({ business, params, body, origin }) => {
      const before = rowOf(business, records, params.id);
      const { url } = read(body, { url: filled });
      const attachments = before.attachments.filter((id) => !url.endsWith(`/${storedFiles.get(id)?.name}`));
      return { itemInfo: toRead(records.put(before, { attachments }), origin), message: 'SUCCESS' };
    }),
  ];
}

/** What the business owes, what it owns, and its equity items. */
export const balanceSheetRegisterRoutes = [...routesOf('liability'), ...routesOf('asset'), ...routesOf('equity')];
