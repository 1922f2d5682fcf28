import { useQuery } from '@tanstack/react-query';
import { getCompanyStatistics, type CompanyStatistics } from '@/api/company';
import { expectSuccess } from '@/core/request/apiRequest';
import { unlessRefused } from '@/core/request/refusals';

/** The first steps with the app, and whether a business has taken them. */
export interface BusinessSteps {
  hasCreatedBusiness: boolean;
  hasCreatedContact: boolean;
  hasCreatedItem: boolean;
  hasCreatedInvoice: boolean;
  hasCreatedPaymentOptions: boolean;
  hasNeoBankAccounts: boolean;
  hasPeloraPay: boolean;
}

type OnError = (error: unknown) => void;

export const companyStatisticsKeys = {
  all: ['companyStatistics'] as const,
  detail: (companyId: string) => ['companyStatistics', companyId] as const,
};

export function toBusinessSteps(companyId: string, statistics: CompanyStatistics | null): BusinessSteps {
  const has = (count = 0) => count > 0;
  return {
    hasCreatedBusiness: Boolean(companyId),
    hasCreatedContact: has(statistics?.customersCount),
    hasCreatedItem: has(statistics?.itemsCount),
    hasCreatedInvoice: has(statistics?.invoicesCount),
    hasCreatedPaymentOptions: has(statistics?.paymentMethodsCount),
    hasNeoBankAccounts: has(statistics?.neoBankACounts),
    hasPeloraPay: statistics?.hasSharedPeloraPay === true || statistics?.hasDedicatedPeloraPayPaymentGateway === true,
  };
}

const noSteps = toBusinessSteps('', null);

export function useCompanyStatistics(companyId: string, onError?: OnError) {
  return useQuery({
    queryKey: companyStatisticsKeys.detail(companyId),
    enabled: Boolean(companyId),
    queryFn: async () => {
      const reply = await expectSuccess(getCompanyStatistics(companyId), 'Failed to fetch company statistics');
      const statistics = reply.data ?? null;
      return { statistics, businessSteps: toBusinessSteps(companyId, statistics) };
    },
    staleTime: 120_000,
    gcTime: 300_000,
    retry: unlessRefused(2),
    refetchOnWindowFocus: false,
    meta: { onError },
  });
}

/** The same with the steps themselves. Until the statistics are loaded, none counts as taken. */
export function useCompanyStatisticsData(companyId: string, onError?: OnError) {
  const query = useCompanyStatistics(companyId, onError);
  return {
    ...query,
    businessSteps: query.data?.businessSteps ?? noSteps,
    statistics: query.data?.statistics ?? null,
  };
}
