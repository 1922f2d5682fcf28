/*
 * Shows invoice cards in different states of payment, the chips for invoice states, and the filter
 * window for purchases. The cards are variants of one base invoice and share a single selection
 * held here. The filter window is mounted only while it is open, and its answer is shown as a
 * toast rather than applied to the cards.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import type { Invoice } from '@/api/invoices';
import { InvoiceFilterModal } from '@/features/invoices/shared/InvoiceFilterModal';
import { InvoiceListCard } from '@/features/invoices/shared/InvoiceListCard';
import { InvoiceStateChips } from '@/features/invoices/shared/InvoiceStateChips';
import { Group, say } from '@/showcase/Group';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { ToastIt } from '@/ui/toasts/toasts';

/**
 * A day in milliseconds, the unit of Date.now().
 */
const DAY = 86_400_000;
/**
 * Read once when the module loads, so the dates keep their distance from that moment and the
 * overdue card is overdue whenever this runs.
 */
const now = Date.now();
const invoice: Invoice = {
  _id: '1',
  invoiceNumber: 'INV1001',
  customerInfo: { customerDisplayName: say('Vanak Coffee House', 'کافه لمیز ونک') },
  totalInvoicePrice: 37_510_000,
  createDate: now - 10 * DAY,
  dueDate: now + 5 * DAY,
};
/**
 * In order: nothing paid, 10,000,000 of 37,510,000 paid and a day late, paid in full, deleted, and
 * a large total with no due date. Each needs its own _id, which is both the key and the mark of
 * selection.
 */
const invoices: Invoice[] = [
  invoice,
  { ...invoice, _id: '2', payments: 10_000_000, dueDate: now - DAY },
  { ...invoice, _id: '3', payments: 37_510_000 },
  { ...invoice, _id: '4', deleted: true },
  { ...invoice, _id: '5', totalInvoicePrice: 98_765_432_100, dueDate: undefined },
];

export default function InvoicesSection() {
  // Holds one id, so selecting a card deselects the one before.
  const [selected, setSelected] = useState('2');
  const [isFilterVisible, setIsFilterVisible] = useState(false);
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
      <Group name="InvoiceListCard">
        {invoices.map((one) => (
          <InvoiceListCard
            key={one._id}
            invoiceData={one}
            selectionMode
            isSelected={one._id === selected}
            onSelect={({ _id }) => setSelected(_id)}
          />
        ))}
      </Group>
      <Group name="InvoiceStateChips">
        <InvoiceStateChips marks={['VOIDED', 'PARTIAL_PAYMENT', 'overdue', 'PARTIALLY_DELIVERED', 'HAS_RETURNS']} />
      </Group>
      <Group name="InvoiceFilterModal">
        <SecondaryButton title={say('Purchases', 'خریدها')} onPress={() => setIsFilterVisible(true)} />
        {isFilterVisible ? (
          <InvoiceFilterModal
            isModalVisible
            isPurchaseInvoice
            onModalClose={() => setIsFilterVisible(false)}
            filters={{ reviewRequired: 'true' }}
            handleFilter={({ reviewRequired }) => {
              setIsFilterVisible(false);
              // An empty or missing value shows as a dash.
              ToastIt(reviewRequired || '-');
            }}
          />
        ) : null}
      </Group>
    </ScrollView>
  );
}
