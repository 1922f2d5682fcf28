import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { DeliveryNoteRoutes } from '@/features/deliveries/DeliveryNoteStack';
import { QuantityStep } from '@/features/deliveries/quantities/QuantityStep';
import { deliveryTotalPrice } from '@/features/figures/linePrices';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { useLeaveDelivery } from './useLeaveDelivery';

const texts = {
  heading: 'SELECT_DELIVERED_ITEMS',
  description: 'SELECT_DELIVERED_ITEMS_DESCRIPTION',
  now: 'SUBMITTED_QUANTITY',
  before: 'PREV_QUANTITY_DELIVERED',
  remaining: 'REMAINING_QUANTITY_TO_DELIVER',
  count: 'TOTAL_COUNT',
} as const;

/** The first step of a delivery: how much of each of the invoice's lines is sent now. */
export default function AddDeliveryNoteScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<DeliveryNoteRoutes>>();
  const { params } = useRoute<RouteProp<DeliveryNoteRoutes, 'AddDeliveryNoteScreen'>>();
  const { invoiceData, deliveryNotes = [], entryFromDeliveryNotesList, details } = params;
  const { cancel } = useLeaveDelivery(params);
  return (
    <QuantityStep
      field="submittedQuantity"
      title={`${t('CREATE_DELIVERY_NOTE')} ${invoiceData.invoiceNumber}`}
      onCancel={cancel}
      texts={texts}
      lines={invoiceData.items}
      earlier={deliveryNotes.flatMap(({ submittedItems }) => submittedItems ?? [])}
      priceOf={deliveryTotalPrice}
      onNext={(selectedItems) =>
        navigation.navigate('AddDeliveryNoteScreenDetails', {
          invoiceData,
          selectedItems,
          entryFromDeliveryNotesList,
          details,
        })
      }
    />
  );
}
