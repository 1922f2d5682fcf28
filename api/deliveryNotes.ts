import type { CustomerInfo, InvoiceItem } from './invoices';

/** What was sent to the customer of an invoice at one time. */
export interface DeliveryNote {
  /** Unlike all other documents it is known by `id`. */
  id: string;
  invoiceId: string;
  deliveryNumber?: string;
  /** The number of its invoice. */
  referenceNumber?: string;
  customerInfo?: CustomerInfo;
  /** The invoice's lines of which something was sent. */
  submittedItems: (InvoiceItem & { submittedQuantity: number })[];
  dateOfSending?: number;
  carrier?: string;
  deliveryMethod?: string;
  totalWeight?: string;
  sendPartNumber?: string;
  dispatchNote?: string;
  itemsReceivedNote?: string;
  /** Sent: a media id. Read: an address. So are `attachments`. */
  packingSlipUrl?: string;
  attachments?: string[];
  createDate?: number;
}
