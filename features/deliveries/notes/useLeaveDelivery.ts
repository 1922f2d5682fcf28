import { useNavigation } from '@react-navigation/native';
import type { Invoice } from '@/api/invoices';
import { leaveUnasked } from '@/ui/pages/LeaveQuestion';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

interface DeliveryEntry {
  invoiceData: Invoice;
  entryFromDeliveryNotesList?: boolean;
}

/** The ways out of a delivery: back to where it was begun, which is the list of deliveries or the invoice's page. */
export function useLeaveDelivery({ invoiceData, entryFromDeliveryNotesList: isFromList = false }: DeliveryEntry) {
  const navigation = useNavigation<AppNavigation>();
  const openInvoice = () =>
    navigation.navigate('AddInvoiceStack', {
      screen: 'InvoiceDetailsScreen',
      params: { invoiceDetails: invoiceData },
    });
  return {
    cancel: isFromList ? navigation.goBack : openInvoice,
    finish: () =>
      leaveUnasked(
        isFromList
          ? () =>
              navigation.navigate('AddInvoiceStack', {
                screen: 'DeliveryNotesScreen',
                params: { madeAt: Date.now() },
              })
          : openInvoice,
      ),
  };
}
