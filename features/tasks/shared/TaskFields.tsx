import { observer } from 'mobx-react-lite';
import type { TaskBody } from '@/api/tasks';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DateField } from '@/ui/dates/DateField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';

interface TaskFieldsProps {
  task: TaskBody;
  change: (changes: Partial<TaskBody>) => void;
  /** What the name of the task is called. */
  titleText?: TextKey;
  hasDescription?: boolean;
}

/** What a task or a step of one is about, and by when it has to be done. */
export const TaskFields = observer(function TaskFields({
  task,
  change,
  titleText = 'taskTitle',
  hasDescription = true,
}: TaskFieldsProps) {
  const { t } = useTranslation();
  return (
    <>
      <FloatingLabelInput
        required
        placeholder={t(titleText)}
        value={task.title}
        onChangeText={(title) => change({ title })}
      />
      <DateField
        required
        // Marked, but not asked for.
        shouldNotNull={false}
        title={t('dueDate')}
        value={task.dueDate}
        setDatePicked={(dueDate) => change({ dueDate })}
      />
      {hasDescription ? (
        <FloatingLabelInput
          multiline
          numberOfLines={3}
          placeholder={t('description')}
          value={task.description}
          onChangeText={(description) => change({ description })}
        />
      ) : null}
    </>
  );
});
