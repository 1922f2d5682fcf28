import { useState } from 'react';
import type { DeliveryMethod } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { priceError } from '@/ui/amounts/moneyError';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { Heading } from '@/ui/text/Heading';

interface DeliveryMethodFormSheetProps {
  setIsModalVisible: (isVisible: boolean) => void;
  /** The method to be changed; nothing for a new one. */
  initialData?: DeliveryMethod;
  onSubmit: (method: DeliveryMethod) => void;
  isSaving: boolean;
}

/** Creates or changes a delivery method. */
export const DeliveryMethodFormSheet = whileOpen(function DeliveryMethodFormSheet({
  setIsModalVisible,
  initialData,
  onSubmit,
  isSaving,
}: DeliveryMethodFormSheetProps) {
  const { t } = useTranslation();
  const [title, setTitle] = useState(initialData?.title ?? '');
  const [description, setDescription] = useState(initialData?.description ?? '');
  const [cost, setCost] = useState(String(initialData?.cost ?? ''));
  const [hasError, setHasError] = useState(false);
  const hasWrongCost = priceError(cost, initialData?.cost) !== undefined;

  const handleSave = () => {
    const isMissing = title.trim() === '';
    setHasError(isMissing);
    if (isMissing || hasWrongCost) return;
    onSubmit({
      _id: initialData?._id,
      title: title.trim(),
      description: description.trim(),
      cost: Number(cost) || 0,
    });
  };

  const heading = t(initialData ? 'EDIT_SHIPPING_METHOD' : 'CREATE_SHIPPING_METHOD');
  return (
    <BottomSheetModal
      onModalClose={() => setIsModalVisible(false)}
      isBusy={isSaving}
      hasCloseBtn
      modalHeight="50%"
      label={heading}
      style={{ padding: 16 }}
    >
      <Heading style={{ marginEnd: 40 }}>{heading}</Heading>
      <FloatingLabelInput
        required
        placeholder={t('TITLE')}
        value={title}
        onChangeText={(text) => {
          setTitle(text);
          if (text.trim()) setHasError(false);
        }}
        hasError={hasError}
        errorText={t('REQUIRED')}
      />
      <FloatingLabelInput
        multiline
        numberOfLines={3}
        placeholder={t('DESCRIPTION')}
        value={description}
        onChangeText={setDescription}
      />
      <FormattedAmountInput
        placeholder={t('WEB_THE_SHIPPING_FEE')}
        keyboardType="decimal-pad"
        value={cost}
        onChangeText={setCost}
        hasError={hasWrongCost}
      />
      <PrimaryButton
        title={t(initialData ? 'save' : 'CREATE_SHIPPING_METHOD')}
        onPress={handleSave}
        isLoading={isSaving}
        style={{ marginVertical: 24 }}
      />
    </BottomSheetModal>
  );
});
