import { useState } from 'react';
import { useSaveNewTask } from '@/features/tasks/editor/useSaveTask';
import { NEW_TASK } from '@/features/tasks/shared/useTaskForm';
import { TaskSheet } from './TaskSheet';

interface AddTaskModalProps {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
}

/** Where a new task is written, over a list. Closed without saving, it keeps what was written for the next time. */
export function AddTaskModal(sheet: AddTaskModalProps) {
  const save = useSaveNewTask();
  const [savedCount, setSavedCount] = useState(0);
  return (
    <TaskSheet
      {...sheet}
      key={savedCount}
      title="addTask"
      start={NEW_TASK}
      save={save}
      onSaved={() => setSavedCount(savedCount + 1)}
    />
  );
}
