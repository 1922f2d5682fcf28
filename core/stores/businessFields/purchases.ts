export const purchaseFields = {
  common: () => ({
    purchaseInvoiceStates: [] as string[],
  }),
  ofBusiness: () => ({}),
};
