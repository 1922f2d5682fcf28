import { useState } from 'react';
import type { TaskLabel } from '@/api/tasks';
import { businessStore } from '@/core/stores/business';
import { TaskLabelList } from '@/features/tasks/editor/TaskLabelList';
import { useCreateTaskLabel, useTaskLabels } from '@/features/tasks/shared/taskLabelQueries';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { useNewLabel } from '@/ui/lists/useNewLabel';
import { ChoiceSheet, type ChoiceSheetProps } from './ChoiceSheet';

interface TaskLabelSelectModalProps extends ChoiceSheetProps {
  /** Receives the chosen label, or an empty record for none. */
  onSave?: (label: Partial<TaskLabel>) => void;
}

/** Chooses one of the labels; none is chosen at first. They can be made and deleted here too. */
export const TaskLabelSelectModal = whileOpen(function TaskLabelSelectModal({
  onSave,
  ...sheet
}: TaskLabelSelectModalProps) {
  const { data: labels = [] } = useTaskLabels();
  const [chosen, setChosen] = useState('');
  const newLabel = useNewLabel(useCreateTaskLabel(businessStore.selectedBusinessId).mutateAsync);
  return (
    <ChoiceSheet
      {...sheet}
      title="SELECT_LABEL"
      handleSave={() => onSave?.(labels.find(({ _id }) => _id === chosen) ?? {})}
    >
      <TaskLabelList taskLabel={chosen} onChange={setChosen} newLabel={newLabel} />
    </ChoiceSheet>
  );
});
