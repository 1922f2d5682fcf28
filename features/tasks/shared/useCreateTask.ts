import { createTask, type TaskBody } from '@/api/tasks';
import { joinEqual } from '@/core/request/joinEqual';
import { CLOCK_MARGIN_MS, isWritten, useSendOnce } from '@/core/request/sendOrLook';
import { serverNow } from '@/core/serverClock';
import { useListChange } from '@/core/request/useListChange';
import { businessStore } from '@/core/stores/business';
import { knownTaskIds, loadTasks, taskChanged, taskListsKey } from './taskQueries';

/** Creates a task. After a lost answer, a new task with the same content counts as this one. */
export function useCreateTask() {
  const companyId = businessStore.selectedBusinessId;
  const sendOnce = useSendOnce();
  return useListChange(
    taskListsKey(companyId),
    (task: TaskBody) => {
      const since = serverNow() - CLOCK_MARGIN_MS;
      const known = knownTaskIds(companyId);
      // Compares only the day, as the time is that at which the form was opened.
      const dueDay = task.dueDate && new Date(task.dueDate).toDateString();
      return joinEqual(['task', companyId, { ...task, dueDate: dueDay }], () =>
        sendOnce(
          () => createTask(companyId, task),
          () => loadTasks(companyId),
          ({ items }) =>
            items?.some((one) => isWritten(task, one) && (one.createDate ?? 0) >= since && !known.has(one._id)),
          task,
        ),
      );
    },
    'problem',
    () => taskChanged(companyId),
  );
}
