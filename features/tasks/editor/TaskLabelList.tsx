import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useCreateTaskLabel, useDeleteTaskLabel, useTaskLabels } from '@/features/tasks/shared/taskLabelQueries';
import { LabelList } from '@/ui/lists/LabelList';

interface TaskLabelListProps {
  /** The id of the chosen label; empty for none. */
  taskLabel: string | undefined;
  onChange: (taskLabel: string) => void;
  /** Called with the id of a label that was made here. */
  onCreated?: (taskLabel: string) => void;
}

/** The labels of the business's tasks, one of which can be chosen. */
export const TaskLabelList = observer(function TaskLabelList({ taskLabel, onChange, onCreated }: TaskLabelListProps) {
  const companyId = businessStore.selectedBusinessId;
  const { data: labels, isError, refetch } = useTaskLabels();
  const createLabel = useCreateTaskLabel(companyId);
  const deleteLabel = useDeleteTaskLabel(companyId);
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
      createLabel={async (title) => {
        const { itemInfo } = await createLabel.mutateAsync(title);
        if (itemInfo?._id) onCreated?.(itemInfo._id);
      }}
      deleteLabel={deleteLabel.mutateAsync}
      question={{ title: 'TASK_LABEL_DELETE', message: 'TASK_LABEL_DELETE_ALERT' }}
      keepsQuestion
    />
  );
});
