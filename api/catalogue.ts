import { apiRequest, path } from '@/core/request/apiRequest';
import { deletePicture, uploadPicture } from '@/core/request/pictureRequests';
import type { DeliveryMethod } from '@/core/stores/types';
import type { Item } from './items';

/** The online catalogue of a business: its public shop page. */
export interface Catalog {
  _id: string;
  companyId?: string;
  name: string;
  /** The end of the page's address: at least four of a-z, 0-9 and "-". */
  path: string;
  lang: string;
  dir: 'rtl' | 'ltr';
  /** Shows whatever the business sells; else `itemsIds` decides. */
  autoItems?: boolean;
  isCategorization?: boolean;
  itemsIds?: string[];
  /** What the page shows. The server fills it. */
  items?: Item[];
  businessSummary?: string;
  buyDescription?: string;
  shippingAndDeliveryRules?: string;
  returnPolicy?: string;
  businessHours?: string;
  /** Keys of the pictures at the head of the page, in their order, with their addresses beside. The server keeps both. */
  slides?: string[];
  slideUrls?: string[];
  /** Where a slide leads: `imgSrc` is its key. */
  slideItems?: { imgSrc: string; link: string }[];
}

export type OutOfStockRule = 'SOLD_OUT' | 'HIDE' | 'SHOW';
export type CheckoutAddressRule = 'REQUIRED' | 'OPTIONAL' | 'HIDE';

/** How a catalogue sells and looks. What else the server sends goes back to it unchanged. */
export interface CatalogSettings {
  outOfStockRule?: OutOfStockRule;
  checkoutAddressRule?: CheckoutAddressRule;
  /** Left out, the page has the business's own colour. */
  catalogColor?: string;
}

/** The six fields of a new catalogue. */
export type NewCatalog = Pick<Catalog, 'name' | 'path' | 'autoItems' | 'lang' | 'dir' | 'isCategorization'>;

export const createCatalog = (companyId: string, catalog: NewCatalog) =>
  apiRequest('createCatalog', { method: 'POST', path: path`/catalog/create/${companyId}`, body: catalog });

export const getCatalogList = (companyId: string, page = 0) =>
  apiRequest<{ data: { items: Catalog[] } }>('getCatalogList', {
    path: path`/catalog/list/${companyId}?page=${page}&pageSize=10`,
  });

export const getCatalogById = (catalogId: string) =>
  apiRequest<{ data: Catalog }>('getCatalogById', { path: path`/catalog/get/${catalogId}` });

/** Takes the record whole: what is left out is gone. */
export const updateCatalog = (catalogId: string, catalog: Catalog) =>
  apiRequest('updateCatalog', { method: 'PUT', path: path`/catalog/update/${catalogId}`, body: catalog });

export const deleteCatalog = (catalogId: string) =>
  apiRequest('deleteCatalog', { method: 'DELETE', path: path`/catalog/delete/${catalogId}` });

export const getCatalogSettings = (catalogId: string) =>
  apiRequest<{ data: CatalogSettings }>('getCatalogSettings', { path: path`/catalog/settings/${catalogId}` });

/** Takes the record whole: what is left out is gone. */
export const updateCatalogSettings = (catalogId: string, settings: CatalogSettings) =>
  apiRequest('updateCatalogSettings', {
    method: 'PUT',
    path: path`/catalog/update-settings/${catalogId}`,
    body: settings,
  });

export const uploadCatalogSlide = (companyId: string, catalogId: string, uri: string, name: string, type: string) =>
  uploadPicture('uploadCatalogSlide', path`/upload/catalog-slides/${companyId}/${catalogId}`, uri, name, type);

export const deleteCatalogSlide = (companyId: string, catalogId: string, key: string) =>
  deletePicture('deleteCatalogSlide', path`/upload/catalog-slides/${companyId}/${catalogId}`, key);

export const uploadCatalogItemImage = (companyId: string, itemId: string, uri: string, name: string, type: string) =>
  uploadPicture('uploadCatalogItemImage', path`/upload/item-images/${companyId}/${itemId}`, uri, name, type);

export const deleteCatalogItemImage = (companyId: string, itemId: string, key: string) =>
  deletePicture('deleteCatalogItemImage', path`/upload/item-images/${companyId}/${itemId}`, key);

/** Takes the whole list: a method that is left out is gone. */
export const updateDeliveryMethods = (companyId: string, deliveryMethods: readonly DeliveryMethod[]) =>
  apiRequest<{ info: { deliveryMethods: DeliveryMethod[] } }>('updateDeliveryMethods', {
    method: 'PUT',
    path: path`/company/delivery-methods/${companyId}`,
    body: { deliveryMethods },
  });
