import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { changeFirstPin } from '@/api/bankCards';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BankingRoutes } from '@/features/banking/bankingRoutes';
import { expDateOf } from '@/features/banking/shared/numbers/bankNumbers';
import { ExpiryFields, SecretField } from '@/features/banking/shared/secrets/CardProofFields';
import { useBankOrder } from '@/features/banking/shared/orders/useBankOrder';
import { useSecretScreen } from '@/features/banking/shared/secrets/useSecretScreen';
import { FormPage } from '@/ui/pages/frames/FormPage';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ToastIt } from '@/ui/toasts/toasts';
import { cardSubject } from './cardSubject';
import { useOrderNotice } from './useOrderNotice';
import { usePinForm } from './usePinForm';
import { canSetFirstPin } from './pinRules';

/** Sets a card's first PIN. A card that waits for its first one becomes active by it. */
export default observer(function CardFirstPinScreen() {
  useSecretScreen();
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { pan, cardStatus } = useRoute<RouteProp<BankingRoutes, 'CardFirstPinScreen'>>().params.cardData;
  const { form, field } = usePinForm();
  const isActivation = cardStatus === 'BLOCKED';
  const title = t(isActivation ? 'ACTIVATE_CARD' : 'CHANGE_FIRST_PIN');
  const { isBusy, order } = useBankOrder({
    subject: cardSubject(title, pan),
    keepsAccount: cardStatus === 'OK',
    advice: 'FIRST_PIN_MAY_BE_CHANGED',
  });
  const { notice, showNotice } = useOrderNotice(title, t('CARD_ACTIVATION_REGISTERED'));
  const isReady = Boolean(pan) && canSetFirstPin(form);

  const handleChangePin = () => {
    if (!isReady) return;
    const { newPin, cvv2, year, month } = form;
    order(
      async () => {
        const { bankId } = businessStore.selectedBankDetailsObj;
        const reply = await changeFirstPin(bankId, pan, newPin, cvv2, expDateOf(year, month));
        if (reply?.success) userAccountStore.updateCardActivations(pan);
        return reply;
      },
      () => {
        if (isActivation) {
          showNotice();
          return;
        }
        ToastIt(t('PIN_CHANGED_SUCCESSFULLY'));
        navigation.goBack();
      },
    );
  };

  return (
    <FormPage
      title={title}
      noBack
      onCancel={() => navigation.navigate('Tabs', { screen: 'BankStack' })}
      onSave={handleChangePin}
      saveTitle={t('OK')}
      isSaving={isBusy}
      deactive={!isReady}
    >
      <SecretField title={t('NEW_FIRST_PIN')} maxLength={4} {...field('newPin')} />
      <SecretField title={t('REPEAT_NEW_FIRST_PIN')} maxLength={4} {...field('confirmNewPin')} />
      <SecretField title={t('CVV2')} maxLength={4} {...field('cvv2')} />
      <ExpiryFields month={field('month')} year={field('year')} />
      {notice}
    </FormPage>
  );
});
