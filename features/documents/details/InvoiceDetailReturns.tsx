import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { InvoiceReturn } from '@/api/returns';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { EmptyList } from '@/ui/lists/EmptyList';
import { RetryRow } from '@/ui/lists/RetryRow';
import { Loading } from '@/ui/waiting/Loading';
import { CardRow, DetailCard } from './DetailCard';
import { MovedGoods } from './MovedGoods';

interface InvoiceDetailReturnsProps {
  /** Missing until they are there: returns that could not be loaded are not taken for none. */
  returnedInvoices?: (Partial<InvoiceReturn> & { _id: string })[];
  isLoading: boolean;
  onRetry: () => Promise<unknown>;
}

/** What the customer has given back. */
export const InvoiceDetailReturns = observer(function InvoiceDetailReturns({
  returnedInvoices,
  isLoading,
  onRetry,
}: InvoiceDetailReturnsProps) {
  const { t } = useTranslation();
  if (!returnedInvoices) {
    if (isLoading) return <Loading height={160} />;
    return <RetryRow text={t('problem')} onRetry={() => void onRetry()} />;
  }
  if (!returnedInvoices.length) return <EmptyList title={t('NO_RETURN_RECORDED')} />;
  return (
    <View style={{ gap: 16 }}>
      {returnedInvoices.map(({ _id, items = [], totalPrice = 0, description, sentDate }) => (
        <DetailCard key={_id}>
          <MovedGoods lines={items.map((line) => ({ ...line, moved: line.returnedQuantity }))} />
          {description ? <CardRow layout="column" title={t('description')} value={description} /> : null}
          <CardRow title={t('DATE_OF_RETURN')} valueType="date" value={sentDate} />
          <CardRow title={t('RETURN_PRICE')} valueType="currency" value={totalPrice} emphasized />
        </DetailCard>
      ))}
    </View>
  );
});
