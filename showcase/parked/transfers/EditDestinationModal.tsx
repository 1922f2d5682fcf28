/*
 * Lets the title of a saved destination be changed while its number and owner are shown as plain
 * text. The modal supplies the record and the closing, DestinationDialog the saving, and TitleForm
 * the new title. What is saved is the whole record with ownerName replaced, along with its _id,
 * which the form for new destinations doesn't pass.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { DestinationAccount } from '@/api/bankTransfers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { addSpaces } from '@/features/banking/shared/numbers/bankNumbers';
import { bankOf } from '@/features/transfers/shared/destinationNumbers';
import { fullName } from '@/features/transfers/shared/receiptTexts';
import { bareNumber } from '@/features/transfers/shared/transferRules';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { BankLogo } from '@/ui/icons/BankLogo';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { DestinationDialog, type DestinationModalProps } from './DestinationDialog';

interface EditDestinationModalProps extends DestinationModalProps {
  /**
   * While it is undefined the dialog has no form inside.
   */
  selectedDestination: DestinationAccount | undefined;
  setSelectedDestination: (destination: undefined) => void;
}

/** Changes the title of a saved destination. */
export const EditDestinationModal = whileOpen(function EditDestinationModal({
  type,
  setIsModalVisible,
  selectedDestination,
  setSelectedDestination,
  ...dialog
}: EditDestinationModalProps) {
  const { t } = useTranslation();
  // Runs on dismissal and after saving alike. It clears the selection too, so the record doesn't
  // stay chosen behind a closed dialog.
  const close = () => {
    setIsModalVisible(false);
    setSelectedDestination(undefined);
  };
  // The type from the props is spread over the record's own, and TitleForm goes by it when it
  // decides how to show the number.
  return (
    <DestinationDialog
      {...dialog}
      title={t('EDIT_DESTINATION')}
      close={close}
      renderForm={({ isSaving, handleSaveDestination }) =>
        selectedDestination ? (
          <TitleForm
            destination={{ ...selectedDestination, type }}
            isSaving={isSaving}
            onSave={(changed) => void handleSaveDestination(changed, changed._id)}
          />
        ) : null
      }
    />
  );
});

interface TitleFormProps {
  destination: DestinationAccount;
  isSaving: boolean;
  onSave: (changed: DestinationAccount) => void;
}

const TitleForm = observer(function TitleForm({ destination, isSaving, onSave }: TitleFormProps) {
  const { t } = useTranslation();
  const { type, accountNumber, ownerFirstName, ownerLastName } = destination;
  // The title is kept in ownerName, apart from the first and last name shown above the field. It
  // is read once, when the form mounts.
  const [title, setTitle] = useState(destination.ownerName);
  const isCard = type === 'CARD';
  // False for anything but a card, so no logo is drawn then.
  const bank = isCard && bankOf(destination);
  // Only card numbers are regrouped; other numbers appear as they are stored. The record itself
  // keeps its accountNumber unchanged.
  const shown = isCard ? addSpaces(bareNumber(accountNumber)) : accountNumber;
  // Updating needs a number and a title that isn't blank: three spaces trim to an empty text and
  // keep the button off. The trimming serves this check only, and the title is passed on as typed.
  return (
    <>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        {bank ? <BankLogo bank={bank} /> : null}
        <AppText style={{ flexShrink: 1, fontSize: 14 }}>{leftToRightText(shown ?? '')}</AppText>
      </View>
      <AppText>{fullName(ownerFirstName, ownerLastName)}</AppText>
      <FloatingLabelInput
        value={title}
        onChangeText={setTitle}
        placeholder={t('DESTINATION_TITLE')}
        autoComplete="off"
        autoCorrect={false}
      />
      <PrimaryButton
        title={t('UPDATE')}
        deactive={!accountNumber || !title.trim()}
        isLoading={isSaving}
        onPress={() => onSave({ ...destination, ownerName: title })}
      />
    </>
  );
});
