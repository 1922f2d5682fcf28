import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useDeleteTaskLabel, useTaskLabels } from '@/features/tasks/shared/taskLabelQueries';
import { LabelList } from '@/ui/lists/LabelList';
import type { useNewLabel } from '@/ui/lists/useNewLabel';

interface TaskLabelListProps {
  /** The id of the chosen label; empty for none. */
  taskLabel: string | undefined;
  onChange: (taskLabel: string) => void;
  newLabel: ReturnType<typeof useNewLabel>;
}

/** The labels of the business's tasks, one of which can be chosen. */
export const TaskLabelList = observer(function TaskLabelList({ taskLabel, onChange, newLabel }: TaskLabelListProps) {
  const { data: labels, isError, refetch } = useTaskLabels();
  const deleteLabel = useDeleteTaskLabel(businessStore.selectedBusinessId);
  // Another one may have been chosen before a deletion is answered.
  const tick = useLatestCallback((id: string, isTicked: boolean) => {
    if (isTicked) onChange(id);
    else if (id === taskLabel) onChange('');
  });
  return (
    <LabelList
      labels={labels}
      hasFailed={isError}
      onRetry={() => void refetch()}
      ticked={taskLabel ? [taskLabel] : []}
      onTick={tick}
      newLabel={newLabel}
      deleteLabel={deleteLabel.mutateAsync}
      question={{ title: 'TASK_LABEL_DELETE', message: 'TASK_LABEL_DELETE_ALERT' }}
      keepsQuestion
    />
  );
});
