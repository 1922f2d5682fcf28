/*
 * Joins the screen maps of four features into one stack, so their pages can open one another
 * without leaving it. The route types are intersected in step with the maps.
 */
import { invoiceScreens, type InvoiceRoutes } from '@/features/invoices/invoiceRoutes';
import { estimateScreens, type EstimateRoutes } from '@/features/estimates/estimateRoutes';
import { purchaseScreens, type PurchaseRoutes } from '@/features/purchases/purchaseRoutes';
import { deliveryListScreens, type DeliveryListRoutes } from '@/features/deliveries/deliveryListRoutes';
import { stackOf } from '@/ui/pages/stackOf';

/**
 * A feature added to the stack needs its routes here and its screens in the spread below. If two
 * maps shared a screen name, the later spread would win.
 */
export type AddInvoiceStackRoutes = InvoiceRoutes & EstimateRoutes & PurchaseRoutes & DeliveryListRoutes;

/** Invoices, estimates and purchases, with what belongs to them. */
export default stackOf<AddInvoiceStackRoutes>({
  ...invoiceScreens,
  ...estimateScreens,
  ...purchaseScreens,
  ...deliveryListScreens,
});
