import type * as api from '@/api/media';
import { customers } from './customers';
import { items } from './items';
import { mayIn, type Business } from './server/businesses';
import { filePath, storedFiles, storeFile } from './server/files';
import { filled, listOf, optional, read } from './server/input';
import { allowed, del, post, put, refuse, type Answers } from './server/router';
import type { User } from './server/users';

const linked = (body: unknown) => filePath(read(body, { mediaId: filled }).mediaId);

type Picture = 'logo' | 'signature' | 'seal' | 'invoiceHeader';

const link = (segment: string, picture: Picture) =>
  allowed(
    'UPLOAD_COMPANY',
    put(`/company/:companyId/${segment}`, ({ business, body }) => {
      business[picture] = linked(body);
    }),
  );

const unlink = (segment: string, picture: Picture) =>
  allowed(
    'UPLOAD_COMPANY',
    del(`/company/:companyId/${segment}`, ({ business }) => {
      delete business[picture];
    }),
  );

function itemOf(business: Business, id: string) {
  const item = items.find(({ _id, companyId }) => _id === id && companyId === business._id);
  return item ?? refuse('SERVER_RECORD_GONE', 404);
}

function customerOf(user: User, id: string) {
  const customer = customers.find(({ _id }) => _id === id);
  if (!customer || !mayIn(customer.companyId, user._id, 'UPDATE_ALL_CUSTOMER')) refuse('SERVER_RECORD_GONE', 404);
  return customer;
}

export const mediaRoutes: Answers<typeof api, 'deletePaymentAttachment' | 'deletePurchasePaymentAttachment'> = {
  uploadImage: post('/media/images/:category', async ({ files, origin }) => {
    const { _id } = await storeFile(files.file?.[0]);
    return { id: _id, url: origin + filePath(_id) };
  }),
  uploadBulk: post('/media/images/:category/bulk', async ({ files }) => {
    const stored = await Promise.all((files.files ?? []).map(storeFile));
    return { results: stored.map(({ _id }) => ({ id: _id })) };
  }),
  updateCompanyLogo: link('logo', 'logo'),
  deleteCompanyLogo: unlink('logo', 'logo'),
  updateCompanySignature: link('signature', 'signature'),
  deleteCompanySignature: unlink('signature', 'signature'),
  updateCompanySeal: link('seal', 'seal'),
  deleteCompanySeal: unlink('seal', 'seal'),
  updateInvoiceHeader: link('invoice-header', 'invoiceHeader'),
  deleteInvoiceHeader: unlink('invoice-header', 'invoiceHeader'),
  updateCompanyImage: allowed(
    'UPLOAD_COMPANY',
    put('/company/:companyId/company-media', ({ business, body }) => {
      const ids = read(body, { logo: optional(filled), signature: optional(filled), seal: optional(filled) });
      for (const picture of ['logo', 'signature', 'seal'] as const) {
        if (ids[picture]) business[picture] = filePath(ids[picture]);
      }
    }),
  ),
  updateItemImage: allowed(
    'UPLOAD_ITEM',
    put('/items/item-image/:companyId/:itemId', ({ business, params, body }) => {
      itemOf(business, params.itemId).image = linked(body);
    }),
  ),
  deleteItemImage: allowed(
    'UPLOAD_ITEM',
    del('/items/item-image/:companyId/:itemId', ({ business, params }) => {
      delete itemOf(business, params.itemId).image;
    }),
  ),
  updateItemAttachments: allowed(
    'UPLOAD_ITEM',
    put('/items/item-attachments/:companyId/:itemId', ({ business, params, body }) => {
      const { mediaIds } = read(body, { mediaIds: listOf(filled) });
      if (!mediaIds.every((id) => storedFiles.some(({ _id }) => _id === id))) refuse('SERVER_FILE_MISSING', 404);
      itemOf(business, params.itemId).attachments = mediaIds;
    }),
  ),
  updateClientImage: put('/customer/:customerId/avatar', ({ user, params, body }) => {
    customerOf(user, params.customerId).avatar = linked(body);
  }),
  deleteClientImage: del('/customer/:customerId/avatar', ({ user, params }) => {
    delete customerOf(user, params.customerId).avatar;
  }),
};
