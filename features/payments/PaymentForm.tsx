import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Customer } from '@/api/customers';
import type { FundSource, Payment, PaymentBody } from '@/api/payments';
import type { PickedFile } from '@/core/platform/files/fileForm';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { isWritten, useSendOnce } from '@/core/request/sendOrLook';
import { businessStore } from '@/core/stores/business';
import { logEvent } from '@/core/telemetry';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { VoucherLineDraft } from '@/features/accounting/shared/voucherLines';
import { calculateRemainingAmount } from '@/features/invoices/shared/invoiceState';
import { checkErrors } from '@/ui/amounts/checks';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { SelectField } from '@/ui/choices/SelectField';
import { DateField } from '@/ui/dates/DateField';
import { AttachmentUploader } from '@/ui/files/AttachmentUploader';
import { uploadFiles } from '@/ui/files/uploadFiles';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { AppText } from '@/ui/text/AppText';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { useBusy } from '@/ui/waiting/useBusy';
import { PaymentAccountPicker } from './shared/PaymentAccountPicker';
import {
  buildPaymentAccountApiPayload,
  isPaymentAccountSlug2Valid,
  PAYMENT_FUND_SOURCE_LABEL_KEYS,
  PAYMENT_FUND_SOURCE_METHODS,
  resolvePaymentAccountDataForSubmit,
} from './shared/paymentRules';
import { usePaymentAccounts } from './shared/usePaymentAccounts';

/** What the form needs to know of the document that is paid. */
export interface PayableDocument {
  _id: string;
  invoiceNumber?: string;
  totalInvoicePrice?: number;
  payments?: number;
  customerId?: string;
  customerInfo?: Partial<Customer>;
  customerDisplayName?: string;
}

/** How paying a sale differs from paying a purchase. */
export interface PaymentVariant {
  title: TextKey;
  /** Which accounts are offered. */
  kind: 'receipt' | 'payment';
  /** Which cheques can pay. */
  checkType: 'RECEIVED' | 'ISSUED';
  send: (companyId: string, payment: PaymentBody) => Promise<ApiEnvelope | undefined>;
  /** The document as it is now: somebody else may have paid it. */
  getNewest: (companyId: string, invoice: PayableDocument) => Promise<PayableDocument | undefined>;
  getPayments: (companyId: string, invoiceId: string) => Promise<ApiEnvelope<{ items: Payment[] }> | undefined>;
  /** Only pictures when left out. */
  fileTypes?: readonly string[];
}

interface PaymentFormProps {
  invoice: PayableDocument;
  variant: PaymentVariant;
  /** The payment has been made, or may have been: what lists show of it is out of date. */
  onChanged: () => void;
  /** Leaves the screen after a payment. */
  onPaid: () => void;
}

