import { apiRequest, path } from '@/core/request/apiRequest';
import { deletePicture, uploadPicture } from '@/core/request/pictureRequests';
import type { AppointmentPlan } from './appointments';

export type ItemType = 'PRODUCT' | 'SERVICE' | 'APPOINTMENT';

/** `type` is the kind of code as the scanner names it; empty when the code was typed. */
export interface Barcode {
  data: string;
  type: string;
}

/** The figures that an item and each of its variants have. */
export interface ItemFigures {
  unitPrice?: number;
  /** Percent. Of the two sale discounts at most one is above 0. */
  discountRate?: number;
  discountFlat?: number;
  purchaseUnitPrice?: number;
  /** Goods on hand; null for an item with variants, as each of them has its own. */
  inventoryCount?: number | null;
}

/** What a form sends of a variant. */
export interface ItemVariantBody extends ItemFigures {
  /** One pair: the name of the option, such as "COLOR", and this variant's value. */
  variantInfo: Record<string, string>;
  barcode?: Barcode;
}

export interface ItemVariant extends ItemVariantBody {
  /** Document lines keep it as `variantId`. */
  id: string;
  /** The variant's sub-ledger in the chart of accounts, with its name there. */
  accCode?: number;
  name?: string;
}

/** What a form sends of an item. What is left out of an update is gone afterwards. */
export interface ItemBody extends ItemFigures {
  type: ItemType;
  name: string;
  description?: string;
  /** Old; `itemCategory` holds the item's category. */
  category?: string;
  /** The business's own number for the item. */
  sku?: string;
  /** A code of the list of units, or the user's own text. */
  unit?: string;
  /** Percent of VAT on sales; empty when none was chosen. */
  taxable?: number | string;
  purchaseTaxable?: number | string;
  purchaseDiscountFlat?: number;
  purchaseDiscountRate?: number;
  /** Lists mark a stock at or below it. */
  minimumStockAlert?: number | string;
  openingStockDate?: number | null;
  /** Items name their category and subcategory by title. */
  itemCategory?: string;
  itemSubCategory?: string;
  /** Sent: a media id, or what was read before. Read: an address to show. */
  imageUrl?: string;
  /** Keys of the pictures that the catalogue shows, each at the object store's address. */
  images?: string[];
  attachments?: unknown[];
  availableVariants?: ItemVariantBody[];
  appointmentPlans?: AppointmentPlan[];
  barcode?: Barcode;
  isInternalUseOnly?: boolean;
  /** The number by which the tax office knows the product. */
  govId?: string;
  catalogDescription?: string;
  isArchived?: boolean;
  /** Made for one document: no list shows it. */
  doNotSave?: boolean;
}

/** Moves an item to the archive, or back, and changes nothing else. */
export type ItemArchiveBody = Required<Pick<ItemBody, 'isArchived'>>;

/** A product, a service or an appointment of a business. */
export interface Item extends ItemBody {
  _id: string;
  companyId?: string;
  availableVariants?: ItemVariant[];
  /** The item's sub-ledger in the chart of accounts. */
  accCode?: number;
  variantOfId?: string;
  creatorUserId?: string;
  createDate?: number;
  deleted?: boolean;
  deletedById?: string;
  deletedAt?: number;
}

/** Categories are kept for products and for services; appointments share those of services. */
export type ItemCategoryType = 'PRODUCT' | 'SERVICE';

export interface ItemCategory {
  _id: string;
  title: string;
  type: ItemCategoryType;
  subCategories: string[];
  /** Made by the business, which may extend and delete it. */
  editable?: boolean;
}

/** A unit of measurement. Its code is what items store, in whatever letter case. */
export interface MeasurementUnit {
  code: string;
  name_en: string;
  name_fa: string;
  name_nl: string;
  category: string;
}

export interface ItemPage {
  data: Item[];
  totalCount?: number;
  totalPages?: number;
  itemInfo: { items: Item[] };
}

export const getItemTypes = () => apiRequest<{ items: ItemType[] }>('getItemTypes', { path: '/items/types' });

