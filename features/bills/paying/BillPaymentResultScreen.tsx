import type { ChangeFact } from '@/core/request/openChanges';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { BillPaymentInfo } from '@/api/bills';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ReceiptScreen, useReceiptTime } from '@/features/banking/shared/orders/ReceiptScreen';
import { ValueRow } from '@/ui/text/ValueRow';
import type { BillRoutes } from '@/features/bills/billRoutes';
import { paidBills } from '@/features/banking/shared/orders/doneOf';
import { idsOf, outcomeOf, sumOfTexts, unconfirmedBills } from '@/features/bills/shared/basket';
import type { BillToPay } from '@/session/bankSession';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Panel } from '@/ui/cards/Panel';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { billTitle } from './billTitle';

/** The receipt of one bill, or of a basket of which some may not be paid. */
export default observer(function BillPaymentResultScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<BillRoutes>>();
  const { params } = useRoute<RouteProp<BillRoutes, 'BillPaymentResultScreen'>>();
  const source = { label: t('PAYMENT_SOURCE'), value: params.selectedDeposit.depositNumber, isNumber: true };
  const time = { label: t('DATE_N_TIME'), value: useReceiptTime() };
  const title = t('BILL_PAYMENT_RECEIPT');
  const numbersOf = ({ billId, payId, referralNumber }: BillPaymentInfo): ChangeFact[] => [
    { label: t('BILL_ID'), value: billId, isNumber: true },
    { label: t('PAY_ID'), value: payId, isNumber: true },
    { label: t('REFERRAL_NUMBER'), value: referralNumber, isNumber: true },
  ];

  if ('payInfo' in params) {
    const { payInfo, billInfo } = params;
    return (
      <ReceiptScreen
        title={title}
        result={billTitle(billInfo)}
        amount={payInfo.amount === undefined ? undefined : Number(payInfo.amount)}
        rows={[source, ...numbersOf(payInfo), time]}
      />
    );
  }

  const { bills, batchPaymentResult } = params;
  const result = batchPaymentResult.data?.result;
  const paid = paidBills(result);
  const others = unconfirmedBills(bills, result);
  const before = others.filter(({ wasPaid }) => wasPaid);
  const unconfirmed = others.filter(({ wasPaid }) => !wasPaid);
  const listOthers = (heading: TextKey, list: BillToPay[]) =>
    list.length ? (
      <>
        <Heading size={14}>{t(heading)}</Heading>
        {list.map((bill, index) => (
          <ReceiptBill
            key={index}
            name={bill.billName || t(bill.type)}
            amount={bill.Amount}
            rows={numbersOf(idsOf(bill)).slice(0, 2)}
          />
        ))}
      </>
    ) : null;
  return (
    <ReceiptScreen
      title={title}
      result={t(outcomeOf(bills, result))}
      isPartial={unconfirmed.length > 0}
      amount={paid.length ? sumOfTexts(paid.map(({ amount }) => amount)) : undefined}
      note={paid.length ? `${paid.length} ${t(paid.length === 1 ? 'BILL_PAID' : 'BILLS_PAID')}` : undefined}
      rows={[source]}
      footer={
        unconfirmed.length > 0 && paid.length > 0 ? (
          <SecondaryButton
            title={t('PAY_OTHER_BILLS')}
            onPress={() => navigation.navigate('BillsToPayScreen', { bills, mayBePaid: true })}
          />
        ) : null
      }
    >
      {paid.map((bill, index) => (
        <ReceiptBill
          key={index}
          name={`${bill.billTitle || t('BILL')} #${index + 1}`}
          amount={bill.amount}
          rows={numbersOf(bill)}
        />
      ))}
      {listOthers('BILLS_PAID_BEFORE', before)}
      {listOthers('BILLS_NOT_CONFIRMED', unconfirmed)}
      <ValueRow {...time} />
    </ReceiptScreen>
  );
});

interface ReceiptBillProps {
  name: string;
  /** Rials. */
  amount?: number | string;
  rows: ChangeFact[];
}

const ReceiptBill = observer(function ReceiptBill({ name, amount, rows }: ReceiptBillProps) {
  return (
    <Panel style={{ gap: 12 }}>
      <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 12 }}>
        <AppText style={{ flexShrink: 1, fontWeight: '700' }}>{name}</AppText>
        <RialAmountText style={{ flexShrink: 0, fontWeight: '700' }}>{amount}</RialAmountText>
      </View>
      {rows.map((row) => (
        <ValueRow key={row.label} {...row} />
      ))}
    </Panel>
  );
});
