import { apiRequest, path } from '@/core/request/apiRequest';

export interface Task {
  _id: string;
  title: string;
  description?: string;
  dueDate?: number | null;
  assignedUserId?: string[];
  /** The id of a label; empty for none. */
  taskLabel?: string;
  bookMarked?: boolean;
  completed?: boolean;
  createDate?: number;
}

export interface TaskLabel {
  _id: string;
  title: string;
}

/** Every label of the business's tasks. */
export const getTaskLabelList = (companyId: string) =>
  apiRequest<{ items: TaskLabel[] }>('getTaskLabelList', {
    path: path`/tasks-labels/list/${companyId}?pageSize=10000&page=0`,
  });
