import { observer } from 'mobx-react-lite';
import type { TaskBody } from '@/api/tasks';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useTaskForm } from '@/features/tasks/shared/useTaskForm';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { DateField } from '@/ui/dates/DateField';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { AppText } from '@/ui/text/AppText';

interface SubTaskFormProps {
  isModalVisible: boolean;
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
  isModalVisible,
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
      isModalVisible={isModalVisible}
      onModalClose={close}
      hasCloseBtn
      modalHeight="20%"
      label={t(title)}
      style={{ paddingHorizontal: 16, paddingTop: 24 }}
    >
      <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '500' }}>
        {t(title)}
      </AppText>
      <FloatingLabelInput
        required
        placeholder={t('subtaskTitle')}
        value={subTask.title}
        onChangeText={(text) => change({ title: text })}
      />
      <DateField
        required
        title={t('dueDate')}
        value={subTask.dueDate}
        setDatePicked={(dueDate) => change({ dueDate })}
      />
      {hasDescription ? (
        <FloatingLabelInput
          multiline
          numberOfLines={3}
          placeholder={t('description')}
          value={subTask.description}
          onChangeText={(description) => change({ description })}
        />
      ) : null}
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
