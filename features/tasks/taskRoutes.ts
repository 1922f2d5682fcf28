import type { Task } from '@/api/tasks';
import { guardedScreen } from '@/ui/pages/guardedScreen';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';
import { mayKeepTasks } from './shared/mayKeepTasks';

/** Tasks, in the main stack. Each screen begins with the task as the one before showed it. */
export type TaskRoutes = {
  TaskManagerScreen: undefined;
  AddTaskScreen: undefined;
  EditTaskScreen: { taskData: Task };
  TaskDetailsScreen: { taskData: Task };
};

export const taskScreens: Screens<TaskRoutes> = {
  TaskManagerScreen: lazyScreen(() => import('./list/TaskManagerScreen')),
  AddTaskScreen: guardedScreen(
    mayKeepTasks,
    lazyScreen(() => import('./editor/AddTaskScreen')),
  ),
  EditTaskScreen: guardedScreen(
    mayKeepTasks,
    lazyScreen(() => import('./editor/EditTaskScreen')),
  ),
  TaskDetailsScreen: lazyScreen(() => import('./details/TaskDetailsScreen')),
};
