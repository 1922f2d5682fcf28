import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { RIAL } from '@/ui/amounts/businessCurrency';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import type { BillInquiryResult } from './billInquiry';
import { billKind } from './billKinds';

/** Which bill it is. */
export const BillHead = observer(function BillHead({ result: { type, BillID } }: { result: BillInquiryResult }) {
  const { t } = useTranslation();
  return (
    <View style={{ alignItems: 'center', gap: 8 }}>
      <Picture source={billKind(type).picture} aria-hidden style={{ width: 84, height: 84 }} />
      <Heading style={{ textAlign: 'center' }}>{t(type)}</Heading>
      {BillID ? <AppText style={{ textAlign: 'center' }}>{`${t('BILL_ID')}: ${BillID}`}</AppText> : null}
    </View>
  );
});

const STAMP = 100;

interface AmountToPayProps {
  /** Rials. */
  amount: number | undefined;
}

/** What a bill owes. A stamp says so when nothing is left to pay. */
export const AmountToPay = observer(function AmountToPay({ amount }: AmountToPayProps) {
  const { t } = useTranslation();
  const isPaid = !(Number(amount) > 0);
  return (
    <View
      style={{
        minHeight: isPaid ? STAMP : undefined,
        justifyContent: 'center',
        gap: 8,
        padding: 16,
        paddingEnd: isPaid ? STAMP : 16,
        borderRadius: 16,
        backgroundColor: preferencesStore.NEWCOLORS.neutralBody,
      }}
    >
      <AppText>{t('AMOUNT_TO_PAY')}</AppText>
      <CurrencyText currency={RIAL} style={{ fontSize: 18, fontWeight: '900' }}>
        {amount ?? 0}
      </CurrencyText>
      {isPaid ? (
        <Picture
          source={require('@/assets/images/paid-stamp.svg')}
          accessibilityLabel={t('PAID')}
          style={{ position: 'absolute', top: 0, end: 0, width: STAMP, height: STAMP }}
        />
      ) : null}
    </View>
  );
});
