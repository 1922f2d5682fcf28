import type * as api from '@/api/tasks';
import { rowsOf } from './server/businesses';
import { pageOf } from './server/input';
import { collection } from './server/records';
import { get, type Answers } from './server/router';

export const tasks = collection<api.Task & { companyId: string }>('tasks');
export const taskLabels = collection<api.TaskLabel & { companyId: string }>('taskLabels');

export const taskRoutes: Answers<typeof api> = {
  getTaskLabelList: get('/tasks-labels/list/:companyId', ({ business, query }) => ({
    items: pageOf(rowsOf(business, taskLabels), query).rows,
  })),
};
