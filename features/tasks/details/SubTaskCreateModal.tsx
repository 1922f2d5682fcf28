import { useTask } from '@/features/tasks/shared/useTask';
import { NEW_TASK } from '@/features/tasks/shared/useTaskForm';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { SubTaskForm } from './SubTaskForm';

interface SubTaskCreateModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  parentId: string;
  /** The new one starts with it. */
  taskDueDate?: number | null;
}

/** Adds a step to a task. */
export const SubTaskCreateModal = whileOpen(function SubTaskCreateModal({
  parentId,
  taskDueDate = null,
  ...sheet
}: SubTaskCreateModalProps) {
  const { addSubTask } = useTask({ _id: parentId, title: '' });
  return (
    <SubTaskForm
      {...sheet}
      title="addSubTask"
      action="save"
      start={{ ...NEW_TASK, dueDate: taskDueDate }}
      save={addSubTask}
    />
  );
});
