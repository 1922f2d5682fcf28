import { useState, type ReactNode } from 'react';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { FloatingLabelInput } from './FloatingLabelInput';
import { SettingsDialog } from '@/ui/dialogs/SettingsDialog';

interface NameDialogProps {
  onClose: () => void;
  /** All texts are already translated. */
  title: string;
  fieldTitle: string;
  actionTitle: string;
  /** The name to change; empty for something new. */
  start?: string;
  /** Gets the name without blanks around it, and tells whether the dialog has done its work. */
  onCreate: (name: string) => Promise<boolean>;
  isSaving: boolean;
  /** What stands above the field. */
  children?: ReactNode;
}

/** Asks for the name of something new, or for another one. */
export function NameDialog({
  onClose,
  title,
  fieldTitle,
  actionTitle,
  start = '',
  onCreate,
  isSaving,
  children,
}: NameDialogProps) {
  const { t } = useTranslation();
  const [text, setText] = useState(start);
  const name = text.trim();
  const create = async () => {
    if (await onCreate(name)) onClose();
  };
  return (
    <SettingsDialog onClose={onClose} isBusy={isSaving} closesOutside title={title}>
      {children}
      <FloatingLabelInput isFocusedByParent placeholder={fieldTitle} value={text} onChangeText={setText} />
      <ButtonRow>
        <SecondaryButton title={t('CANCEL')} deactive={isSaving} onPress={onClose} />
        <PrimaryButton title={actionTitle} deactive={!name} isLoading={isSaving} onPress={() => void create()} />
      </ButtonRow>
    </SettingsDialog>
  );
}
