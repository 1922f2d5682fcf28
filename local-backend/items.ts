import type * as api from '@/api/items';
import { exactQuantity } from '@/features/figures/documentFigures';
import { builtInUnits, unitCategories } from '@/features/items/shared/units/builtInUnits';
import { cutDecimals } from '@/ui/amounts/cutDecimals';
import { holdsSubLedgers, nextAccCode } from './books/subLedgers';
import { decimalsOf, logActivity, rowOf, rowsOf, type Business } from './server/businesses';
import { now } from './server/clock';
import { filePath, storedFiles, storeFile } from './server/files';
import {
  date,
  filled,
  flag,
  flat,
  ignored,
  listOf,
  number,
  oneOf,
  optional,
  orNull,
  read,
  readArchiving,
  record,
  text,
  type Query,
  type Sent,
} from './server/input';
import { listPage } from './server/lists';
import { collection, newId, type Kept } from './server/records';
import { refuse } from './server/refusal';
import { allowed, del, get, post, put, type Answers } from './server/router';

type Variant = Omit<api.ItemVariant, 'accCode' | 'name'> & { accCode: number };

export interface Item extends Omit<api.Item, 'imageUrl' | 'availableVariants' | 'attachments'> {
  companyId: string;
  accCode: number;
  createDate: number;
  availableVariants?: Variant[];
  /** The path of the picture on this server. */
  image?: string;
  /** Ids of stored files. */
  attachments?: string[];
}

/** Also holds appointments, which are items that are sold by the hour. */
export const items = collection<Item>('items');
export const itemCategories = collection<api.ItemCategory & { companyId: string }>('itemCategories');

const types: api.ItemType[] = ['PRODUCT', 'SERVICE', 'APPOINTMENT'];
const categoryTypes: api.ItemCategoryType[] = ['PRODUCT', 'SERVICE'];

/** Every business has these, and can't change them. Their title is a text key. */
const commonCategories = categoryTypes.map((type): api.ItemCategory => ({
  _id: `category-${type}`,
  title: 'OTHER',
  type,
  subCategories: [],
}));

/** The server knows one unit more than the app. */
export const units: api.MeasurementUnit[] = [
  ...builtInUnits,
  { code: 'cup', name_en: 'Cup', name_fa: 'فنجان', name_nl: 'Kop', category: 'QUANTITY' },
];

const figure = (value: unknown): value is number | string => number(value) || text(value);

const isBarcode = (value: unknown): value is api.Barcode => record(value) && text(value.data) && text(value.type);
const isPlan = (value: unknown): value is NonNullable<api.ItemBody['appointmentPlans']>[number] =>
  flat(value) && date(value.day);

const figures = {
  unitPrice: optional(number),
  discountRate: optional(number),
  discountFlat: optional(number),
  purchaseUnitPrice: optional(number),
  inventoryCount: optional(orNull(number)),
  barcode: optional(isBarcode),
};

/** What a form may write. */
const fields = {
  name: filled,
  ...figures,
  type: oneOf(...types),
  description: optional(text),
  category: optional(text),
  sku: optional(text),
  unit: optional(text),
  taxable: optional(figure),
  purchaseTaxable: optional(figure),
  purchaseDiscountFlat: optional(number),
  purchaseDiscountRate: optional(number),
  minimumStockAlert: optional(figure),
  openingStockDate: optional(orNull(date)),
  itemCategory: optional(text),
  itemSubCategory: optional(text),
  govId: optional(text),
  catalogDescription: optional(text),
  appointmentPlans: optional(listOf(isPlan)),
  isInternalUseOnly: optional(flag),
  isArchived: optional(flag),
  doNotSave: optional(flag),
  imageUrl: optional(text),
  availableVariants: optional(listOf(record)),
  // These have requests of their own.
  ...{ images: ignored, attachments: ignored },
};

const valuesOf = ({ variantInfo }: { variantInfo: object }) =>
  Object.entries(variantInfo)
    .map((value) => JSON.stringify(value))
    .toSorted()
    .join();