export const getItemUnits = () =>
  apiRequest<{ items: MeasurementUnit[]; categories: string[] }>('getItemUnits', { path: '/items/units' });

export const createItem = (item: ItemBody, companyId: string) =>
  apiRequest<{ _id: string }>('createItem', { method: 'POST', path: path`/items/create/${companyId}`, body: item });

export const getItemByItemId = (companyId: string, itemId: string) =>
  apiRequest<{ info: Item }>('getItemByItemId', { path: path`/items/detail/${companyId}/${itemId}` });

const itemPage = (name: string, companyId: string, page: number, pageSize: number, query: string) =>
  apiRequest<ItemPage>(name, {
    path: `${path`/items/${companyId}`}?page=${page}&pageSize=${pageSize}${query}`,
  });

/** `query` holds further pairs, each after an "&", already escaped. A second `pageSize` among them wins. */
export const getItemList = (companyId: string, page = 0, query = '') =>
  itemPage('getItemList', companyId, page, 10, query);

/** `query` holds the pairs of the order and the filters, each after an "&", already escaped. */
export const filterSortItem = (companyId: string, page = 0, query = '') =>
  itemPage('filterSortItem', companyId, page, 10, query);

export const searchItemByName = (companyId: string, page = 0, name = '') =>
  itemPage('searchItemByName', companyId, page, 10, name && path`&name=${name}`);

/** All items with the code, on one page. A variant's code finds its item. */
export const searchItemByBarcode = (companyId: string, page = 0, barcodeData = '') =>
  itemPage('searchItemByBarcode', companyId, page, 100_000_000, barcodeData && path`&barcodeData=${barcodeData}`);

export const getMostExpensiveItem = (companyId: string) =>
  itemPage('getMostExpensiveItem', companyId, 0, 1, '&sortBy=unitPrice&order=desc');

export const updateItem = (companyId: string, itemId: string, item: ItemBody | ItemArchiveBody) =>
  apiRequest('updateItem', { method: 'PUT', path: path`/items/update/${companyId}/${itemId}`, body: item });

export const deleteItem = (companyId: string, itemId: string) =>
  apiRequest('deleteItem', { method: 'DELETE', path: path`/items/delete/${companyId}/${itemId}` });

export const getItemVariants = (companyId: string, itemId: string) =>
  apiRequest<{ data: ItemVariant[] }>('getItemVariants', { path: path`/items/variants/${companyId}/${itemId}` });

export const uploadItemAttachment = (companyId: string, itemId: string, uri: string, name: string, type: string) =>
  uploadPicture('uploadItemAttachment', path`/upload/item-attachments/${companyId}/${itemId}`, uri, name, type);

export const deleteItemAttachment = (companyId: string, itemId: string, url: string) =>
  deletePicture('deleteItemAttachment', path`/upload/item-attachments/${companyId}/${itemId}`, url);

export const getItemCategories = (companyId: string, type: ItemCategoryType) =>
  apiRequest<{ itemInfo: ItemCategory[] }>('getItemCategories', {
    path: path`/item-categories/list/${companyId}/${type}`,
  });

export const createItemCategory = (
  companyId: string,
  type: ItemCategoryType,
  title: string,
  subCategories: readonly string[],
) =>
  apiRequest('createItemCategory', {
    method: 'POST',
    path: path`/item-categories/create/${companyId}`,
    body: { title, type, subCategories },
  });

/** Takes the whole category: an added subcategory comes with all the others. */
export const updateItemCategory = (
  companyId: string,
  type: ItemCategoryType,
  title: string,
  subCategories: readonly string[],
  categoryId: string,
) =>
  apiRequest('updateItemCategory', {
    method: 'PUT',
    path: path`/item-categories/update/${companyId}/${categoryId}`,
    body: { title, type, subCategories },
  });

export const deleteItemCategory = (companyId: string, categoryId: string) =>
  apiRequest('deleteItemCategory', {
    method: 'DELETE',
    path: path`/item-categories/delete/${companyId}/${categoryId}`,
  });
