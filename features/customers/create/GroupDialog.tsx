import { useState } from 'react';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { SettingsDialog } from '@/ui/dialogs/SettingsDialog';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';

interface GroupDialogProps {
  title: string;
  groupTitle: string;
  actionTitle: string;
  /** Gets the title as it was typed. */
  onSave: (groupTitle: string) => void;
  /** Called when the dialog is left: with the typed text after "back", with an empty one after "cancel". */
  onClose: (typed: string) => void;
  isSaving: boolean;
}

/** Asks for the title of a group, a new one or another one. */
export function GroupDialog({ title, groupTitle, actionTitle, onSave, onClose, isSaving }: GroupDialogProps) {
  const { t } = useTranslation();
  const [typed, setTyped] = useState(groupTitle);
  return (
    <SettingsDialog onClose={() => onClose(typed)} isBusy={isSaving} title={title}>
      <FloatingLabelInput
        required
        isFocusedByParent
        placeholder={t('groupTitle')}
        value={typed}
        onChangeText={setTyped}
      />
      <DialogButtons
        isOutlined
        saveTitle={actionTitle}
        onSave={() => typed && onSave(typed)}
        onCancel={() => onClose('')}
        isSaving={isSaving}
      />
    </SettingsDialog>
  );
}
