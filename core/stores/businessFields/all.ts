import { accountingFields } from './accounting';
import { bankingFields } from './banking';
import { billFields } from './bills';
import { catalogueFields } from './catalogue';
import { customerFields } from './customers';
import { estimateFields } from './estimates';
import { expenseFields } from './expenses';
import { gatewayFields } from './gateway';
import { invoiceFields } from './invoices';
import { paymentFields } from './payments';
import { purchaseFields } from './purchases';
import { reportFields } from './reports';
import { treasuryFields } from './treasury';

/**
 * What the areas keep in the business store, each in a file of its own: `common` is the same for all businesses of the
 * user, `ofBusiness` goes back to its defaults when another one is selected.
 */
const commonFields = () => ({
  ...accountingFields.common(),
  ...bankingFields.common(),
  ...billFields.common(),
  ...catalogueFields.common(),
  ...customerFields.common(),
  ...estimateFields.common(),
  ...expenseFields.common(),
  ...gatewayFields.common(),
  ...invoiceFields.common(),
  ...paymentFields.common(),
  ...purchaseFields.common(),
  ...reportFields.common(),
  ...treasuryFields.common(),
});

export const fieldsOfBusiness = () => ({
  ...accountingFields.ofBusiness(),
  ...bankingFields.ofBusiness(),
  ...billFields.ofBusiness(),
  ...catalogueFields.ofBusiness(),
  ...customerFields.ofBusiness(),
  ...estimateFields.ofBusiness(),
  ...expenseFields.ofBusiness(),
  ...gatewayFields.ofBusiness(),
  ...invoiceFields.ofBusiness(),
  ...paymentFields.ofBusiness(),
  ...purchaseFields.ofBusiness(),
  ...reportFields.ofBusiness(),
  ...treasuryFields.ofBusiness(),
});

type Fields = ReturnType<typeof commonFields> & ReturnType<typeof fieldsOfBusiness>;

/** The setters whose names do not follow from their fields'. */
const unusualSetters = {
  estimateStates: 'updateEstimateState',
  invoiceStates: 'updateInvoiceState',
  kpiData: 'updateKPIData',
  purchaseInvoiceStates: 'updatePurchaseInvoiceState',
} as const;

type SetterName<K extends string> = K extends keyof typeof unusualSetters
  ? (typeof unusualSetters)[K]
  : `update${Capitalize<K>}`;

type Setters = { [K in keyof Fields as SetterName<K>]: (value: Fields[K]) => void };

export type AreaFields = Fields & Setters;

/** Gives the store the areas' fields, and to each its setter: `crmGroupList` is set by `updateCrmGroupList`. */
export function addFields<T extends object>(store: T): T & AreaFields {
  const fields = { ...commonFields(), ...fieldsOfBusiness() };
  const setters = Object.keys(fields).map((field) => {
    const name =
      unusualSetters[field as keyof typeof unusualSetters] ?? `update${field[0].toUpperCase()}${field.slice(1)}`;
    return [name, (value: unknown) => void Object.assign(store, { [field]: value })];
  });
  return Object.assign(store, fields, Object.fromEntries(setters) as Setters);
}
