/*
 * Shows the payments of one settlement in a sheet. The settlement's id and the selected business
 * name both the cached list and the request that fills it, and each payment becomes a card with
 * its amount, fee, share and details. A reply without data is raised as an error, which keeps a
 * failed load apart from an empty settlement.
 */
import { getSettlementItems, type Settlement, type SettlementPayment } from '@/api/gatewayReports';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { calculateMerchantShare } from '@/features/gateway/reports/payments/merchantShare';
import {
  AnswerRows,
  EventRows,
  FeeRows,
  PaymentAmount,
  PaymentCard,
  PaymentDate,
  SoldItemRows,
  StatusBadge,
} from '@/features/gateway/reports/payments/PaymentParts';
import { PaymentSheet } from '@/features/gateway/reports/payments/PaymentSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { useFreshList } from '@/ui/pages/useFreshList';

async function loadPayments(companyId: string, settlementId = '') {
  // Without an id there is nothing to ask for, so the list is empty and no request is sent.
  if (!settlementId) return [];
  const reply = await getSettlementItems(companyId, settlementId);
  // An empty array passes, as it is truthy; only missing data throws. The whole reply stays
  // reachable as the `cause`.
  if (!reply?.data) throw new Error(reply?.message || 'problem', { cause: reply });
  return reply.data;
}

interface SettlementDetailsModalProps {
  /**
   * Only `_id` is read, and it may be missing.
   */
  selectedSettlement: Partial<Settlement>;
  setIsModalVisible: (isVisible: boolean) => void;
}

/** The payments that were paid out together. */
export const SettlementDetailsModal = whileOpen(function SettlementDetailsModal({
  selectedSettlement: { _id },
  setIsModalVisible,
}: SettlementDetailsModalProps) {
  const { t } = useTranslation();
  const companyId = businessStore.selectedBusinessId;
  // The key holds the business and the settlement, so that one settlement's payments never appear
  // under another.
  const { listProps } = useFreshList(['gatewaySettlements', 'payments', companyId, _id], () =>
    loadPayments(companyId, _id),
  );
  return (
    <PaymentSheet title={t('SETTLEMENT_DETAILS')} onClose={() => setIsModalVisible(false)}>
      <List
        {...listProps}
        keyExtractor={(payment, position) => payment._id ?? String(position)}
        renderItem={({ item }) => <SettledPayment payment={item} />}
        contentContainerStyle={{ gap: 12, padding: 16, paddingTop: 4 }}
        emptyState={<EmptyList title={t('NO_ITEMS_FOUND')} />}
      />
    </PaymentSheet>
  );
});

/**
 * A `paymentAmount` that is missing or 0 gives way to `amount`. The share is worked out from the
 * whole payment: 900000 with a fee of 4500 leaves 895500.
 */
const SettledPayment = ({ payment }: { payment: SettlementPayment }) => (
  <PaymentCard>
    <PaymentDate value={payment.createDate}>
      <StatusBadge status={payment.paymentStatus} />
    </PaymentDate>
    <PaymentAmount amount={payment.paymentAmount || payment.amount} settled={payment.settled} />
    <FeeRows fee={payment.transactionFee} share={calculateMerchantShare(payment)} />
    <AnswerRows
      pan={payment.cardPan}
      requiredData={payment.requiredData}
      reference={payment.paymentReferenceId || undefined}
    />
    <SoldItemRows items={payment.itemsDetail} />
    <EventRows event={payment.eventDetail} />
  </PaymentCard>
);
