import { useState } from 'react';
import { changeSecondPin, type CardBean } from '@/api/bankCards';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { cardExpiry, expDateOf } from '@/features/banking/shared/numbers/bankNumbers';
import { ExpiryFields, SecretField } from '@/features/banking/shared/secrets/CardProofFields';
import { useBankOrder } from '@/features/banking/shared/orders/useBankOrder';
import { FormModalPage } from '@/ui/pages/frames/FormModalPage';
import { InlineToast } from '@/ui/toasts/InlineToast';
import { ToastIt } from '@/ui/toasts/toasts';
import { cardSubject } from './cardSubject';
import { usePinForm } from './usePinForm';
import { canSetSecondPin } from './pinRules';

interface StaticSecondPinModalProps {
  cardData: Partial<CardBean>;
  onClose: () => void;
}

/** Changes the second PIN of a card, with which its holder pays online. */
export function StaticSecondPinModal({ cardData, onClose }: StaticSecondPinModalProps) {
  const { t } = useTranslation();
  const { pan } = cardData;
  const { form, field } = usePinForm(cardExpiry(cardData));
  const [failure, setFailure] = useState('');
  const { isBusy, order } = useBankOrder({
    subject: cardSubject(t('CHANGE_STATIC_SECOND_PIN'), pan),
    keepsAccount: true,
    advice: 'SECOND_PIN_MAY_BE_CHANGED',
    showRefusal: setFailure,
  });
  const isReady = Boolean(pan) && canSetSecondPin(form);

  // Closing would not stop what runs, and would hide what comes of it.
  const close = () => isBusy || onClose();

  const handleChangePin = () => {
    if (!pan || !isReady) return;
    const { pin, newPin, cvv2, year, month } = form;
    order(
      () =>
        changeSecondPin(businessStore.selectedBankDetailsObj.bankId, pan, pin, newPin, cvv2, expDateOf(year, month)),
      () => {
        ToastIt(t('PIN_CHANGED_SUCCESSFULLY'));
        onClose();
      },
    );
  };

  return (
    <FormModalPage
      fades
      onClose={close}
      title={t('CHANGE_STATIC_SECOND_PIN')}
      onSave={handleChangePin}
      saveTitle={t('OK')}
      isSaving={isBusy}
      deactive={!isReady}
    >
      <SecretField title={t('OLD_SECOND_PIN')} {...field('pin')} />
      <SecretField title={t('NEW_SECOND_PIN')} {...field('newPin')} />
      <SecretField title={t('REPEAT_NEW_SECOND_PIN')} {...field('confirmNewPin')} />
      <ExpiryFields month={field('month')} year={field('year')} />
      <SecretField title={t('CVV2')} maxLength={4} {...field('cvv2')} />
      <InlineToast message={failure} type="alert" onHide={() => setFailure('')} />
    </FormModalPage>
  );
}