const MOST_VARIANTS = 1000;

/** Documents and the books refer to a variant: one with the same values stays the same. */
function readVariants(
  variants: readonly Sent<api.ItemVariant>[],
  companyId: string,
  before: readonly Kept<Variant>[] = [],
): Variant[] {
  // Each is on offer wherever the item is.
  if (variants.length > MOST_VARIANTS) refuse('SERVER_INPUT_WRONG', 413);
  const knownByValues = new Map(before.map((variant) => [valuesOf(variant), variant]));
  return variants.map((sent) => {
    const { variantInfo, ...facts } = read(sent, {
      ...figures,
      variantInfo: record,
      ...{ id: ignored, accCode: ignored, name: ignored },
    });
    if (!Object.values(variantInfo).every(text)) refuse('SERVER_INPUT_WRONG');
    const known = knownByValues.get(valuesOf({ variantInfo }));
    return {
      id: known?.id ?? newId(),
      accCode: known?.accCode ?? nextAccCode(companyId),
      variantInfo: variantInfo as Record<string, string>,
      ...facts,
    };
  });
}

/** The sent picture: a media id links it, the address that was read keeps it, an empty one removes it. */
function pictureOf(imageUrl: string | undefined, origin: string, before?: Kept<Item>): string | undefined {
  if (!filled(imageUrl)) return undefined;
  if (!imageUrl.includes('/')) return filePath(imageUrl);
  if (before) return before.image;
  return imageUrl.startsWith(`${origin}/`) ? imageUrl.slice(origin.length) : undefined;
}

function readItem(body: Sent<api.ItemBody>, companyId: string, origin: string, before?: Kept<Item>) {
  const { availableVariants = [], imageUrl, ...facts } = read(body, fields);
  return {
    ...facts,
    availableVariants: readVariants(availableVariants, companyId, before?.availableVariants),
    image: pictureOf(imageUrl, origin, before),
  };
}

const nameOf = (item: Kept<Item>, { variantInfo }: Kept<Variant>) =>
  [item.name, ...Object.values(variantInfo)].join(' - ');

const itemsByCode = items.groupBy(({ companyId, accCode }) => `${companyId} ${accCode}`);

// Deleted ones too: the books still refer to them.
holdsSubLedgers('ITEM', (companyId, code) => {
  const own = itemsByCode(`${companyId} ${code}`);
  return (own.length > 0 ? own : rowsOf({ _id: companyId }, items)).flatMap((item) => [
    { accCode: item.accCode, title: item.name },
    ...(item.availableVariants ?? []).map((variant) => ({ accCode: variant.accCode, title: nameOf(item, variant) })),
  ]);
});

export function toReadItem(item: Kept<Item>, origin: string): api.Item {
  const { image, attachments = [], availableVariants = [], ...facts } = item as Item;
  return {
    ...facts,
    images: facts.images ?? [],
    imageUrl: image ? origin + image : '',
    attachments: attachments.map((id) => origin + filePath(id)),
    availableVariants: availableVariants.map((variant) => ({ ...variant, name: nameOf(item, variant) })),
  };
}

/** What the business keeps: neither the deleted items nor those that were made for one document. */
export const listedItems = (business: { _id: string }) =>
  rowsOf(business, items).filter(({ deleted, doNotSave }) => !deleted && !doNotSave);

/** An item that can still be changed. */
function liveItemOf(business: { _id: string }, id: string) {
  const item = rowOf(business, items, id);
  return item.deleted ? refuse('SERVER_RECORD_GONE', 404) : item;
}

/** What of an item has a price of its own: each variant, each appointment, or the item. Only products have a stock. */
function offersOf(item: Kept<Item>): { unitPrice: number; stock?: number }[] {
  const { type, availableVariants = [], appointmentPlans = [] } = item;
  if (type === 'APPOINTMENT' && appointmentPlans.length)
    return appointmentPlans.map(({ price = 0 }) => ({ unitPrice: price }));
  return (availableVariants.length ? availableVariants : [item]).map(({ unitPrice = 0, inventoryCount }) => ({
    unitPrice,
    stock: type === 'PRODUCT' ? (inventoryCount ?? 0) : undefined,
  }));
}

