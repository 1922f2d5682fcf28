/*
 * Lists the settlements of the selected business page by page and opens the payments of one in a
 * sheet. Pages come through `usePagedList`, for which `loadPage` adds the mark of success that the
 * reply lacks. Pressing a card's button puts its settlement in `shown`, which mounts the sheet;
 * closing the sheet clears it again.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import type { PaymentStatus } from '@/api/gateway';
import { getCompanySettlements, type Settlement } from '@/api/gatewayReports';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PaymentCard, PaymentDate } from '@/features/gateway/reports/payments/PaymentParts';
import { ReportRows } from '@/features/gateway/reports/ReportRows';
import { forState } from '@/core/forState';
import { rialText } from '@/ui/amounts/RialAmountText';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { GreyRow } from '@/ui/cards/GreyRow';
import { usePagedList } from '@/ui/lists/usePagedList';
import { Palette } from '@/ui/look/Palette';
import { StatePill, type PillLook } from '@/ui/text/StatePill';
import { SettlementDetailsModal } from './SettlementDetailsModal';

/**
 * An empty `items` array still counts as success, while a reply without `items` counts as a
 * failure. No reply at all is passed on as it is.
 */
async function loadPage(companyId: string, page: number) {
  const reply = await getCompanySettlements(companyId, page);
  // The reply has no `success`: only its rows tell it from a refusal.
  return reply && { ...reply, success: Boolean(reply.items) };
}

/** The tab with what the bank has paid out to the business. */
export const SettlementsList = observer(function SettlementsList() {
  const { t } = useTranslation();
  // The settlement whose payments are open; undefined while the sheet is closed.
  const [shown, setShown] = useState<Settlement>();
  const companyId = businessStore.selectedBusinessId;
  const { listProps } = usePagedList<Settlement>({
    queryKey: ['gatewaySettlements', 'list', companyId],
    // The inner `loadPage` is the function at the top, not this property, so it doesn't call
    // itself.
    loadPage: (page) => loadPage(companyId, page),
    retries: 1,
    staleTime: 0,
  });
  return (
    <>
      <ReportRows
        {...listProps}
        emptyText={t('NO_SETTLEMENTS_FOUND')}
        renderItem={({ item }) => <SettlementCard settlement={item} onShowDetails={setShown} />}
      />
      {shown ? (
        <SettlementDetailsModal selectedSettlement={shown} setIsModalVisible={() => setShown(undefined)} />
      ) : null}
    </>
  );
});

interface SettlementCardProps {
  settlement: Settlement;
  onShowDetails: (settlement: Settlement) => void;
}

function SettlementCard({ settlement, onShowDetails }: SettlementCardProps) {
  const { t } = useTranslation();
  const { createdAt, status, amount, count, totalTransactionFee, totalNetAmount, settlementIBAN } = settlement;
  // Gives a falsy value for an amount that is 0 or missing, so that its row is dropped: '0'
  // becomes 0 and undefined becomes NaN, whereas '900000' becomes a text in rials.
  const rials = (value: number | string | undefined) => Number(value) && rialText(value!);
  // A row is drawn only if its value is truthy, so a count of 0 or a missing IBAN leaves no row
  // either. The titles serve as keys and must differ.
  const rows = [
    { title: t('AMOUNT'), value: rials(amount) },
    { title: t('SETTLEMENT_TRANSACTION_COUNT'), value: count },
    { title: t('TRANSACTION_FEE'), value: rials(totalTransactionFee) },
    { title: t('NET_AMOUNT'), value: rials(totalNetAmount) },
    { title: t('SETTLEMENT_IBAN'), value: settlementIBAN },
  ];
  return (
    <PaymentCard>
      <PaymentDate value={createdAt}>
        {status ? <StatePill text={t(status)} look={forState(looks, status) ?? { fill: Palette.neutralBody }} /> : null}
      </PaymentDate>
      {rows.map(({ title, value }) => (value ? <GreyRow key={title} title={title} value={value} /> : null))}
      <SecondaryButton title={t('DETAILS')} onPress={() => onShowDetails(settlement)} />
    </PaymentCard>
  );
}

/**
 * A status without an entry here gets the neutral fill in the card. The constant may stand below
 * its use, as it is read only when a card is drawn.
 */
const looks: Record<PaymentStatus, PillLook> = {
  PAID: { fill: Palette.primaryLighter },
  FAILED: { fill: Palette.error, ink: 'white', fontWeight: '700' },
};
