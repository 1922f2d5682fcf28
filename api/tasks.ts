import { apiRequest, path, type ApiEnvelope } from '@/core/request/apiRequest';

/** What the user writes of a task. */
export interface TaskBody {
  title: string;
  description?: string;
  dueDate?: number | null;
  /** Ids of members of the business, in the order in which they were chosen. */
  assignedUserId?: string[];
  /** The id of a label; empty for none. */
  taskLabel?: string;
  bookMarked?: boolean;
  completed?: boolean;
}

export interface Task extends TaskBody {
  _id: string;
  createDate?: number;
  subTasks?: SubTask[];
}

/** A step of a task. */
export interface SubTask extends TaskBody {
  _id: string;
  parentTaskId: string;
}

export interface TaskLabel {
  _id: string;
  title: string;
}

/** What narrows a list of tasks down and orders it; an empty text sets no condition. */
export interface TaskFilters {
  /** "true" or "false". */
  completed: string;
  bookMarked: string;
  taskLabel: string;
  assignedUserId: string;
  search: string;
  /** "createDate" or "title". */
  sortBy: string;
  /** "desc" or "asc". */
  order: string;
}

type TaskPage = { items: Task[]; totalPages: number; totalCount: number };

/* Labels */

/** Every label of the business's tasks. */
export const getTaskLabelList = (companyId: string) =>
  apiRequest<{ items: TaskLabel[] }>('getTaskLabelList', {
    path: path`/tasks-labels/list/${companyId}?pageSize=10000&page=0`,
  });

export const createTaskLabel = (companyId: string, title: string) =>
  apiRequest<{ itemInfo: TaskLabel }>('createTaskLabel', {
    method: 'POST',
    path: path`/tasks-labels/create/${companyId}`,
    body: { title },
  });

export const updateTaskLabel = (companyId: string, labelId: string, title: string) =>
  apiRequest('updateTaskLabel', {
    method: 'PUT',
    path: path`/tasks-labels/update/${companyId}/${labelId}`,
    body: { title },
  });

export const deleteTaskLabel = (companyId: string, labelId: string) =>
  apiRequest('deleteTaskLabel', { method: 'DELETE', path: path`/tasks-labels/delete/${companyId}/${labelId}` });

/* Tasks */

export const createTask = (companyId: string, task: TaskBody) =>
  apiRequest<{ itemInfo: Pick<Task, '_id'> }>('createTask', {
    method: 'POST',
    path: path`/tasks/create/${companyId}`,
    body: task,
  });

/** A short page without conditions. No screen calls it. */
export const getTaskList = (companyId: string, page = 0) =>
  apiRequest<TaskPage>('getTaskList', { path: path`/tasks/list/${companyId}?page=${page}&pageSize=5` });

/** `filter` holds further pairs, each beginning with "&". */
export const filterSortTask = (companyId: string, page = 0, filter = '') =>
  apiRequest<TaskPage>('filterSortTask', {
    path: path`/tasks/list/${companyId}?page=${page}&pageSize=20` + filter,
  });

/** Takes the whole task. */
export const updateTask = (companyId: string, taskId: string, task: Task) =>
  apiRequest('updateTask', { method: 'PUT', path: path`/tasks/update/${companyId}/${taskId}`, body: task });

export const deleteTask = (companyId: string, taskId: string) =>
  apiRequest('deleteTask', { method: 'DELETE', path: path`/tasks/delete/${companyId}/${taskId}` });

/* Sub-tasks: each change answers the task that they belong to, as it is then */

type ParentReply = Promise<ApiEnvelope<{ itemInfo: Task }> | undefined>;

export const createSubTask = (companyId: string, taskId: string, subTask: TaskBody): ParentReply =>
  apiRequest('createSubTask', {
    method: 'POST',
    path: path`/tasks/create-sub-task/${companyId}/${taskId}`,
    body: subTask,
  });

/** Takes the whole sub-task. */
export const updateSubTask = (companyId: string, taskId: string, subTask: SubTask, subTaskId: string): ParentReply =>
  apiRequest('updateSubTask', {
    method: 'PUT',
    path: path`/tasks/update-sub-task/${companyId}/${taskId}/${subTaskId}`,
    body: subTask,
  });

export const deleteSubTask = (companyId: string, taskId: string, subTaskId: string): ParentReply =>
  apiRequest('deleteSubTask', {
    method: 'DELETE',
    path: path`/tasks/delete-sub-task/${companyId}/${taskId}/${subTaskId}`,
  });
