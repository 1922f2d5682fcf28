/** The customer's record as a document carries it. */
export interface CustomerInfo {
  customerDisplayName?: string;
  mobile?: string;
  email?: string;
}

export interface InvoiceItem {
  /** The id of the item that the line sells. */
  _id: string;
  name?: string;
  unit?: string;
  quantity: number;
  unitPrice?: number;
  totalPrice?: number;
}

/** What every document for a customer carries. Dates are epoch milliseconds. */
export interface CustomerDocument {
  _id: string;
  customerId?: string;
  customerInfo?: CustomerInfo;
  items?: InvoiceItem[];
  createDate?: number;
  dueDate?: number;
}

/** A sales invoice as the server lists it. */
export interface Invoice extends CustomerDocument {
  invoiceNumber: string;
  /** "UNPAID", "PARTIAL_PAYMENT", "PAID" or "OVERDUE". */
  state?: string;
  totalInvoicePrice?: number;
  /** The amount paid so far. */
  payments?: number;
  deliveryNotes?: { submittedItems?: { submittedQuantity: number }[] }[];
  /** Set on a voided invoice. */
  deleted?: boolean;
}