const codesOf = ({ barcode, availableVariants = [] }: Kept<Item>) =>
  [barcode, ...availableVariants.map((variant) => variant.barcode)].map((code) => code?.data);

const isWithin = (value: number | undefined, from: string | undefined, to: string | undefined) =>
  (!from && !to) || (value !== undefined && value >= Number(from || -Infinity) && value <= Number(to || Infinity));

function findItems(business: Kept<Business>, query: Query) {
  const { barcodeData, itemCategory, itemSubCategory, fromPrice, toPrice, inventoryCountFrom, inventoryCountTo } =
    query;
  const { type = '', isArchived } = query;
  const found = listedItems(business)
    .filter((item) => ['', 'ALL', item.type].includes(type))
    .filter((item) => Boolean(item.isArchived) === (isArchived === 'true'))
    .filter((item) => !barcodeData || codesOf(item).includes(barcodeData))
    .filter((item) => !itemCategory || item.itemCategory === itemCategory)
    .filter((item) => !itemSubCategory || item.itemSubCategory === itemSubCategory)
    .filter((item) =>
      offersOf(item).some(
        ({ unitPrice, stock }) =>
          isWithin(cutDecimals(unitPrice, decimalsOf(business)), fromPrice, toPrice) &&
          isWithin(stock, inventoryCountFrom, inventoryCountTo),
      ),
    );
  // With several prices, an item stands where its cheapest belongs when the cheapest come first, else its dearest.
  const end = query.order === 'asc' ? 'min' : 'max';
  const priced = found.map((item) => ({
    ...item,
    unitPrice: Math[end](...offersOf(item).map(({ unitPrice }) => unitPrice)),
    item,
  }));
  const { rows, ...totals } = listPage(priced, query, {
    name: 'part',
    isInternalUseOnly: 'flag',
    unitPrice: 'range',
  });
  return { rows: rows.map(({ item }) => item), ...totals };
}

const list = allowed(
  'GET_ALL_ITEM',
  get('/items/:companyId', ({ business, query, origin }) => {
    const { rows, ...totals } = findItems(business, query);
    const page = rows.map((item) => toReadItem(item, origin));
    return { data: page, itemInfo: { items: page }, ...totals };
  }),
);

/** Moves goods in (above 0) or out. More can be sold than there is: the stock is then below 0. */
export function moveStock(itemId: string, variantId: string | undefined, quantity: number) {
  const item = items.get(itemId);
  if (item?.type !== 'PRODUCT') return;
  const moved = <Stock extends { inventoryCount?: number | null }>(stock: Stock): Stock => ({
    ...stock,
    inventoryCount: exactQuantity((stock.inventoryCount ?? 0) + quantity),
  });
  if (item.availableVariants?.length) {
    const availableVariants = item.availableVariants.map((variant) =>
      variant.id === variantId ? moved(variant) : variant,
    );
    items.put(item, { availableVariants });
  } else items.put(item, { inventoryCount: moved(item).inventoryCount });
}

const readCategory = (body: Sent<object>) =>
  read(body, { title: filled, type: oneOf(...categoryTypes), subCategories: listOf(text) });

