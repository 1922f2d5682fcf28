import type { VatAccount } from '@/api/registers';
import { useRegister } from './registers';

const none: VatAccount[] = [];

/** The VAT accounts of the selected business. Call it inside an observer. */
export function useVatAccounts() {
  const { queryKey, records, isLoading, error, refetch } = useRegister('VAT');
  return { queryKey, vatList: records ?? none, isLoading, hasFailed: error !== null && records === undefined, refetch };
}
