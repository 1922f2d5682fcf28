import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { addNoteToStatement, type StatementBean } from '@/api/bankDeposits';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { refreshStatements } from '@/features/banking/shared/orders/bankChanges';
import { LONGEST_NOTE, splitDescription, writeNote } from '@/features/banking/shared/statements/statementNote';
import { readOnlyColour } from '@/ui/fields/fieldColours';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';
import { AppText } from '@/ui/text/AppText';
import { useBusy } from '@/ui/waiting/useBusy';
import { EditableBox } from './EditableBox';

interface NoteBoxProps {
  statementData: StatementBean;
  depositNumber: string;
  /** What is being typed; nothing while nobody writes. */
  typed: string | undefined;
  setTyped: (typed: string | undefined) => void;
  /** Takes the line's description with its new note. */
  onSaved: (description: string) => void;
}

/** The note that the bank keeps with a line of a statement. Only the owner of the bank account can write it. */
export const NoteBox = observer(function NoteBox({
  statementData: { statementId, description },
  depositNumber,
  typed,
  setTyped,
  onSaved,
}: NoteBoxProps) {
  const { t } = useTranslation();
  const { bankText, note = '' } = splitDescription(description);
  const saving = useBusy();
  const canWrite = businessStore.selectedBankDetailsObj.isAdmin === true;

  const handleSaveNote = () =>
    saving.run(async () => {
      const next = typed?.trim() ? typed : '';
      if (next || note) {
        const { bankId } = businessStore.selectedBankDetailsObj;
        const reply = await addNoteToStatement(bankId, depositNumber, statementId, writeNote(next));
        if (!reply?.success) {
          ToastItAlert(t(reply?.message || 'problem'));
          return;
        }
        if (reply.message) ToastIt(t(reply.message));
        onSaved(bankText + writeNote(next));
        // Other lists still show the old note.
        refreshStatements();
      }
      setTyped(undefined);
    });

  return (
    <EditableBox
      title={t('NOTE')}
      isEditing={typed !== undefined}
      isSaving={saving.isBusy}
      onEdit={canWrite ? () => setTyped(note) : undefined}
      onSave={() => void handleSaveNote()}
    >
      {typed !== undefined ? (
        <FloatingLabelInput
          placeholder={t('ENTER_NOTE')}
          value={typed}
          // The bank takes no full stops.
          onChangeText={(text) => setTyped(text.replaceAll('.', ''))}
          maxLength={LONGEST_NOTE}
          isFocusedByParent
          autoCorrect={false}
          autoComplete="off"
          editable={!saving.isBusy}
        />
      ) : note ? (
        <View style={{ padding: 12, borderRadius: 10, backgroundColor: readOnlyColour() }}>
          <AppText>{note}</AppText>
        </View>
      ) : (
        <AppText>{canWrite ? t('ENTER_NOTE_FOR_THIS_TRANSACTION') : '-'}</AppText>
      )}
    </EditableBox>
  );
});
