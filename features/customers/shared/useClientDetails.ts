import { useCallback, useRef, useState } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import {
  getClientCredit,
  getClientDebit,
  getCustomerDetail,
  type Customer,
  type CustomerLedgerSide,
} from '@/api/customers';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { useAfterListChange } from '@/core/request/useListChange';
import { businessStore } from '@/core/stores/business';
import { useOnReconnect } from '@/core/useOnReconnect';
import { useIsHere } from '@/ui/waiting/useIsHere';
import { clientKeys, type ClientForm } from './clientQueries';

export type ShownClient = ClientForm & Pick<Partial<Customer>, 'comments'>;

/** The server doesn't know drafts, so they have no balance. */
const noBalance = { debit: {}, credit: {} };

interface LedgerAccount {
  accCode: string;
  /** Empty while the business has none. */
  yearId: string;
}

/**
 * A person as the opener of their page has them, and then as the server does, with both sides of their account. All of it
 * is loaded anew each time the page comes into view. The account is the one that the person's record names, in the
 * business's year, unless others are given.
 */
export function useClientDetails(
  opened: ShownClient,
  { accCode: givenCode, yearId: givenYear }: Partial<LedgerAccount> = {},
) {
  const clientId = opened.isDraft ? undefined : opened._id;
  const [client, setClient] = useState(opened);
  const [balance, setBalance] = useState<{ debit?: CustomerLedgerSide; credit?: CustomerLedgerSide }>(
    clientId ? {} : noBalance,
  );
  const [isLoadingClient, setIsLoadingClient] = useState(Boolean(clientId));
  /** Why data are missing or out of date. */
  const [failure, setFailure] = useState<string>();
  const lastLoad = useRef(0);
  /** What the user has changed since the load began. Its answer doesn't have that yet. */
  const changes = useRef<Partial<ShownClient>>({});

  const fetchCustomerDetail = useCallback(async () => {
    if (!clientId) return;
    const { selectedBusinessId: companyId, selectedFYId } = businessStore;
    const yearId = givenYear ?? selectedFYId;
    const load = ++lastLoad.current;
    const failures: string[] = [];
    const read = async <P>(asked: Promise<ApiEnvelope<P> | undefined>) => {
      const reply = await asked;
      if (!reply?.success) failures.push(reply?.message || 'problem');
      return reply?.success ? reply : undefined;
    };
    changes.current = {};
    setIsLoadingClient(true);
    const details = await read(getCustomerDetail(companyId, clientId));
    if (load !== lastLoad.current) return;
    if (details?.data) setClient({ ...details.data, ...changes.current });
    const accCode = givenCode ?? details?.data?.accCode ?? opened.accCode;
    if (accCode !== undefined && yearId) {
      const debit = await read(getClientDebit(companyId, yearId, accCode));
      const credit = await read(getClientCredit(companyId, yearId, accCode));
      if (load !== lastLoad.current) return;
      setBalance((shown) => ({
        debit: debit ? (debit.itemInfo ?? {}) : shown.debit,
        credit: credit ? (credit.itemInfo ?? {}) : shown.credit,
      }));
    }
    setFailure(failures[0]);
    setIsLoadingClient(false);
  }, [clientId, opened.accCode, givenCode, givenYear]);

  useFocusEffect(useCallback(() => void fetchCustomerDetail(), [fetchCustomerDetail]));
  useOnReconnect(() => failure && fetchCustomerDetail());
  const isHere = useIsHere();
  useAfterListChange(clientKeys.lists(), () => isHere() && fetchCustomerDetail());

  const onChangeCustomer = useCallback(<Key extends keyof ShownClient>(key: Key, value: ShownClient[Key]) => {
    changes.current[key] = value;
    setClient((shown) => ({ ...shown, [key]: value }));
  }, []);

  return {
    client: opened.isDraft ? opened : client,
    ...balance,
    isLoadingClient,
    failure,
    fetchCustomerDetail,
    onChangeCustomer,
  };
}

export type PageOfClient = ReturnType<typeof useClientDetails>;
