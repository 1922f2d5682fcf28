import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { AllocatedReceiptRoutes } from '@/features/payments/AllocatedReceiptStack';
import { PaidAmountField } from '@/features/payments/PaidAmountField';
import { PaymentSourceFields, usePaymentSource } from '@/features/payments/PaymentSourceFields';
import { amountText } from '@/ui/amounts/businessCurrency';
import { moneyError } from '@/ui/amounts/moneyError';
import { FieldButton } from '@/ui/buttons/FieldButton';
import { RetryRow } from '@/ui/lists/RetryRow';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import { LeaveQuestion } from '@/ui/pages/LeaveQuestion';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { openSumOf } from './allocation';
import { CounterpartyCard, LabelledAmount } from './CounterpartyCard';
import { CounterpartyPickerModal } from './CounterpartyPickerModal';
import { useLedgerBalance, useOpenInvoices } from './openInvoiceQueries';
import { NoOpenInvoices } from './NoOpenInvoices';
import { accCodeOf, allocationVariants, customerIdOf, type Counterparty } from './variants';
import { useWizard } from './wizard';

/** Whose money it is, how much, and which of the business's accounts it comes into or leaves. */
export default observer(function AllocatedReceiptStep01() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<AllocatedReceiptRoutes>>();
  const { params } = useRoute<RouteProp<AllocatedReceiptRoutes, 'AllocatedReceiptStep01'>>();
  const { variant = 'receivable', customerData } = params ?? {};
  const { title, choosePerson, instructions, openSum: openSumLabel, fundSourceKind } = allocationVariants[variant];
  const { isBusy, leave } = useWizard();
  const [selectedCustomer, setSelectedCustomer] = useState<Counterparty | undefined>(customerData);
  const [isChoosing, setIsChoosing] = useState(false);
  const [typedAmount, setTotalAmount] = useState('');
  const source = usePaymentSource(fundSourceKind, { usualSide: 'CREDIT', beginsInCashBox: true }, params?.byCheck);
  const totalAmount = String(source.checkAmount ?? typedAmount);

  const customerId = customerIdOf(selectedCustomer);
  const { data: openInvoices, error: invoicesError, refetch } = useOpenInvoices(variant, customerId);
  const openSum = openSumOf(openInvoices ?? []);
  // The balance from the list where the person was chosen. It may be more than the open invoices.
  const ledgerBalance = useLedgerBalance(
    variant,
    selectedCustomer,
    params?.counterpartyLedgerBalance ?? selectedCustomer?.currentBalance,
  );
  const isAllOnInvoices = ledgerBalance !== undefined && amountText(openSum, '') === amountText(ledgerBalance, '');
  const total = Number(totalAmount);
  const isNothing = totalAmount !== '' && !(total > 0);
  const error = isNothing ? 'largeNumberError' : moneyError(totalAmount, { before: source.checkAmount ?? openSum });

  const choose = (customer: Counterparty) => {
    if (customerIdOf(customer) !== customerId && source.method === 'CHECK') {
      // A cheque can only pay for the person who gave it.
      source.setMethod('CASH');
      source.setAccount(undefined);
    }
    setSelectedCustomer(customer);
  };
  const handleNext = (customer: Counterparty) =>
    navigation.navigate('AllocatedReceiptStep02', {
      variant,
      initialCustomer: customerData ?? null,
      counterpartyLedgerBalance: ledgerBalance ?? null,
      step01Data: {
        selectedCustomer: customer,
        totalAmount,
        createDate: source.date,
        paymentMethod: source.method,
        toVoucherItem: source.account ?? {},
        paymentAccounts: source.options,
      },
    });

  return (
    <StepFrame
      title={t(title)}
      onCancel={leave}
      heading={t(instructions[0])}
      style={{ gap: 12 }}
      step={1}
      steps={3}
      nextTitle={t('NEXT')}
      isNextOff={!(total > 0) || error !== undefined || source.isLoading}
      onNext={selectedCustomer && (() => handleNext(selectedCustomer))}
    >
      {selectedCustomer ? (
        <>
          <CounterpartyCard
            name={selectedCustomer.customerDisplayName}
            onPress={customerData ? undefined : () => setIsChoosing(true)}
          >
            {ledgerBalance && ledgerBalance > 0 ? (
              <LabelledAmount label={t(openSumLabel)} amount={ledgerBalance} />
            ) : null}
            {openSum > 0 && !isAllOnInvoices ? (
              <LabelledAmount label={t('WEB_INVOICE_ALLOCATION')} amount={openSum} />
            ) : null}
          </CounterpartyCard>
          {invoicesError && !openInvoices ? (
            <RetryRow text={t(invoicesError.message)} onRetry={() => void refetch()} />
          ) : null}
          {openInvoices?.length === 0 ? (
            <NoOpenInvoices variant={variant} ledgerBalance={ledgerBalance} total={total} />
          ) : null}
          <PaidAmountField
            placeholder={t('WEB_TOTAL_RECEIPT_AMOUNT')}
            amount={totalAmount}
            setAmount={setTotalAmount}
            error={error}
            onFullAmount={openSum > 0 ? () => setTotalAmount(String(openSum)) : undefined}
            isOfCheck={source.checkAmount !== undefined}
          />
          <PaymentSourceFields
            source={source}
            dateTitle={t('PAYMENT_DATE')}
            isPurchase={variant === 'payable'}
            customerId={customerId}
            defaultCustomerAccCode={accCodeOf(selectedCustomer)}
            paymentFlowLockedAmount={!error && Number(typedAmount) > 0 ? Number(typedAmount) : undefined}
            paymentFlowLockedCounterpartyLabel={selectedCustomer.customerDisplayName || undefined}
          />
        </>
      ) : (
        <FieldButton title={t(choosePerson)} icon="search" onPress={() => setIsChoosing(true)} />
      )}
      {/* This step lies below the others, so its question also covers their input. */}
      <LeaveQuestion isAsked={totalAmount !== String(params?.byCheck?.amount ?? '')} isSaving={isBusy} />
      {isChoosing ? (
        <CounterpartyPickerModal setIsModalVisible={setIsChoosing} setSelectedCustomer={choose} variant={variant} />
      ) : null}
    </StepFrame>
  );
});
