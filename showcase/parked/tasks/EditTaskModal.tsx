import type { Task } from '@/api/tasks';
import { changedFields } from '@/features/tasks/shared/changedFields';
import { useTask } from '@/features/tasks/shared/useTask';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { TaskSheet } from './TaskSheet';

interface EditTaskModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  selectedTask: Task;
  /** Called when the task is gone. */
  onDeleted?: () => void;
}

/** Changes or deletes a task, over a list. */
export const EditTaskModal = whileOpen(function EditTaskModal({ selectedTask, ...sheet }: EditTaskModalProps) {
  const { write, remove } = useTask(selectedTask);
  return (
    <TaskSheet
      {...sheet}
      title="EDIT_TASK"
      start={selectedTask}
      save={(written) => write(changedFields(selectedTask, written))}
      remove={remove}
    />
  );
});
