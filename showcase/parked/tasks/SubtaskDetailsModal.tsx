import { View } from 'react-native';
import type { SubTask } from '@/api/tasks';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useTask } from '@/features/tasks/shared/useTask';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';

interface SubtaskDetailsModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  selectedSubTask: SubTask;
  /** What the colleague with this id is called. */
  getStaffName?: (staffId: string) => string;
  setShowSubTaskEditModal: (isVisible: boolean) => void;
}

/** One step of a task, to be ticked or deleted; its pencil leads to the sheet that changes it. */
export const SubtaskDetailsModal = whileOpen(function SubtaskDetailsModal({
  setIsModalVisible,
  selectedSubTask,
  getStaffName,
  setShowSubTaskEditModal,
}: SubtaskDetailsModalProps) {
  const { t } = useTranslation();
  const { task, writeSubTask, removeSubTask } = useTask({ _id: selectedSubTask.parentTaskId, title: '' });
  const subTask = task.subTasks?.find(({ _id }) => _id === selectedSubTask._id) ?? selectedSubTask;
  const { title, description, assignedUserId = [], completed = false } = subTask;
  const deletion = useBusy();
  const completion = useBusy();
  const close = () => setIsModalVisible(false);

  const handleEditTask = () => {
    setShowSubTaskEditModal(true);
    close();
  };
  const handleDeleteTask = () =>
    deletion.run(async (isHere) => {
      if ((await removeSubTask(subTask)) && isHere()) close();
    });
  const handleCompleteTask = () =>
    completion.run(async (isHere) => {
      if ((await writeSubTask(subTask, { completed: !completed })) && isHere()) close();
    });

  return (
    <BottomSheetModal
      onModalClose={close}
      hasCloseBtn
      modalHeight="20%"
      label={title}
      style={{ paddingHorizontal: 16, paddingTop: 24 }}
    >
      {deletion.isBusy ? (
        <Loading height={120} />
      ) : (
        <View style={{ gap: 12 }}>
          <AppText accessibilityRole="header" style={{ marginEnd: 40, fontSize: 16, fontWeight: '500' }}>
            {title}
          </AppText>
          {description ? <AppText style={{ fontSize: 14 }}>{description}</AppText> : null}
          {assignedUserId.length ? <AppText>{`${t('assignedTo')}:`}</AppText> : null}
          {assignedUserId.map((id) => (
            <View key={id} style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
              <AppIcon name="staff" size={20} />
              <AppText style={{ flex: 1 }}>{getStaffName?.(id) || t('unknownStaff')}</AppText>
            </View>
          ))}
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 16 }}>
            <IconButton icon="edit-circle" label={t('edit')} onPress={handleEditTask} />
            <IconButton
              icon="delete-circle"
              ink={preferencesStore.NEWCOLORS.errorRed}
              label={t('delete')}
              onPress={() => void handleDeleteTask()}
            />
            <PrimaryButton
              title={t(completed ? 'markUncompleted' : 'markCompleted')}
              isLoading={completion.isBusy}
              onPress={() => void handleCompleteTask()}
              style={{ flex: 1 }}
            />
          </View>
        </View>
      )}
    </BottomSheetModal>
  );
});
