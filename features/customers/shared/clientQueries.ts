import {
  createCustomer,
  deleteCustomer,
  filterSortCustomer,
  getCustomerDetail,
  updateCustomer,
  type Customer,
  type CustomerBody,
} from '@/api/customers';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { joinEqual } from '@/core/request/joinEqual';
import { CLOCK_MARGIN_MS, isWritten, removeOrLook, sendOrLook, useCreateOnce } from '@/core/request/sendOrLook';
import { serverNow } from '@/core/serverClock';
import { useListChange } from '@/core/request/useListChange';
import { t } from '@/core/translations/LanguageProvider';
import { toCustomerBody } from '@/features/customers/form/toCustomerBody';
import { createFilterString } from '@/ui/lists/filters';
import { createSortString } from '@/ui/lists/sortOrders';
import { usePagedList, type PageError } from '@/ui/lists/usePagedList';
import { ToastItAlert } from '@/ui/toasts/toasts';

/** What narrows and orders a list of people. The order of the fields is that of the request and of the chips. */
export const defaultClientFilters = {
  sortBy: 'createDate',
  order: 'desc',
  createDateFrom: null as number | null,
  createDateTo: null as number | null,
  fullName: '',
  email: '',
  phone: '',
  mobile: '',
  type: '',
  customerCategory: '',
  crmGroupId: '',
};
export type ClientFilters = typeof defaultClientFilters;

/** How lists of people name the days between which somebody was added. */
export const dateFilterTitles = {
  createDateFrom: 'PERSON_CREATED_FROM',
  createDateTo: 'PERSON_CREATED_UNTIL',
} as const;

/**
 * A person as forms, cards and pages have them: known to the server (`_id`), only drafted on this device (`isDraft`), or
 * just taken from the phone's contacts.
 */
export interface ClientForm extends CustomerBody {
  _id?: string;
  accCode?: number;
  rfiUpdatable?: boolean;
  isDraft?: true;
  uniqueId?: number;
  /** When a new person's draft was sent without an answer. The person may exist, with the data in `opened`. */
  sentAt?: number;
  /** The address of a picture of which `avatarUrl` holds the media id. */
  uploadedImageUrl?: string;
  /** Goods go to the billing address, whatever was typed as the other one. */
  isShippingSame?: boolean;
  /** The server's record as a draft's changes to it were begun, as far as the device knows it. */
  opened?: ClientForm;
}

/** The order by date, which the filters can override with any other. */
export type ClientSort = 'NEWEST' | 'OLDEST';

export const clientKeys = {
  all: ['clients'] as const,
  lists: () => ['clients', 'list'] as const,
  list: (
    businessId: string,
    filters: Partial<ClientFilters>,
    sort: string,
    isEmployee: boolean | null,
    entityType: string,
  ) => ['clients', 'list', businessId, { filters, sort, isEmployee, entityType }] as const,
};

/**
 * The business's people page by page. `isEmployee` keeps only its own people (true) or only the others (false);
 * `entityType` tells apart lists that ask for the same; filters that equal `defaults` are not sent.
 */
export function useClients(
  businessId: string,
  filters: Partial<ClientFilters> = {},
  sort: ClientSort = 'NEWEST',
  isEmployee: boolean | null = null,
  entityType = '',
  defaults: Partial<ClientFilters> = {},
  onError: (error: PageError) => void = ({ message }) => ToastItAlert(t(message)),
) {
  return usePagedList({
    queryKey: clientKeys.list(businessId, filters, sort, isEmployee, entityType),
    loadPage: (page) =>
      filterSortCustomer(businessId, page, createSortString(sort) + createFilterString(filters, defaults), isEmployee),
    onError,
  });
}

export function useClientsData(...values: Parameters<typeof useClients>) {
  const list = useClients(...values);
  return { ...list, clients: list.rows };
}

/** A change of the business's people. */
const useClientChange = <Input, Payload>(
  change: (input: Input) => Promise<ApiEnvelope<Payload> | undefined>,
  failure: string,
) => useListChange(clientKeys.lists(), change, failure);

/** The person that a lost answer was about: of the same name and number, and added since then. */
const findSent = (sent: CustomerBody, sentAt: number, people: readonly Customer[] = []): Customer | undefined =>
  people.find(
    ({ customerDisplayName, mobile = '', createDate = 0 }) =>
      customerDisplayName === sent.customerDisplayName &&
      mobile === (sent.mobile ?? '') &&
      createDate >= sentAt - CLOCK_MARGIN_MS,
  );

/** The id of a person whose lost answer was found to be a success, for a draft that is opened again later. */
export async function findUnanswered(businessId: string, sent: CustomerBody, sentAt: number) {
  const name = createFilterString({ fullName: sent.customerDisplayName?.trim() }, {});
  const reply = await filterSortCustomer(businessId, 0, createSortString('NEWEST') + name);
  if (!reply?.success) throw new Error(reply?.message || 'MAY_HAVE_BEEN_SAVED', { cause: reply });
  return findSent(sent, sentAt, reply.data)?._id;
}

export function useCreateClient(businessId: string) {
  const createOnce = useCreateOnce<{ data: Customer }>();
  return useClientChange((customer: CustomerBody) => {
    const sentAt = serverNow();
    return joinEqual(['customer', businessId, customer], () =>
      createOnce(
        () => createCustomer(customer, businessId),
        () => filterSortCustomer(businessId, 0, createSortString('NEWEST')),
        ({ data }) => {
          const created = findSent(customer, sentAt, data);
          return created && { data: created };
        },
        ({ data }) =>
          updateCustomer(businessId, data!._id, { ...toCustomerBody(customer, data), companyId: businessId }),
      ),
    );
  }, 'Failed to create client');
}

export const useUpdateClient = (businessId: string) =>
  useClientChange(
    ({ clientId, clientDetailsObj }: { clientId: string; clientDetailsObj: CustomerBody }) =>
      sendOrLook(
        () => updateCustomer(businessId, clientId, clientDetailsObj),
        () => getCustomerDetail(businessId, clientId),
        // A picture is sent by its id and read as an address.
        ({ data }) => data && isWritten({ ...clientDetailsObj, avatarUrl: data.avatarUrl }, data),
      ),
    'Failed to update client',
  );

/** Whether the person is deleted, in the form of a reply. */
async function lookForClient(businessId: string, clientId: string) {
  const reply = await getCustomerDetail(businessId, clientId);
  const isGone = reply?.statusCode === 404;
  return reply && { success: reply.success || isGone, isGone };
}

export const useDeleteClient = (businessId: string) =>
  useClientChange(
    (clientId: string) =>
      removeOrLook(
        () => deleteCustomer(businessId, clientId),
        () => lookForClient(businessId, clientId),
        ({ isGone }) => isGone,
      ),
    'Failed to delete client',
  );
