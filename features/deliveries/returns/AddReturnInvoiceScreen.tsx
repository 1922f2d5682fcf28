import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { InvoiceItem } from '@/api/invoices';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { QuantityStep } from '@/features/deliveries/quantities/QuantityStep';
import type { ReturnInvoiceRoutes, ReturnType } from '@/features/deliveries/ReturnInvoiceStack';
import { returnTotalPrice } from '@/features/figures/documentArithmetic';
import type { PurchaseLine } from '@/features/figures/documentFigures';
import type { StackNavigation } from '@/ui/pages/pageNavigation';

const texts = {
  heading: 'SELECT_RETURNED_ITEMS',
  description: 'SELECT_RETURNED_ITEMS_DESCRIPTION',
  now: 'RETURNED_QUANTITY',
  before: 'PREV_QUANTITY_RETURNED',
  remaining: 'REMAINING_QUANTITY',
  count: 'RETURNED_COUNT',
} as const;

const getItemQuantity = (line: InvoiceItem & PurchaseLine, returnType: ReturnType) =>
  returnType === 'RETURN_FROM_PURCHASE' ? line.purchaseQuantity : line.quantity;

/** The first step of a return: how much of each of the invoice's lines comes back. */
export default function AddReturnInvoiceScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<ReturnInvoiceRoutes>>();
  const {
    invoiceData,
    returnedInvoices = [],
    returnType,
    details,
  } = useRoute<RouteProp<ReturnInvoiceRoutes, 'AddReturnInvoiceScreen'>>().params;
  const earlier = returnedInvoices.flatMap((one) => one?.items ?? []);
  return (
    <QuantityStep
      field="returnedQuantity"
      title={`${t(returnType)} ${invoiceData.invoiceNumber}`}
      onCancel={() =>
        navigation.navigate('AddInvoiceStack', {
          screen: 'InvoiceDetailsScreen',
          params: { invoiceDetails: invoiceData },
        })
      }
      texts={texts}
      lines={invoiceData.items}
      earlier={earlier}
      priceOf={(returned) => returnTotalPrice(invoiceData, earlier, returned)}
      quantityOf={(line) => getItemQuantity(line, returnType)}
      onNext={(selectedItems) =>
        navigation.navigate('AddReturnInvoiceScreenDetails', {
          invoiceData,
          returnedInvoices,
          selectedItems,
          type: returnType,
          details,
        })
      }
    />
  );
}
