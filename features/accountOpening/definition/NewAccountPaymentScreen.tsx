import { useState } from 'react';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getHarimOtp } from '@/api/accountOpening';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { NewAccountStep } from '@/features/accountOpening/steps/NewAccountStep';
import { expDateOf } from '@/features/banking/shared/numbers/bankNumbers';
import { BankCodeField } from '@/features/banking/shared/secrets/BankCodeField';
import { ExpiryFields, SecretField } from '@/features/banking/shared/secrets/CardProofFields';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { CardNumberInput } from '@/ui/fields/CardNumberInput';
import { RetryRow } from '@/ui/lists/RetryRow';
import { AppText } from '@/ui/text/AppText';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { definitionOf } from './definition';
import { useDefineCustomer } from './useDefineCustomer';
import { useOpeningCommission } from './useOpeningCommission';

const noCard = { pan: '', month: '', year: '', cvv2: '', pin: '' };

/** The last step where the bank takes a commission, which is paid with any card of the user's. */
export default observer(function NewAccountPaymentScreen() {
  const { t } = useTranslation();
  const { params } = useRoute<RouteProp<NewAccountRoutes, 'NewAccountPaymentScreen'>>();
  const { commission, failure, isLoading, reload } = useOpeningCommission(params);
  const [card, setCard] = useState(noCard);
  const field = (name: keyof typeof noCard) => ({
    value: card[name],
    onChangeText: (text: string) => setCard((current) => ({ ...current, [name]: text })),
  });
  const pan = card.pan.replaceAll('-', '');
  const { cvv2, pin } = card;
  const expireDate = expDateOf(card.year, card.month);
  const { isBusy, handleDefineCustomer } = useDefineCustomer({
    gathered: params,
    requestOf: (authenticationInfo) =>
      definitionOf(params, authenticationInfo, {
        activateContactInfo: { activate: true },
        ...(commission && { processPaymentCardInfo: { cvv2, expireDate, pan, pin } }),
        registerCardInfo: params.registerCardInfo,
      }),
    source: '',
    forget: () => setCard((current) => ({ ...current, pin: '' })),
  });

  const requestPin = () =>
    getHarimOtp(1, {
      paymentType: 'PAYMENT_SERVICE',
      cardInfo: { pan, cvv2, expDate: expireDate },
      paymentDetail: { paymentServiceInfo: { paymentServiceId: '40' } },
      amount: String(commission),
    });
  const amount = () => {
    if (isLoading) return <Skeleton width={100} height={24} />;
    return failure ? null : <RialAmountText style={{ fontSize: 14, fontWeight: '700' }}>{commission}</RialAmountText>;
  };
  const isUnknown = isLoading || commission === undefined || Boolean(failure);
  const isPaid = Boolean(commission) && !failure;
  return (
    <NewAccountStep
      isOpenToPictures={false}
      step={8}
      heading={t('OPEN_ACCOUNT_AMOUNT')}
      description={t('OPEN_ACCOUNT_AMOUNT_DESCRIPTION')}
      nextTitle={t('OPEN_DEPOSIT')}
      isBusy={isBusy}
      isNextOff={isUnknown || (isPaid && Object.values(card).includes(''))}
      onNext={handleDefineCustomer}
    >
      <View style={{ minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
        <AppText style={{ fontSize: 14 }}>{t('AMOUNT_TO_OPEN')}</AppText>
        {amount()}
      </View>
      {failure && !isLoading ? <RetryRow text={t(failure)} onRetry={reload} /> : null}
      {isPaid ? (
        <>
          <CardNumberInput {...field('pan')} placeholder={t('CARD_NUM')} />
          <AppText accessibilityRole="header" style={{ marginTop: 24, fontSize: 14, fontWeight: '700' }}>
            {t('CARD_INFO')}
          </AppText>
          <ExpiryFields month={field('month')} year={field('year')} />
          <SecretField title={t('CVV2')} maxLength={4} {...field('cvv2')} />
          <BankCodeField
            {...field('pin')}
            request={requestPin}
            title={t('DYNAMIC_PIN')}
            buttonTitle={t('RECEIVE_DYNAMIC_PIN')}
            maxLength={20}
            subject={pan}
            hideEye
            isHeld={isBusy}
          />
        </>
      ) : null}
    </NewAccountStep>
  );
});
