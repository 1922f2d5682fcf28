import { observer } from 'mobx-react-lite';
import type { TaskBody } from '@/api/tasks';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TaskFields } from '@/features/tasks/shared/TaskFields';
import { useTaskForm } from '@/features/tasks/shared/useTaskForm';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { AppText } from '@/ui/text/AppText';

interface SubTaskFormProps {
  setIsModalVisible: (isVisible: boolean) => void;
  title: TextKey;
  action: TextKey;
  start: TaskBody;
  hasDescription?: boolean;
  /** Tells whether it worked. */
  save: (subTask: TaskBody) => Promise<boolean>;
}

/** The sheet in which a step of a task is written. */
export const SubTaskForm = observer(function SubTaskForm({
  setIsModalVisible,
  title,
  action,
  start,
  hasDescription = false,
  save,
}: SubTaskFormProps) {
  const { t } = useTranslation();
  const close = () => setIsModalVisible(false);
  const { task: subTask, change, isSaving, handleSave } = useTaskForm(start, save, close);
  return (
    <BottomSheetModal
      onModalClose={close}
      isBusy={isSaving}
      hasCloseBtn
      modalHeight="20%"
      label={t(title)}
      style={{ paddingHorizontal: 16, paddingTop: 24 }}
    >
      <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '500' }}>
        {t(title)}
      </AppText>
      <TaskFields task={subTask} change={change} titleText="subtaskTitle" hasDescription={hasDescription} />
      <PrimaryButton
        title={t(action)}
        deactive={!subTask.title || !subTask.dueDate}
        isLoading={isSaving}
        onPress={handleSave}
        style={{ marginVertical: 24 }}
      />
    </BottomSheetModal>
  );
});
