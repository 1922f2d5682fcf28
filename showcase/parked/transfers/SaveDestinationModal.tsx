/*
 * Adds a destination from a typed number, once its owner has been found. The modal passes the type
 * and the saving state to the form; the form looks up the owner with useOwner and offers saving
 * only when there is one. The names that are stored come from that lookup and can't be typed.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import type { DestinationType } from '@/api/bankTransfers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { useSaveDestination } from '@/features/transfers/destinations/useSaveDestination';
import { useOwner } from '@/features/transfers/shared/useOwner';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { getBankNameCard, isForeignIban, readIban } from '@/ui/fields/accountNumbers';
import { CardNumberInput } from '@/ui/fields/CardNumberInput';
import { LabeledInput } from '@/ui/fields/LabeledInput';
import { AppText } from '@/ui/text/AppText';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { DestinationDialog, type DestinationModalProps } from './DestinationDialog';

/** Adds a destination of one type under the name of its owner. */
export const SaveDestinationModal = whileOpen(function SaveDestinationModal({
  type,
  setIsModalVisible,
  ...dialog
}: DestinationModalProps) {
  const { t } = useTranslation();
  return (
    <DestinationDialog
      {...dialog}
      title={t('SAVE_DESTINATION')}
      close={() => setIsModalVisible(false)}
      renderForm={({ isSaving, handleSaveDestination }) => (
        <NewDestinationForm type={type} isSaving={isSaving} onSave={handleSaveDestination} />
      )}
    />
  );
});

interface NewDestinationFormProps {
  type: DestinationType;
  isSaving: boolean;
  /**
   * Taken from the hook's own result, so the form follows if the signature there changes.
   */
  onSave: ReturnType<typeof useSaveDestination>['handleSaveDestination'];
}

const NewDestinationForm = observer(function NewDestinationForm({ type, isSaving, onSave }: NewDestinationFormProps) {
  const { t } = useTranslation();
  // One state serves all three kinds of input. For an IBAN it holds what readIban makes of the
  // text, not the raw text.
  const [number, setNumber] = useState('');
  // Receives the current number at every render, so the owner follows the typing.
  const { owner, isLoading, failure } = useOwner(type, number, { isNameOnly: true });
  // False for deposits and IBANs, whose title is then the owner's name alone.
  const bank = type === 'CARD' && getBankNameCard(number);

  // Shared by the three inputs: any failure of the lookup marks the field.
  const field = { required: true, hasError: failure !== '', errorText: t('DESTINATION_ERROR') };
  // Without as const, 'off' would widen to string and might no longer fit the type of the prop.
  const input = { ...field, shouldBeLTR: true, autoComplete: 'off', autoCorrect: false } as const;
  // All three elements are created at each render, but only the one for the type is mounted. In
  // the IBAN field the country code is a fixed prefix, so IR12 in the state shows as 12 in the
  // input. The check for a foreign IBAN is spread after the shared props, so its message replaces
  // the lookup's; when the check is false, the spread adds nothing.
  const fields = {
    CARD: <CardNumberInput {...field} placeholder={t('DESTINATION_CARD')} value={number} onChangeText={setNumber} />,
    DEPOSIT: (
      <LabeledInput
        {...input}
        placeholder={t('DESTINATION_DEPOSIT')}
        keyboardType="decimal-pad"
        value={number}
        onChangeText={setNumber}
      />
    ),
    IBAN: (
      <LabeledInput
        {...input}
        placeholder={t('DESTINATION_IBAN')}
        keyboardType="number-pad"
        prefix="IR"
        value={number.replace(/^IR/, '')}
        {...(isForeignIban(number) && { hasError: true, errorText: t('ONLY_IRANIAN_IBANS') })}
        onChangeText={(text) => setNumber(readIban(text))}
      />
    ),
  };
  // The owner is tested again in onPress, which also tells TypeScript that it is defined. For a
  // card of a known bank the title becomes the name with the bank in brackets, as in Name (Bank).
  return (
    <>
      {fields[type]}
      {isLoading ? <Skeleton width="50%" height={20} /> : null}
      {owner ? <AppText style={{ fontSize: 12 }}>{owner.name}</AppText> : null}
      <PrimaryButton
        title={t('SAVE')}
        deactive={!owner}
        isLoading={isSaving}
        onPress={() =>
          owner &&
          void onSave({
            type,
            accountNumber: number,
            ownerName: bank ? `${owner.name} (${t(bank)})` : owner.name,
            ownerFirstName: owner.firstName,
            ownerLastName: owner.lastName,
          })
        }
      />
    </>
  );
});
