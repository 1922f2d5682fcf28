import { useContext } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { CreateSheet } from '@/ui/dialogs/CreateSheet';
import { Loading } from '@/ui/waiting/Loading';
import { NewBankAccountContext } from './newBankAccount';
import { RegisterFields, useRegisterTextForm, type WrittenRegister } from './RegisterForm';
import { registers } from './registers';

interface CreateRegisterSheetProps {
  type: WrittenRegister;
  /** Closes the sheet. It is not called for a user who has left it. */
  onSaved: () => void;
  onClose: () => void;
}

/** Adds a bank account, a cash box or a petty cash over the page that needs one. */
export function CreateRegisterSheet({ type, onSaved, onClose }: CreateRegisterSheetProps) {
  const { t } = useTranslation();
  const bankAccount = useContext(NewBankAccountContext);
  const form = useRegisterTextForm(type, onSaved, { known: type === 'BANK' ? bankAccount : undefined });
  return (
    <CreateSheet title={t(registers[type].createTitle)} onClose={onClose} isBusy={form.isBusy}>
      <RegisterFields form={form} />
      <View style={{ marginTop: 16 }}>
        {form.isBusy ? (
          <Loading />
        ) : (
          <PrimaryButton title={t('create')} deactive={!form.isComplete} onPress={form.save} />
        )}
      </View>
    </CreateSheet>
  );
}
