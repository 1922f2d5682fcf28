import type * as api from '@/api/tasks';
import { pageOf } from './input';
import { collection } from './records';
import { get, type Answers } from './router';

export const tasks = collection<api.Task & { companyId: string }>('tasks');
export const taskLabels = collection<api.TaskLabel & { companyId: string }>('taskLabels');

export const taskRoutes: Answers<typeof api> = {
  getTaskLabelList: get('/tasks-labels/list/:companyId', ({ business, query }) => ({
    items: pageOf(
      taskLabels.filter(({ companyId }) => companyId === business._id),
      query,
    ).rows,
  })),
};
