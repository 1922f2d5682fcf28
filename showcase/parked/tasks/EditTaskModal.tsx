import type { Task } from '@/api/tasks';
import { changedFields } from '@/features/tasks/shared/changedFields';
import { useTask } from '@/features/tasks/shared/useTask';
import { TaskSheet } from './TaskSheet';

interface EditTaskModalProps {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
  selectedTask: Task;
  /** Called when the task is gone. */
  onDeleted?: () => void;
}

/** Changes or deletes a task, over a list. To be mounted while it is open, so that it begins with the task as it is then. */
export function EditTaskModal({ selectedTask, ...sheet }: EditTaskModalProps) {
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
}
