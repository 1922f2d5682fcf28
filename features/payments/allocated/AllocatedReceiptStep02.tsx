import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { KeyboardAwareScrollView } from '@/core/platform/window/keyboard';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { AllocatedReceiptRoutes } from '@/features/payments/AllocatedReceiptStack';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { List } from '@/ui/lists/List';
import { Palette } from '@/ui/look/Palette';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { allocationError, fifoShares, openSumOf, totalsOfAllocation } from './allocation';
import { CounterpartyCard, LabelledAmount } from './CounterpartyCard';
import { NoOpenInvoices } from './NoOpenInvoices';
import { OpenInvoiceCard } from './OpenInvoiceCard';
import { useLedgerBalance, useOpenInvoices, type OpenInvoice } from './openInvoiceQueries';
import { allocationVariants, customerIdOf } from './variants';
import { useWizard } from './wizard';

/** The band has the same pale ground in both themes. */
const onBand = Palette.neutralDarkest;

/** How much of the money each open invoice gets. */
export default observer(function AllocatedReceiptStep02() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<AllocatedReceiptRoutes>>();
  const { params } = useRoute<RouteProp<AllocatedReceiptRoutes, 'AllocatedReceiptStep02'>>();
  const { variant, step01Data } = params;
  const { title, instructions, openSum: openSumLabel } = allocationVariants[variant];
  const { selectedCustomer } = step01Data;
  const ledgerBalance = useLedgerBalance(variant, selectedCustomer, params.counterpartyLedgerBalance ?? undefined);
  const total = Number(step01Data.totalAmount);
  const { leave } = useWizard();

  const { data, error, isFetching, refetch } = useOpenInvoices(variant, customerIdOf(selectedCustomer));
  // A cached list may contain invoices that were paid since.
  const isRead = Boolean(data) && !isFetching && !error;
  const openInvoices = isRead ? data! : [];
  const hasInvoices = openInvoices.length > 0;
  // The step before has read them too, so the page begins with the right words.
  const hasNone = data?.length === 0;

  const [typed, setTyped] = useState<Record<string, string>>({});
  const [handleAllocationChange] = useState(
    () => (invoiceId: string, text: string) => setTyped((before) => ({ ...before, [invoiceId]: text })),
  );
  const allocatedById = Object.fromEntries(openInvoices.map(({ _id }) => [_id, Number(typed[_id]) || 0]));
  const { allocated, advance, isWithinTotal } = totalsOfAllocation(total, openInvoices, allocatedById);

  const shares = fifoShares(total, openInvoices);
  const errorOf = (invoice: OpenInvoice) => allocationError(invoice, typed[invoice._id], shares[invoice._id]);

  return (
    <StepFrame
      title={t(title)}
      onCancel={leave}
      heading={t(hasNone ? 'WHERE_MONEY_GOES' : instructions[1])}
      hasFlatlist
      step={2}
      steps={3}
      onBack={() => navigation.goBack()}
      nextTitle={t('NEXT')}
      isNextOff={!isRead || !isWithinTotal || openInvoices.some(errorOf)}
      onNext={() =>
        navigation.navigate('AllocatedReceiptStep03', { ...params, step02Data: { openInvoices, allocatedById } })
      }
      footer={
        hasInvoices ? (
          <View
            style={{
              gap: 4,
              paddingHorizontal: 16,
              paddingVertical: 12,
              backgroundColor: isWithinTotal ? Palette.primaryLighter : Palette.errorLight,
            }}
          >
            <LabelledAmount label={t('WEB_SUM_ALLOCATED')} amount={allocated} colour={onBand} />
            <LabelledAmount label={t('WEB_ADVANCE_ON_ACCOUNT')} amount={advance} colour={onBand} />
            {isWithinTotal ? null : (
              <AppText role="alert" style={{ fontWeight: '700', color: onBand }}>
                {t('WEB_ALLOCATED_PAYMENT_SUM_EXCEEDS_TOTAL')}
              </AppText>
            )}
          </View>
        ) : null
      }
    >
      <List
        data={openInvoices}
        extraData={typed}
        keyExtractor={({ _id }) => _id}
        isLoading={isFetching}
        hasFailed={Boolean(error)}
        failure={error?.message}
        onRetry={() => void refetch()}
        onRefresh={() => void refetch()}
        // A field that is being written in must stay when it leaves the screen.
        removeClippedSubviews={false}
        renderScrollComponent={(props) => <KeyboardAwareScrollView {...props} bottomOffset={16} />}
        ListHeaderComponent={
          <View style={{ gap: 12 }}>
            <CounterpartyCard name={selectedCustomer.customerDisplayName}>
              {isRead || ledgerBalance !== undefined ? (
                <LabelledAmount
                  // The balance may be more than the open invoices.
                  label={t(ledgerBalance === undefined ? 'WEB_INVOICE_ALLOCATION' : openSumLabel)}
                  amount={ledgerBalance ?? openSumOf(openInvoices)}
                />
              ) : null}
              <LabelledAmount label={t('WEB_TOTAL_RECEIPT_AMOUNT')} amount={total} />
            </CounterpartyCard>
            {hasNone ? null : (
              <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 }}>
                <Heading size={14} style={{ flexShrink: 1 }}>
                  {t('WEB_INVOICE_ALLOCATION')}
                </Heading>
                <SecondaryButton
                  title={t('WEB_APPLY_FIFO_ALLOCATION')}
                  deactive={!hasInvoices}
                  onPress={() => setTyped(shares)}
                  style={{ width: 'auto' }}
                />
              </View>
            )}
          </View>
        }
        renderItem={({ item }) => (
          <OpenInvoiceCard
            invoice={item}
            variant={variant}
            allocation={typed[item._id] ?? ''}
            error={errorOf(item)}
            onChange={handleAllocationChange}
          />
        )}
        ListFooterComponent={
          hasInvoices ? (
            <View style={{ paddingTop: 12 }}>
              <LabelledAmount label={t('WEB_ALLOCATED_OTHER_ROW')} amount={advance} />
            </View>
          ) : null
        }
        contentContainerStyle={{ gap: 12, padding: 16 }}
        emptyState={<NoOpenInvoices variant={variant} ledgerBalance={ledgerBalance} total={total} />}
      />
    </StepFrame>
  );
});
