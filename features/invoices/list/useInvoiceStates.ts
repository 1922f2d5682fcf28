import { useEffect, useState } from 'react';
import { getInvoiceStates } from '@/api/invoices';
import { businessStore } from '@/core/stores/business';
import { useLatestCallback } from '@/core/useLatestCallback';

/** Which states the server tells of invoices, for the chips above a list. A failed request keeps those at hand. */
export function useInvoiceStates() {
  const [isLoading, setIsLoading] = useState(false);
  const fetchInvoiceStates = useLatestCallback(async () => {
    setIsLoading(true);
    const { items } = (await getInvoiceStates()) ?? {};
    if (items) businessStore.updateInvoiceState(['ALL', ...items]);
    setIsLoading(false);
  });
  useEffect(() => void fetchInvoiceStates(), [fetchInvoiceStates]);
  return { states: businessStore.invoiceStates, isLoading, fetchInvoiceStates };
}
