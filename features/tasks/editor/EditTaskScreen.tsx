import { useRoute, type RouteProp } from '@react-navigation/native';
import { taskScreen } from '@/features/tasks/shared/taskScreen';
import type { TaskRoutes } from '@/features/tasks/taskRoutes';
import { TaskForm } from './TaskForm';
import { useSaveTask } from './useSaveTask';

/** Where a task is changed. */
export default taskScreen(function EditTaskScreen() {
  const { taskData } = useRoute<RouteProp<TaskRoutes, 'EditTaskScreen'>>().params;
  return <TaskForm title="EDIT_TASK" start={taskData} save={useSaveTask(taskData)} />;
});
