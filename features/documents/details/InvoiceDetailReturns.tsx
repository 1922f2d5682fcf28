import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { InvoiceReturn } from '@/api/returns';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { EmptyList } from '@/ui/lists/EmptyList';
import { CardRow, DetailCard } from './DetailCard';
import { MovedGoods } from './MovedGoods';

/** What the customer has given back. */
export const InvoiceDetailReturns = observer(function InvoiceDetailReturns({
  returnedInvoices = [],
}: {
  returnedInvoices?: (Partial<InvoiceReturn> & { _id: string })[];
}) {
  const { t } = useTranslation();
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
