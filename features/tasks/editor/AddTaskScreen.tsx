import { taskScreen } from '@/features/tasks/shared/taskScreen';
import { TaskForm } from './TaskForm';
import { NEW_TASK, useSaveNewTask } from './useSaveTask';

/** Where a new task is written. */
export default taskScreen(function AddTaskScreen() {
  return <TaskForm title="addTask" start={NEW_TASK} save={useSaveNewTask()} />;
});
