import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import type { DeliveryNote } from '@/api/deliveryNotes';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { EnteredBy } from '@/features/business/shared/EnteredBy';
import { deliveryTotalPrice } from '@/features/figures/linePrices';
import { pictureCount } from '@/ui/files/pictureCount';
import { EmptyList } from '@/ui/lists/EmptyList';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { CardRow, DetailCard } from './DetailCard';
import { MovedGoods } from './MovedGoods';

const facts = ['carrier', 'deliveryMethod', 'totalWeight', 'sendPartNumber'] as const;
const remarks = ['dispatchNote', 'itemsReceivedNote'] as const;

/** What was sent to the customer, and how. */
export const InvoiceDetailDeliveries = observer(function InvoiceDetailDeliveries({
  deliveryNotes = [],
}: {
  deliveryNotes?: (Partial<DeliveryNote> & { id: string })[];
}) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  if (!deliveryNotes.length) return <EmptyList title={t('NO_DELIVERY_RECORDED')} />;
  return (
    <View style={{ gap: 16 }}>
      {deliveryNotes.map((note) => {
        const { id, submittedItems = [], dateOfSending, packingSlipUrl, attachments, creatorId } = note;
        return (
          <DetailCard key={id}>
            <MovedGoods lines={submittedItems.map((line) => ({ ...line, moved: line.submittedQuantity }))} />
            <CardRow title={t('dateOfSending')} valueType="date" value={dateOfSending} />
            <EnteredBy id={creatorId} />
            {facts.map((name) => (note[name] ? <CardRow key={name} title={t(name)} value={note[name]} /> : null))}
            {remarks.map((name) =>
              note[name] ? <CardRow key={name} layout="column" title={t(name)} value={note[name]} /> : null,
            )}
            {packingSlipUrl ? (
              <CardRow
                title={t('PACKING_SLIP')}
                value={pictureCount(1)}
                onPress={() => navigation.navigate('AttachmentViewerScreen', { attachmentUrl: packingSlipUrl })}
              />
            ) : null}
            {attachments ? (
              <CardRow
                title={t('attachments')}
                value={pictureCount(attachments.length)}
                onPress={() => navigation.navigate('AttachmentViewerScreen', { attachments })}
              />
            ) : null}
            <CardRow
              title={t('DELIVERY_PRICE')}
              valueType="currency"
              value={deliveryTotalPrice(submittedItems)}
              emphasized
            />
          </DetailCard>
        );
      })}
    </View>
  );
});