export const itemRoutes: Answers<typeof api> = {
  getItemTypes: get('/items/types', () => ({ items: types })),
  getItemUnits: get('/items/units', () => ({ message: 'SUCCESSFUL', items: units, categories: unitCategories })),
  createItem: allowed(
    'CREATE_ITEM',
    post('/items/create/:companyId', ({ business, user, body, origin }) => {
      const sent = readItem(body, business._id, origin);
      const item = items.put({
        ...sent,
        _id: newId(),
        companyId: business._id,
        accCode: nextAccCode(business._id),
        creatorUserId: user._id,
        createDate: now(),
      });
      const { _id, name } = item;
      logActivity(business._id, 'ITEM', 'CREATE', user._id, { info: { name } });
      return { _id, message: 'saved' };
    }),
  ),
  getItemByItemId: allowed(
    'GET_ALL_ITEM',
    get('/items/detail/:companyId/:itemId', ({ business, params, origin }) => ({
      info: toReadItem(rowOf(business, items, params.itemId), origin),
    })),
  ),
  getItemList: list,
  filterSortItem: list,
  searchItemByName: list,
  searchItemByBarcode: list,
  getMostExpensiveItem: list,
  updateItem: allowed(
    'UPDATE_ALL_ITEM',
    put('/items/update/:companyId/:itemId', ({ business, user, params, body, origin }) => {
      const before = liveItemOf(business, params.itemId) as Item;
      // A service would take no goods back from a removed invoice, and no list shows what was made for one document.
      const lasting = { type: before.type, doNotSave: before.doNotSave };
      const { _id, companyId, accCode, creatorUserId, createDate, images, attachments } = before;
      const archiving = readArchiving(body);
      const changed = archiving
        ? { ...before, ...archiving }
        : {
            ...readItem(body, business._id, origin, before),
            ...{ _id, companyId, accCode, creatorUserId, createDate, images, attachments, ...lasting },
          };
      items.put(changed);
      logActivity(business._id, 'ITEM', 'UPDATE', user._id, { info: { name: changed.name } });
      return { message: 'saved' };
    }),
  ),
  deleteItem: allowed(
    'DELETE_ALL_ITEM',
    del('/items/delete/:companyId/:itemId', ({ business, user, params }) => {
      const item = liveItemOf(business, params.itemId);
      // Only marked as deleted, as documents and the books still refer to it.
      items.put(item, { deleted: true, deletedById: user._id, deletedAt: now() });
      logActivity(business._id, 'ITEM', 'DELETE', user._id, { info: { name: item.name } });
    }),
  ),
  getItemVariants: allowed(
    'GET_ALL_ITEM',
    get('/items/variants/:companyId/:itemId', ({ business, params, origin }) => ({
      data: toReadItem(rowOf(business, items, params.itemId), origin).availableVariants,
    })),
  ),
  uploadItemAttachment: allowed(
    'UPLOAD_ITEM',
    post('/upload/item-attachments/:companyId/:itemId', ({ business, params, files }) => {
      const item = liveItemOf(business, params.itemId);
      items.put(item, { attachments: [...(item.attachments ?? []), storeFile(files.image?.[0])._id] });
    }),
  ),
  deleteItemAttachment: allowed(
    'UPLOAD_ITEM',
    del('/upload/item-attachments/:companyId/:itemId', ({ business, params, body }) => {
      const { url } = read(body, { url: filled });
      const item = liveItemOf(business, params.itemId);
      const isOther = (id: string) => !url.endsWith(`/${storedFiles.get(id)?.name}`);
      items.put(item, { attachments: item.attachments?.filter(isOther) });
    }),
  ),

  getItemCategories: allowed(
    'GET_ALL_ITEM',
    get('/item-categories/list/:companyId/:type', ({ business, params }) => ({
      itemInfo: [...commonCategories, ...rowsOf(business, itemCategories)].filter(({ type }) => type === params.type),
    })),
  ),
  createItemCategory: allowed(
    'CREATE_ITEM',
    post('/item-categories/create/:companyId', ({ business, body }) => {
      itemCategories.put({ _id: newId(), companyId: business._id, editable: true, ...readCategory(body) });
    }),
  ),
  updateItemCategory: allowed(
    'CREATE_ITEM',
    put('/item-categories/update/:companyId/:categoryId', ({ business, params, body }) => {
      itemCategories.put(rowOf(business, itemCategories, params.categoryId), readCategory(body));
    }),
  ),
  deleteItemCategory: allowed(
    'CREATE_ITEM',
    del('/item-categories/delete/:companyId/:categoryId', ({ business, params }) => {
      itemCategories.remove(rowOf(business, itemCategories, params.categoryId));
    }),
  ),
};
