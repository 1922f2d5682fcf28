import type * as api from '@/api/tasks';
import { KEEP_TASKS } from '@/core/stores/authorities';
import { matchesSearch } from '@/ui/text/matchesSearch';
import { rowOf, rowsOf, type Business } from './server/businesses';
import { now } from './server/clock';
import { date, filled, flag, ignored, listOf, optional, orNull, pageOf, read, text } from './server/input';
import { listPage } from './server/lists';
import { collection, newId, type Kept } from './server/records';
import { refuse } from './server/refusal';
import { allowedTo, get, type Answers } from './server/router';

const { del, post, put } = allowedTo(KEEP_TASKS);

export const tasks = collection<api.Task & { companyId: string }>('tasks');
export const taskLabels = collection<api.TaskLabel & { companyId: string }>('taskLabels');

/** The fields that users write. All others in a sent record are ignored, as they may be out of date. */
const shape = {
  title: (value: unknown): value is string => text(value) && value !== '',
  description: optional(text),
  dueDate: optional(orNull(date)),
  // Former members stay assigned.
  assignedUserId: optional(listOf(text)),
  taskLabel: optional(text),
  bookMarked: optional(flag),
  completed: optional(flag),
  ...{ subTasks: ignored, parentTaskId: ignored },
};

const list = get('/tasks/list/:companyId', ({ business, query }) => {
  const { search = '', assignedUserId } = query;
  const found = rowsOf(business, tasks).filter(
    ({ title, description = '', assignedUserId: assigned = [] }) =>
      (!assignedUserId || assigned.includes(assignedUserId)) &&
      (matchesSearch(title, search) || matchesSearch(description, search)),
  );
  const { rows, ...totals } = listPage(found, query, {
    completed: 'flag',
    bookMarked: 'flag',
    taskLabel: 'value',
    title: 'part',
  });
  return { items: rows, ...totals };
});

/** Changes the steps of a task, and answers it as it is then. */
function changeSteps(
  business: Kept<Business>,
  taskId: string,
  change: (steps: readonly Kept<api.SubTask>[]) => readonly Kept<api.SubTask>[],
) {
  const task = rowOf(business, tasks, taskId);
  return { itemInfo: tasks.put(task, { subTasks: change(task.subTasks ?? []) as api.SubTask[] }) as api.Task };
}

const stepOf = (steps: readonly Kept<api.SubTask>[], id: string) =>
  steps.find(({ _id }) => _id === id) ?? refuse('SERVER_RECORD_GONE', 404);

export const taskRoutes: Answers<typeof api> = {
  getTaskLabelList: get('/tasks-labels/list/:companyId', ({ business, query }) => ({
    items: pageOf(rowsOf(business, taskLabels), query).rows,
  })),
  createTaskLabel: post('/tasks-labels/create/:companyId', ({ business, body }) => ({
    itemInfo: taskLabels.put({ ...read(body, { title: filled }), _id: newId(), companyId: business._id }),
  })),
  updateTaskLabel: put('/tasks-labels/update/:companyId/:labelId', ({ business, params, body }) => {
    taskLabels.put(rowOf(business, taskLabels, params.labelId), read(body, { title: filled }));
  }),
  deleteTaskLabel: del('/tasks-labels/delete/:companyId/:labelId', ({ business, params }) => {
    const label = rowOf(business, taskLabels, params.labelId);
    taskLabels.remove(label);
    for (const task of rowsOf(business, tasks)) if (task.taskLabel === label._id) tasks.put(task, { taskLabel: '' });
  }),
  createTask: post('/tasks/create/:companyId', ({ business, body }) => {
    tasks.put({ ...read(body, shape), _id: newId(), companyId: business._id, createDate: now(), subTasks: [] });
  }),
  getTaskList: list,
  filterSortTask: list,
  updateTask: put('/tasks/update/:companyId/:taskId', ({ business, params, body }) => {
    tasks.put(rowOf(business, tasks, params.taskId), read(body, shape));
  }),
  deleteTask: del('/tasks/delete/:companyId/:taskId', ({ business, params }) => {
    tasks.remove(rowOf(business, tasks, params.taskId));
  }),
  createSubTask: post('/tasks/create-sub-task/:companyId/:taskId', ({ business, params, body }) =>
    changeSteps(business, params.taskId, (steps) => [
      ...steps,
      { ...read(body, shape), _id: newId(), parentTaskId: params.taskId },
    ]),
  ),
  updateSubTask: put('/tasks/update-sub-task/:companyId/:taskId/:subTaskId', ({ business, params, body }) =>
    changeSteps(business, params.taskId, (steps) => {
      const changed = stepOf(steps, params.subTaskId);
      return steps.map((step) => (step === changed ? { ...step, ...read(body, shape) } : step));
    }),
  ),
  deleteSubTask: del('/tasks/delete-sub-task/:companyId/:taskId/:subTaskId', ({ business, params }) =>
    changeSteps(business, params.taskId, (steps) => {
      const gone = stepOf(steps, params.subTaskId);
      return steps.filter((step) => step !== gone);
    }),
  ),
};
