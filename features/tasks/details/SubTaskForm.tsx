import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import type { TaskBody } from '@/api/tasks';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { DateField } from '@/ui/dates/DateField';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { AppText } from '@/ui/text/AppText';
import { useBusy } from '@/ui/waiting/useBusy';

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
  const [subTask, setSubTask] = useState(start);
  const { isBusy, run } = useBusy();
  const change = (changes: Partial<TaskBody>) => setSubTask((written) => ({ ...written, ...changes }));
  const handleSaveSubTask = () =>
    run(async (isHere) => {
      if ((await save(subTask)) && isHere()) setIsModalVisible(false);
    });
  return (
    <BottomSheetModal
      isModalVisible={isModalVisible}
      onModalClose={() => setIsModalVisible(false)}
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
        isLoading={isBusy}
        onPress={() => void handleSaveSubTask()}
        style={{ marginVertical: 24 }}
      />
    </BottomSheetModal>
  );
});
