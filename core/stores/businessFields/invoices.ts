import { defaultTemplateSettings } from '../businessDefaults';

export const invoiceFields = {
  common: () => ({
    invoiceTypes: [] as string[],
    invoiceStates: [] as string[],
  }),
  ofBusiness: () => ({
    templateSettings: defaultTemplateSettings(),
    hasFetchedTemplateSettings: false,
    shouldFetchTodayInvoice: true,
  }),
};