/** One payment of one document. */
export const PaymentForm = observer(function PaymentForm({ invoice, variant, onChanged, onPaid }: PaymentFormProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const [amount, setAmount] = useState('');
  const [date, setDate] = useState(() => Date.now());
  const [method, setMethod] = useState<FundSource>('CASH');
  const [attachments, setAttachments] = useState<PickedFile[]>([]);
  const [account, setAccount] = useState<VoucherLineDraft>();
  const { isBusy, run } = useBusy();
  const pay = usePayOnce(variant, invoice._id);
  const { options, resolvedPaths, isLoading, failure, retry } = usePaymentAccounts(variant.kind);
  // Where payments begin is where this one begins; what is read later doesn't touch the user's choice.
  if (options && !account) setAccount(options.default);

  const [newest, setNewest] = useState(invoice);
  const remaining = calculateRemainingAmount(newest);
  const isTooMuch = remaining !== undefined && Number(amount) > Number(remaining);
  const hasError = checkErrors(amount) || isTooMuch;
  const canPay = Boolean(options) && !hasError && Number(amount) > 0;
  const { customerInfo } = invoice;
  const customerId = invoice.customerId ?? customerInfo?._id;

  const handleSavePayment = () =>
    run(async (isHere) => {
      const { selectedBusinessId: companyId, selectedBusinessSettings } = businessStore;
      if (!companyId) {
        ToastItAlert(t('savePaymentProblem'));
        return;
      }
      const resolved = resolvePaymentAccountDataForSubmit({
        toVoucherItem: account,
        paymentAccountsDefault: options?.default,
        resolvedPaths,
      });
      if (!isPaymentAccountSlug2Valid(resolved.accountSlug2)) {
        ToastItAlert(t('PAYMENT_ACCOUNT_SELECTION_REQUIRED'));
        return;
      }
      const payment: PaymentBody = {
        amount: Number(amount),
        date,
        method,
        invoiceId: invoice._id,
        currency: selectedBusinessSettings.currencyCode ?? '',
        customerId,
        paymentAccount: buildPaymentAccountApiPayload(resolved, resolvedPaths),
      };
      const files = await uploadFiles('payment-attachments', attachments);
      if (files.length > 0) payment.attachments = files;
      const reply = await pay(companyId, payment);
      onChanged();
      if (!reply?.success) {
        ToastItAlert(t(reply?.message || 'problem'));
        // What remains tells whether it may be tried again.
        const found = await variant.getNewest(companyId, invoice);
        if (found) setNewest(found);
        return;
      }
      logEvent('payment_creation');
      ToastIt(t(reply.message || 'SUCCESS'));
      if (isHere()) onPaid();
    });

  const fields = () => {
    if (isLoading) return <LoadingSkeleton />;
    if (!options || !account) return <LoadFailed failure={failure} onRetry={retry} />;
    return (
      <>
        <DateField title={t('date')} value={date} setDatePicked={(picked) => picked && setDate(picked)} shouldNotNull />
        <SelectField
          selectorTitle={t('WEB_PAYMENT_FUND_SOURCE_PLACEHOLDER')}
          items={PAYMENT_FUND_SOURCE_METHODS.map((source) => PAYMENT_FUND_SOURCE_LABEL_KEYS[source])}
          defaultValueByIndex={PAYMENT_FUND_SOURCE_METHODS.indexOf(method)}
          handleSelect={(_label, place) => setMethod(PAYMENT_FUND_SOURCE_METHODS[place])}
          containerStyle={{ marginTop: 16 }}
        />
        <PaymentAccountPicker
          viValues={account}
          setViValues={setAccount}
          initialVi={options.default}
          method={method}
          quicks={options.quick}
          isPurchase={variant.kind === 'payment'}
          restrictType={variant.checkType}
          customerId={customerId}
          defaultCustomerAccCode={customerInfo?.accCode}
          paymentFlowLockedAmount={Number(amount) > 0 ? Number(amount) : undefined}
          paymentFlowLockedCounterpartyLabel={customerInfo?.customerDisplayName ?? invoice.customerDisplayName}
        />
      </>
    );
  };

  return (
    <ScreenContainer
      navigation={navigation}
      noBack
      title={`${t(variant.title)}  ${invoice.invoiceNumber ?? ''}`}
      footer={
        <View style={{ gap: 12, padding: 16 }}>
          {remaining === undefined ? null : (
            <View style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 }}>
              <AppText style={{ fontSize: 14 }}>{`${t('invoiceRemainingAmount')}:`}</AppText>
              <CurrencyText style={{ fontSize: 14, fontWeight: '700' }}>{remaining}</CurrencyText>
            </View>
          )}
          <View style={{ flexDirection: 'row', gap: 12 }}>
            <View style={{ flex: 1 }}>
              {/* What is being sent can't be called back. */}
              <SecondaryButton title={t('cancel')} deactive={isBusy} onPress={() => navigation.goBack()} />
            </View>
            <View style={{ flex: 1 }}>
              <PrimaryButton
                title={t('OK')}
                isLoading={isBusy}
                deactive={!canPay}
                onPress={() => void handleSavePayment()}
              />
            </View>
          </View>
        </View>
      }
    >
      <View style={{ flexDirection: 'row', alignItems: 'flex-start', gap: 8 }}>
        <View style={{ flex: 1 }}>
          <FormattedAmountInput
            placeholder={t('amount')}
            required
            value={amount}
            onChangeText={setAmount}
            hasError={hasError}
            errorText={t('largeNumberError')}
          />
        </View>
        <View style={{ marginTop: 16 }}>
          <SecondaryButton title={t('FULL_AMOUNT')} onPress={() => setAmount(remaining ?? '')} />
        </View>
      </View>
      {fields()}
      <AttachmentUploader
        attachments={attachments}
        setAttachments={setAttachments}
        attachmentTitle={t('PAYMENT_ATTACHMENTS')}
        uploadTitle={t('UPLOAD_PAYMENT_ATTACHMENTS')}
        allowedTypes={variant.fileTypes}
        style={{ marginTop: 24 }}
      />
    </ScreenContainer>
  );
});

const LoadingSkeleton = () => (
  <View>
    {['date', 'method', 'account'].map((field) => (
      <Skeleton key={field} width="100%" height={48} style={{ marginTop: 32, borderRadius: 10 }} />
    ))}
  </View>
);

/**
 * Sends a payment and, without an answer, looks whether it is there. The next press looks again before it pays, so that
 * nothing is paid twice.
 */
function usePayOnce({ send, getPayments }: PaymentVariant, invoiceId: string) {
  const sendOnce = useSendOnce(`payment/${invoiceId}`);
  return async (companyId: string, payment: PaymentBody) => {
    const load = () => getPayments(companyId, invoiceId);
    // An equal payment of the same day may be there already.
    const before = await load();
    if (!before?.success) return before;
    const known = new Set(before.items?.map(({ _id }) => _id));
    const { amount, date, method, paymentAccount } = payment;
    return sendOnce(
      () => send(companyId, payment),
      load,
      ({ items }) => items?.some((one) => !known.has(one._id) && isWritten({ amount, date, method }, one)),
      { amount, date, method, paymentAccount },
    );
  };
}
