import { useTranslation } from '@/core/translations/LanguageProvider';
import { CreateSheet } from '@/ui/dialogs/CreateSheet';
import { RegisterForm, type RegisterFormProps } from './RegisterForm';
import { registers } from './registers';

interface CreateRegisterSheetProps extends RegisterFormProps {
  onModalClose: () => void;
}

/** Adds a bank account, a cash box or a petty cash over the page that needs one. Mount it only while it is open. */
export function CreateRegisterSheet({ onModalClose, ...form }: CreateRegisterSheetProps) {
  const { t } = useTranslation();
  return (
    <CreateSheet title={t(registers[form.type].createTitle)} isModalVisible onModalClose={onModalClose}>
      <RegisterForm {...form} />
    </CreateSheet>
  );
}
