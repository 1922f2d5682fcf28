import { useQuery } from '@tanstack/react-query';
import { getDepositOpenCommission } from '@/api/accountOpening';
import { expectSuccess } from '@/core/request/apiRequest';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { bankReadRules } from '@/features/banking/shared/connection/bankQuery';
import { commissionRequestOf } from './definition';

/** What opening the account costs, in rials: asked for each time the screen comes to the front, as it has to be right. */
export function useOpeningCommission(gathered: NewAccountRoutes['NewAccountPaymentScreen']) {
  const request = commissionRequestOf(gathered);
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: ['openingCommission', request],
    queryFn: () => expectSuccess(getDepositOpenCommission(1, request)),
    select: (reply) => Number(reply.data?.result?.commissions?.TOTAL?.value) || 0,
    staleTime: 0,
    gcTime: 0,
    ...bankReadRules,
  });
  return { commission: data, failure: error?.message, isLoading: isFetching, reload: () => void refetch() };
}
