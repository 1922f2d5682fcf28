import type { ClientForm } from '@/features/customers/shared/clientQueries';

/** The person with whom forms over other screens begin: a customer, until the user chooses otherwise. */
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
