import type { TaskFilters } from '@/api/tasks';
import { businessStore } from '@/core/stores/business';
import { createFilterString } from '@/ui/lists/filters';
import { usePagedList } from '@/ui/lists/usePagedList';
import { loadTasks, taskListsKey } from './taskQueries';

export const DEFAULT_TASK_FILTERS: TaskFilters = {
  sortBy: 'createDate',
  order: 'desc',
  search: '',
  bookMarked: '',
  completed: '',
  assignedUserId: '',
  taskLabel: '',
};

/** The tasks of the selected business that fit these filters, the newest first as a rule. */
export function useTaskList(filters: Partial<TaskFilters>) {
  const companyId = businessStore.selectedBusinessId;
  const filter = createFilterString({ ...DEFAULT_TASK_FILTERS, ...filters }, DEFAULT_TASK_FILTERS);
  return usePagedList({
    queryKey: [...taskListsKey(companyId), { filter }],
    loadPage: (page) => loadTasks(companyId, page, filter),
    staleTime: 0,
  });
}
