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

/** Loads the kinds of people that the server knows, and with `withCategories` also what colleagues can be. */
export function useCustomerTypes(withCategories = false) {
  const { customerTypes, customerCategories, selectedBusinessId } = businessStore;
  const isMissing = customerTypes.length === 0 || (withCategories && customerCategories.length === 0);
  const [isLoading, setIsLoading] = useState(isMissing);
  useEffect(() => {
    if (!isLoading) return;
    const types = loadCodes(
      businessStore.customerTypes,
      () => getCustomerTypes(selectedBusinessId),
      (codes) => businessStore.updateCustomerTypes(codes),
    );
    const categories = withCategories
      ? loadCodes(
          businessStore.customerCategories,
          () => getCustomerCategories(selectedBusinessId),
          (codes) => businessStore.updateCustomerCategories(codes),
        )
      : undefined;
    void Promise.all([types, categories]).then(() => setIsLoading(false));
  }, [isLoading, selectedBusinessId, withCategories]);
  return { customerTypes, customerCategories, isLoading };
}
