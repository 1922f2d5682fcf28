import { useState } from 'react';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { FormModalPage } from '@/ui/pages/frames/FormModalPage';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { InlineToast } from '@/ui/toasts/InlineToast';
import { ToastIt } from '@/ui/toasts/toasts';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { newCardSubject, orderCard, type DepositWithoutCard } from './cardOrders';
import { useBankOrder } from '@/features/banking/shared/orders/useBankOrder';
import { usePreviousAddresses } from './usePreviousAddresses';

interface RequestCardModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  depositData: DepositWithoutCard;
  navigation: AppNavigation;
}

/** Orders a card for a deposit that has just been opened. */
export const RequestCardModal = whileOpen(function RequestCardModal({
  setIsModalVisible,
  depositData,
  navigation,
}: RequestCardModalProps) {
  const { t } = useTranslation();
  const [address, setAddress] = useState('');
  const [mobile, setMobile] = useState('');
  const [postalCode, setPostalCode] = useState('');
  const [failure, setFailure] = useState('');
  const { isLoading } = usePreviousAddresses((addresses) => setAddress(addresses.at(-1) ?? ''));
  const { isBusy, order } = useBankOrder({ subject: newCardSubject(depositData), showRefusal: setFailure });

  // Closing would not stop what runs, and would hide what comes of it.
  const close = () => isBusy || setIsModalVisible(false);

  const handleRequestCard = () => {
    if (!depositData.depositNumber || !depositData.referenceCif) return;
    order(
      () => orderCard(depositData, `${address} - ${mobile}`, postalCode),
      () => {
        ToastIt(t('REQUEST_CARD_SUCCESS'));
        setIsModalVisible(false);
        navigation.navigate('Tabs', { screen: 'BankStack' });
      },
    );
  };

  const typedByHand = { required: true, autoCorrect: false, autoComplete: 'off' } as const;
  return (
    <FormModalPage
      fades
      onClose={close}
      title={t('REQUEST_CARD')}
      onSave={handleRequestCard}
      saveTitle={t('OK')}
      isSaving={isBusy}
      deactive={!address || !postalCode}
    >
      {isLoading ? (
        <Skeleton width="100%" height={123} style={{ marginTop: 16 }} />
      ) : (
        <FloatingLabelInput
          {...typedByHand}
          placeholder={t('CARD_RECEIVE_ADDRESS')}
          value={address}
          onChangeText={setAddress}
          multiline
          numberOfLines={3}
        />
      )}
      <FloatingLabelInput {...typedByHand} placeholder={t('mobile')} value={mobile} onChangeText={setMobile} />
      <FloatingLabelInput
        {...typedByHand}
        placeholder={t('postalCode')}
        value={postalCode}
        onChangeText={setPostalCode}
        keyboardType="numeric"
        selectTextOnFocus
      />
      <InlineToast message={failure} type="alert" onHide={() => setFailure('')} />
    </FormModalPage>
  );
});
