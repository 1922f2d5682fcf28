import type { SubTask } from '@/api/tasks';
import { SubTaskForm } from '@/features/tasks/details/SubTaskForm';
import { changedFields } from '@/features/tasks/shared/changedFields';
import { useTask } from '@/features/tasks/shared/useTask';
import { whileOpen } from '@/ui/dialogs/whileOpen';

interface SubTaskEditModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  selectedSubTask: SubTask;
}

/** Changes a step of a task. */
export const SubTaskEditModal = whileOpen(function SubTaskEditModal({
  selectedSubTask,
  ...sheet
}: SubTaskEditModalProps) {
  const { writeSubTask } = useTask({ _id: selectedSubTask.parentTaskId, title: '' });
  return (
    <SubTaskForm
      {...sheet}
      title="editSubtask"
      action="update"
      start={selectedSubTask}
      hasDescription
      save={(written) => writeSubTask(selectedSubTask, changedFields(selectedSubTask, written))}
    />
  );
});
