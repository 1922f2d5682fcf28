import { useState } from 'react';
import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getLinkReport, type PaymentLink, type PaymentLinkTransaction } from '@/api/gateway';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { linkKeys } from '@/features/gateway/links/linkQueries';
import { SharedTransactionDetailsModal } from '@/features/gateway/reports/payments/SharedTransactionDetailsModal';
import { EmptyList } from '@/ui/lists/EmptyList';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { Pager } from '@/ui/lists/Pager';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { PaymentLinkTransactionCard } from './PaymentLinkTransactionCard';

/** One page of a link's payments, as it is now whenever it is shown. */
const useLinkPayments = (linkId: string, page: number) =>
  useQuery({
    queryKey: linkKeys.payments(linkId, page),
    queryFn: async () => {
      const { data } = await expectSuccess(getLinkReport(businessStore.selectedBusinessId, linkId, page));
      return { items: data?.items ?? [], totalPages: data?.totalPages ?? 0 };
    },
    staleTime: 0,
    gcTime: 0,
  });

interface PaymentLinkTransactionsProps {
  linkData: PaymentLink;
}

/** Who has paid by a link, page by page. */
export const PaymentLinkTransactions = observer(function PaymentLinkTransactions({
  linkData,
}: PaymentLinkTransactionsProps) {
  const { t } = useTranslation();
  const [place, setPlace] = useState({ page: 0, totalPages: 0 });
  const [shown, setShown] = useState<PaymentLinkTransaction>();
  const { data, error, isFetching, refetch } = useLinkPayments(linkData.id, place.page);
  const terminal = businessStore.payTerminals.find(({ id }) => id === linkData.terminalId);
  const totalPages = data?.totalPages || place.totalPages;
  return (
    <View style={{ gap: 12, marginTop: 16 }}>
      {isFetching ? <Skeleton width="100%" height={100} /> : null}
      {error && !isFetching ? <LoadFailed failure={error.message} onRetry={() => void refetch()} /> : null}
      {data && !error
        ? data.items.map((payment, position) => (
            <PaymentLinkTransactionCard
              key={payment.id ?? position}
              transaction={payment}
              settlementIBAN={terminal?.settlementIBAN}
              onShowDetails={() => setShown(payment)}
            />
          ))
        : null}
      {data?.items.length === 0 && !error && !isFetching ? (
        <EmptyList title={t('NO_TRANSACTIONS_FOUND_FOR_THIS_LINK')} />
      ) : null}
      {isFetching ? null : (
        <Pager page={place.page} totalPages={totalPages} setPage={(page) => setPlace({ page, totalPages })} />
      )}
      {shown ? (
        <SharedTransactionDetailsModal selectedTransaction={shown} setIsModalVisible={() => setShown(undefined)} />
      ) : null}
    </View>
  );
});
