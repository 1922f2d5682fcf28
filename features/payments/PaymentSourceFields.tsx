import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Check } from '@/api/checks';
import type { FundSource } from '@/api/payments';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { VoucherLineDraft } from '@/features/accounting/shared/voucherLines';
import { OutsideYearNote } from '@/features/accounting/shared/years/OutsideYearNote';
import type { NewCheckDefaults } from '@/features/treasury/shared/CheckPickerCreateModal';
import { SelectField } from '@/ui/choices/SelectField';
import { DateField } from '@/ui/dates/DateField';
import { today } from '@/ui/dates/dates';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { PaymentAccountPicker } from './shared/PaymentAccountPicker';
import {
  FIRST_PAYMENT_METHOD,
  PAYMENT_FUND_SOURCE_LABEL_KEYS,
  PAYMENT_FUND_SOURCE_METHODS,
} from './shared/paymentRules';
import { usePaymentAccounts } from './shared/usePaymentAccounts';

/** A cheque that pays, and the line of its account. A payment by cheque has the cheque's amount. */
export interface ChosenCheck {
  account: VoucherLineDraft;
  amount: number;
}

/**
 * When and how money changes hands, and which of the business's accounts it comes into or leaves. `byCheck` is a cheque that
 * was chosen already.
 */
export function usePaymentSource(
  kind: Parameters<typeof usePaymentAccounts>[0],
  accountOptions?: Parameters<typeof usePaymentAccounts>[1],
  byCheck?: ChosenCheck,
) {
  const accounts = usePaymentAccounts(kind, accountOptions);
  const [date, setDate] = useState(today);
  const [method, setMethod] = useState<FundSource>(byCheck ? 'CHECK' : FIRST_PAYMENT_METHOD);
  const [account, setLine] = useState(byCheck?.account);
  const [checkAmount, setCheckAmount] = useState(byCheck?.amount);
  const setAccount = (line: VoucherLineDraft | undefined, check?: Pick<Check, 'amount'>) => {
    setLine(line);
    setCheckAmount(check?.amount);
  };
  // Starts with the default account. Later loads don't change the user's choice.
  if (accounts.options && !account) setLine(accounts.options.default);
  return { ...accounts, date, setDate, method, setMethod, account, setAccount, checkAmount };
}

interface PaymentSourceFieldsProps extends NewCheckDefaults {
  source: ReturnType<typeof usePaymentSource>;
  /** Already translated. */
  dateTitle: string;
  /** The money leaves the business. */
  isPurchase: boolean;
}

export const PaymentSourceFields = observer(function PaymentSourceFields({
  source,
  dateTitle,
  isPurchase,
  ...newCheck
}: PaymentSourceFieldsProps) {
  const { t } = useTranslation();
  const { date, setDate, method, setMethod, account, setAccount, options, isLoading, failure, retry } = source;
  if (isLoading) return <LoadingSkeleton />;
  if (!options || !account) return <LoadFailed failure={failure} onRetry={retry} />;
  return (
    <>
      <DateField title={dateTitle} value={date} setDatePicked={(picked) => picked && setDate(picked)} shouldNotNull />
      <OutsideYearNote date={date} />
      <SelectField
        selectorTitle={t('WEB_PAYMENT_FUND_SOURCE_PLACEHOLDER')}
        items={PAYMENT_FUND_SOURCE_METHODS.map((one) => PAYMENT_FUND_SOURCE_LABEL_KEYS[one])}
        defaultValueByIndex={PAYMENT_FUND_SOURCE_METHODS.indexOf(method)}
        handleSelect={(_label, place) => setMethod(PAYMENT_FUND_SOURCE_METHODS[place])}
        containerStyle={{ marginTop: 16 }}
      />
      <PaymentAccountPicker
        {...newCheck}
        // A new key for each person, so that the payment starts anew without opening a picker.
        key={newCheck.customerId}
        viValues={account}
        setViValues={setAccount}
        initialVi={options.default}
        method={method}
        setMethod={setMethod}
        quicks={options.quick}
        isPurchase={isPurchase}
        restrictType={isPurchase ? 'ISSUED' : 'RECEIVED'}
      />
    </>
  );
});

const LoadingSkeleton = () => (
  <View>
    {['date', 'method', 'account'].map((field) => (
      <Skeleton key={field} width="100%" height={48} style={{ marginTop: 32, borderRadius: 10 }} />
    ))}
  </View>
);
