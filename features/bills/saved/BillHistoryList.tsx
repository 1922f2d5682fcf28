import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getBillHistory, HISTORY_PAGE, type BillPaymentDetail } from '@/api/bills';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useBalances } from '@/features/banking/shared/deposits/useBalances';
import { BankDateText } from '@/features/banking/shared/statements/BankDateText';
import { bankReadRules } from '@/features/banking/shared/connection/bankQuery';
import { RowFrame } from '@/features/banking/shared/statements/StatementRow';
import { ValueRow } from '@/ui/text/ValueRow';
import { bankSession } from '@/session/bankSession';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { RIAL } from '@/ui/amounts/businessCurrency';
import { Line } from '@/ui/cards/Line';
import { SelectField } from '@/ui/choices/SelectField';
import { convertBankDateToMiliseconds } from '@/ui/dates/bankDates';
import { EmptyList } from '@/ui/lists/EmptyList';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import { RetryRow } from '@/ui/lists/RetryRow';
import { usePagedList } from '@/ui/lists/usePagedList';
import { CollapsibleFlatList } from '@/ui/tabs/CollapsibleFlatList';
import { AppText } from '@/ui/text/AppText';
import { Skeleton } from '@/ui/waiting/Skeleton';

/** A payment has no id of its own. */
const idOf = ({ referenceNumber, payId, paymentDate }: BillPaymentDetail) =>
  referenceNumber && [referenceNumber, payId, paymentDate].join('/');

async function loadPage(billId: string, depositNumber: string, page: number) {
  const reply = await getBillHistory(businessStore.selectedBankDetailsObj.bankId, billId, depositNumber, page);
  if (!reply) return undefined;
  const { billPaymentDetailsResponseBeans: items = [], totalRecord = 0 } = reply.data?.result ?? {};
  const hasMore = page * HISTORY_PAGE + items.length < totalRecord;
  const { success, message, status } = reply;
  return { success: success && reply.data !== undefined, message, status, items, totalPages: page + (hasMore ? 2 : 1) };
}

const placeholder = <Skeleton width="100%" height={80} />;

/** What one deposit has paid for a bill, in a tab of its details. */
export const BillHistoryList = observer(function BillHistoryList({ billId }: { billId: string }) {
  const { t } = useTranslation();
  const [depositNumber, setDepositNumber] = useState('');
  const deposits = useBalances();
  const isChosen = depositNumber !== '' && billId !== '';
  const { listProps } = usePagedList<BillPaymentDetail>({
    queryKey: ['bank', 'list', isChosen ? businessStore.selectedBusinessId : '', { billId, depositNumber }],
    loadPage: (page) => loadPage(billId, depositNumber, page),
    idOf,
    retries: 0,
    refetchOnReconnect: bankReadRules.refetchOnReconnect,
    staleTime: Infinity,
    gcTime: 0,
  });
  return (
    <CollapsibleFlatList
      {...listProps}
      onRefresh={isChosen ? listProps.onRefresh : undefined}
      renderItem={({ item }) => <Payment payment={item} />}
      skeleton={placeholder}
      skeletonCount={3}
      {...(listProps.isLoadingMore && { ListFooterComponent: <View style={{ paddingTop: 12 }}>{placeholder}</View> })}
      onEndReachedThreshold={0.1}
      ListHeaderComponent={
        <View>
          <SelectField
            items={bankSession.state.selectedAccountDeposits.map((deposit) => deposit.depositNumber)}
            defaultValue={depositNumber}
            selectorTitle={t('DEPOSIT_NUMBER')}
            handleSelect={setDepositNumber}
            containerStyle={{ marginTop: 8 }}
          />
          {deposits.failure === undefined ? null : <RetryRow text={t(deposits.failure)} onRetry={deposits.retry} />}
        </View>
      }
      emptyState={
        <View style={{ alignItems: 'center', paddingTop: 24 }}>
          {isChosen ? (
            <EmptyList imageSource={noItemsPicture()} title={t('NO_HISTORY_AVAILABLE')} />
          ) : (
            <AppText style={{ textAlign: 'center' }}>{t('SELECT_DEPOSIT_TO_VIEW_HISTORY')}</AppText>
          )}
        </View>
      }
      contentContainerStyle={{ gap: 12, padding: 16 }}
    />
  );
});

const Payment = observer(function Payment({ payment }: { payment: BillPaymentDetail }) {
  const { t } = useTranslation();
  const { paymentAmount, paymentDate, referenceNumber, billId, payId, paymentServiceTitle } = payment;
  const facts = [
    { label: t('REFERENCE_NUMBER'), value: referenceNumber, isNumber: true },
    { label: t('BILL_ID'), value: billId, isNumber: true },
    { label: t('PAY_ID'), value: payId, isNumber: true },
    { label: t('BILL_TYPE'), value: paymentServiceTitle },
  ].filter(({ value }) => value);
  return (
    <RowFrame>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 }}>
        <CurrencyText currency={RIAL} style={{ fontSize: 14, fontWeight: '700' }}>
          {paymentAmount}
        </CurrencyText>
        {paymentDate ? <BankDateText value={convertBankDateToMiliseconds(paymentDate)} /> : null}
      </View>
      {facts.length > 0 ? <Line /> : null}
      {facts.map((fact) => (
        <ValueRow key={fact.label} {...fact} />
      ))}
    </RowFrame>
  );
});
