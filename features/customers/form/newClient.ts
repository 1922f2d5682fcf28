import type { ClientForm } from '@/features/customers/shared/clientQueries';

/** With whom the forms over other screens begin. One of the business's own people stays a customer until told otherwise. */
export const newClient: ClientForm = {
  type: 'INDIVIDUAL',
  isEmployee: false,
  customerCategory: 'CUSTOMER',
  firstName: '',
  lastName: '',
  customerDisplayName: '',
  crmGroupId: [],
  customFields: [],
};
