import { useQuery } from '@tanstack/react-query';
import { getPaymentLinkDetails, type PaymentLink } from '@/api/gateway';
import { expectSuccess } from '@/core/request/apiRequest';
import { linkKeys } from '@/features/gateway/links/linkQueries';
import type { LinkRoutes } from '@/features/gateway/links/linkRoutes';

const isWhole = (link: LinkRoutes['LinkDetailsScreen']['linkData']): link is PaymentLink => link.title !== undefined;

/** A link as the server has it now, and until then as a list had it. Payments only know its id. */
export function useLinkDetails(opened: LinkRoutes['LinkDetailsScreen']['linkData']) {
  const { data, error, refetch } = useQuery({
    queryKey: linkKeys.one(opened.id),
    queryFn: async () => {
      const { data: link, message } = await expectSuccess(getPaymentLinkDetails(opened.id));
      if (!link) throw new Error(message || 'problem');
      return link;
    },
    staleTime: 0,
    // Not cached: the list that opens this page next time may be newer.
    gcTime: 0,
  });
  return {
    linkData: data ?? (isWhole(opened) ? opened : undefined),
    failure: error?.message,
    fetchPaymentLinkDetails: () => refetch(),
  };
}
