import { useQuery } from '@tanstack/react-query';
import { getClientCredit, getClientDebit, type Customer, type CustomerLedgerSide } from '@/api/customers';
import { appQueryClient } from '@/core/queryClient';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { clientQuery, type ClientForm } from './clientQueries';

export type ShownClient = ClientForm & Pick<Partial<Customer>, 'comments'>;

/** The server doesn't know drafts, so they have no balance. */
const noBalance: { [Side in 'debit' | 'credit']?: CustomerLedgerSide } = { debit: {}, credit: {} };

interface LedgerAccount {
  accCode: string;
  /** Empty while the business has none. */
  yearId: string;
}

const fresh = { staleTime: 0, gcTime: 0, retry: false, refetchOnWindowFocus: false };

/** One side of an account. Nothing until it is known, as it isn't 0 then. */
function useLedgerSide(read: typeof getClientDebit, side: 'debit' | 'credit', accCode = '', yearId = '') {
  const companyId = businessStore.selectedBusinessId;
  return useQuery({
    ...fresh,
    queryKey: ['ledgerSide', companyId, yearId, accCode, side],
    enabled: accCode !== '' && yearId !== '',
    queryFn: async () => (await expectSuccess(read(companyId, yearId, accCode))).itemInfo ?? {},
  });
}

/**
 * A person as the opener of their page has them, and then as the server does, with both sides of their account: the one that
 * the person's record names, in the business's year, unless others are given. For observers.
 */
export function useClientDetails(
  opened: ShownClient,
  { accCode, yearId = businessStore.selectedFYId }: Partial<LedgerAccount> = {},
) {
  const clientId = opened.isDraft ? '' : (opened._id ?? '');
  const query = clientQuery(businessStore.selectedBusinessId, clientId);
  const details = useQuery({ ...query, ...fresh, enabled: clientId !== '' });
  const client: ShownClient = details.data ?? opened;
  const account = clientId && (accCode ?? client.accCode)?.toString();
  const debit = useLedgerSide(getClientDebit, 'debit', account, yearId);
  const credit = useLedgerSide(getClientCredit, 'credit', account, yearId);
  const loads = [details, debit, credit];
  return {
    client,
    ...(clientId ? { debit: debit.data, credit: credit.data } : noBalance),
    isLoadingClient: loads.some(({ isFetching }) => isFetching),
    /** Why data are missing or out of date. */
    failure: loads.find(({ error }) => error)?.error?.message,
    fetchCustomerDetail: async () => {
      await Promise.all(loads.filter(({ isEnabled }) => isEnabled).map(({ refetch }) => refetch()));
    },
    onChangeCustomer: <Key extends keyof Customer>(key: Key, value: Customer[Key]) => {
      // A load that began earlier doesn't have it yet.
      void appQueryClient.cancelQueries(query);
      appQueryClient.setQueryData(query.queryKey, (shown) => shown && { ...shown, [key]: value });
    },
  };
}

export type PageOfClient = ReturnType<typeof useClientDetails>;
