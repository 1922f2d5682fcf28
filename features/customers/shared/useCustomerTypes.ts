import { useEffect, useState } from 'react';
import { getCustomerCategories, getCustomerTypes } from '@/api/customers';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';

type Codes = Promise<ApiEnvelope<{ data: string[] }> | undefined>;

/** Codes that are the same for all businesses are asked for once. */
async function loadCodes(held: string[], load: () => Codes, keep: (codes: string[]) => void) {
  if (held.length > 0) return;
  const reply = await load();
  if (reply?.success && reply.data?.length) keep(reply.data);
  else ToastItAlert(t(reply?.message || 'problem'));
}

const loadTypes = () =>
  loadCodes(
    businessStore.customerTypes,
    () => getCustomerTypes(businessStore.selectedBusinessId),
    (codes) => businessStore.updateCustomerTypes(codes),
  );

/** Loads what people can be to the business, unless it is at hand. The user hears of a failure. */
export const loadCustomerCategories = () =>
  loadCodes(
    businessStore.customerCategories,
    () => getCustomerCategories(businessStore.selectedBusinessId),
    (codes) => businessStore.updateCustomerCategories(codes),
  );

/** Loads the kinds of people that the server knows, and with `withCategories` also what colleagues can be. */
export function useCustomerTypes(withCategories = false) {
  const { customerTypes, customerCategories } = businessStore;
  const isMissing = customerTypes.length === 0 || (withCategories && customerCategories.length === 0);
  const [isLoading, setIsLoading] = useState(isMissing);
  useEffect(() => {
    if (!isLoading) return;
    void Promise.all([loadTypes(), withCategories ? loadCustomerCategories() : undefined]).then(() =>
      setIsLoading(false),
    );
  }, [isLoading, withCategories]);
  return {
    customerTypes,
    customerCategories,
    isLoading,
    /** Loads what is missing after a failure. */
    reload: isMissing && !isLoading ? () => setIsLoading(true) : undefined,
  };
}
