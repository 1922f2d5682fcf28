import { defaultTemplateSettings } from '../businessDefaults';

export const invoiceFields = {
  common: () => ({
    invoiceStates: [] as string[],
  }),
  ofBusiness: () => ({
    templateSettings: defaultTemplateSettings(),
    hasFetchedTemplateSettings: false,
  }),
};
