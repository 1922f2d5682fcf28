import { useState } from 'react';
import type { TaskBody } from '@/api/tasks';
import { useBusy } from '@/ui/waiting/useBusy';

/** What a new task or step begins with. */
export const NEW_TASK: TaskBody = {
  title: '',
  description: '',
  bookMarked: false,
  assignedUserId: [],
  completed: false,
  taskLabel: '',
  dueDate: null,
};

/**
 * What is written of a task or of a step. `save` tells whether it worked; `onSaved` is called while the user is still
 * here.
 */
export function useTaskForm<Written extends TaskBody>(
  start: Written,
  save: (written: Written) => Promise<boolean>,
  onSaved: () => void,
) {
  const [task, setTask] = useState(start);
  const { isBusy: isSaving, run } = useBusy();
  return {
    task,
    /** Changes these fields of what is written by then: an answer may come late. */
    change: (changes: Partial<TaskBody>) => setTask((written) => ({ ...written, ...changes })),
    isSaving,
    handleSave: () =>
      void run(async (isHere) => {
        if ((await save(task)) && isHere()) onSaved();
      }),
  };
}
