import { useQuery } from '@tanstack/react-query';
import { getLanguages } from '@/api/account';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';

/**
 * Loads the languages of documents and catalogues into the store, unless they are there, and tells the user when they can't
 * be loaded, unless `isQuiet`. For observers.
 */
export const useCompanyLanguages = (isQuiet = false) =>
  useQuery({
    queryKey: ['companyLanguages'],
    enabled: businessStore.availableLanguages.length === 0,
    queryFn: async () => {
      const { items = [] } = await expectSuccess(getLanguages());
      businessStore.updateAvailableLanguages(items);
      return items;
    },
    meta: isQuiet ? undefined : { onError: (error: Error) => ToastItAlert(t(error.message)) },
  });
