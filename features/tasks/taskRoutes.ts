import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** Tasks, in the main stack. */
export type TaskRoutes = {
  TaskManagerScreen: undefined;
  AddTaskScreen: undefined;
  EditTaskScreen: { taskData: object };
  TaskDetailsScreen: { taskData: object };
};

export const taskScreens: Screens<TaskRoutes> = {
  TaskManagerScreen: comingSoon,
  AddTaskScreen: comingSoon,
  EditTaskScreen: comingSoon,
  TaskDetailsScreen: comingSoon,
};
