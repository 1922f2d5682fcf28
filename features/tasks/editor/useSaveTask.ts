import type { Task, TaskBody } from '@/api/tasks';
import { logEvent } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { changedFields } from '@/features/tasks/shared/changedFields';
import { useCreateTask } from '@/features/tasks/shared/useCreateTask';
import { useTask } from '@/features/tasks/shared/useTask';
import { ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';

/** Makes a task of what was written. Tells the user why it failed, and resolves with whether it worked. */
export function useSaveNewTask() {
  const { t } = useTranslation();
  const { mutateAsync } = useCreateTask();
  return async (written: TaskBody): Promise<boolean> => {
    try {
      await mutateAsync(written);
    } catch (error) {
      toastMutationCatchError(error, ToastItAlert, t, 'problem');
      return false;
    }
    logEvent('task_created');
    return true;
  };
}

/** The same for a task that there is already, of which only what the user changed is written. */
export function useSaveTask(taskData: Task) {
  const { write } = useTask(taskData);
  return async (written: Task): Promise<boolean> => {
    const isSaved = await write(changedFields(taskData, written));
    // Counted like a new task in the statistics.
    if (isSaved) logEvent('task_created');
    return isSaved;
  };
}
