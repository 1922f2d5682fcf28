import { taskScreen } from '@/features/tasks/shared/taskScreen';
import { NEW_TASK } from '@/features/tasks/shared/useTaskForm';
import { TaskForm } from './TaskForm';
import { useSaveNewTask } from './useSaveTask';

/** Where a new task is written. */
export default taskScreen(function AddTaskScreen() {
  return <TaskForm title="addTask" start={NEW_TASK} save={useSaveNewTask()} />;
});
