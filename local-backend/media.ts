/*
 * Answers the calls that upload files and tie them to companies, items, customers and payments.
 * This takes two calls: an upload stores the file and gives back its id, then another call sends
 * that id to be put on a record. Pictures are kept on the record as an address made by filePath,
 * while the attachments of items and payments are kept as bare ids. The company's pictures share
 * the builders link and unlink, and both kinds of payment share unlinkReceipts, so a change in one
 * of these reaches several routes.
 */
import type * as api from '@/api/media';
import { customers } from './customers/customers';
import { items } from './items';
import { groupOf, payments, purchasePayments, type InvoicePayment } from './documents/payments';
import { businesses, checkCreator, rowOf } from './server/businesses';
import { filePath, openFile, storeFile } from './server/files';
import { filled, listOf, optional, read, type Sent } from './server/input';
import type { Collection, Kept } from './server/records';
import { refuse } from './server/refusal';
import { allowed, del, own, put, type Answers, type SignedInCall } from './server/router';
import type { User } from './server/users';

/**
 * Turns the sent id into the address that a record keeps. An identity paper must not get one, and
 * onboarding.test.ts expects a logo made from its id to be refused.
 */
const linked = (body: Sent<object>) => filePath(read(body, { mediaId: filled }).mediaId);

type Picture = 'logo' | 'signature' | 'seal' | 'invoiceHeader';

/**
 * The segment ends the path and the picture names the field, and the two can differ:
 * "invoice-header" fills invoiceHeader.
 */
const link = (segment: string, picture: Picture) =>
  allowed(
    'UPLOAD_COMPANY',
    put(`/company/:companyId/${segment}`, ({ business, body }) => {
      businesses.put(business, { [picture]: linked(body) });
    }),
  );

const unlink = (segment: string, picture: Picture) =>
  allowed(
    'UPLOAD_COMPANY',
    del(`/company/:companyId/${segment}`, ({ business }) => {
      // Changes are partial, so the field has to be named with undefined to be cleared; leaving it
      // out would keep the picture.
      businesses.put(business, { [picture]: undefined });
    }),
  );

const unlinkReceipts = (
  path: string,
  rows: Collection<InvoicePayment>,
): Answers<typeof api>['deletePaymentAttachment'] =>
  allowed(
    'UPLOAD_INVOICE',
    del(`${path}/:companyId/:paymentId`, (call) => {
      // Ids that the payment doesn't have are passed over, as they only serve to filter.
      const { mediaIds } = read(call.body, { mediaIds: listOf(filled) });
      const payment = rowOf(call.business, rows, call.params.paymentId);
      // Needs the payment's own record, so it can only follow rowOf, and it has to stand before
      // the first write.
      checkCreator(call, payment, 'DELETE_ALL_INVOICE');
      // With attachments a, b, c and mediaIds b, this leaves a, c. A payment without attachments
      // stays without them.
      const attachments = payment.attachments?.filter((id) => !mediaIds.includes(id as string));
      // Every payment of the group gets the same remaining list, so that they go on showing the
      // same receipts.
      for (const one of groupOf(rows, payment)) rows.put(one, { attachments });
    }),
  );

/** Finds the business by the customer, as the path doesn't name it. */
function customerFor({ inBusiness, params }: SignedInCall<':customerId'>) {
  // An unknown id ends here with a 404, before there is a company to check.
  const customer = customers.get(params.customerId) ?? refuse('SERVER_RECORD_GONE', 404);
  inBusiness(customer.companyId);
  return customer;
}

/** Identity papers can only be read by the user who sent them. */
const ownerIn = (category: string, { _id }: Kept<User>) => (category === 'neobank-onboarding' ? _id : undefined);

export const mediaRoutes: Answers<typeof api> = {
  uploadImage: own.post('/media/images/:category', ({ files, origin, params, user }) => {
    // The owner is set as the file is stored, and decides the answer: an owned file gets an empty
    // address, so the caller has only its id to work with.
    const { _id, ownerId } = storeFile(files.file?.[0], ownerIn(params.category, user));
    return { id: _id, url: ownerId ? '' : origin + filePath(_id) };
  }),
  uploadBulk: own.post('/media/images/:category/bulk', ({ files, params, user }) => ({
    results: (files.files ?? []).map((file) => ({ id: storeFile(file, ownerIn(params.category, user))._id })),
  })),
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
      // Each picture may be missing. A body with a logo alone changes the logo and leaves the
      // signature and seal as they are.
      const ids = read(body, { logo: optional(filled), signature: optional(filled), seal: optional(filled) });
      for (const [picture, id] of Object.entries(ids)) {
        if (id) businesses.put(business, { [picture]: filePath(id) });
      }
    }),
  ),
  updateItemImage: allowed(
    'UPLOAD_ITEM',
    put('/items/item-image/:companyId/:itemId', ({ business, params, body }) => {
      items.put(rowOf(business, items, params.itemId), { image: linked(body) });
    }),
  ),
  deleteItemImage: allowed(
    'UPLOAD_ITEM',
    del('/items/item-image/:companyId/:itemId', ({ business, params }) => {
      items.put(rowOf(business, items, params.itemId), { image: undefined });
    }),
  ),
  updateItemAttachments: allowed(
    'UPLOAD_ITEM',
    put('/items/item-attachments/:companyId/:itemId', ({ business, params, body }) => {
      const { mediaIds } = read(body, { mediaIds: listOf(filled) });
      // One id that can't be opened refuses the whole list, before the item is changed.
      if (!mediaIds.every(openFile)) refuse('SERVER_FILE_MISSING', 404);
      // Replaces the item's list instead of adding to it, so the caller has to send the ids that
      // should stay as well.
      items.put(rowOf(business, items, params.itemId), { attachments: mediaIds });
    }),
  ),
  deletePaymentAttachment: unlinkReceipts('/payment/payment-attachments', payments),
  deletePurchasePaymentAttachment: unlinkReceipts('/payment-purchase/payment-purchase-attachments', purchasePayments),
  updateClientImage: allowed(
    'UPDATE_ALL_CUSTOMER',
    put('/customer/:customerId/avatar', (call) => {
      // The customer is looked up before the body is read, so an unknown customer is refused
      // first.
      customers.put(customerFor(call), { avatar: linked(call.body) });
    }),
  ),
  deleteClientImage: allowed(
    'UPDATE_ALL_CUSTOMER',
    del('/customer/:customerId/avatar', (call) => {
      customers.put(customerFor(call), { avatar: undefined });
    }),
  ),
};
