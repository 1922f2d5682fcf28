import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Keyboard, View } from 'react-native';
import type { TaskBody } from '@/api/tasks';
import { businessStore } from '@/core/stores/business';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TaskFields } from '@/features/tasks/shared/TaskFields';
import { useCreateTaskLabel } from '@/features/tasks/shared/taskLabelQueries';
import { useTaskForm } from '@/features/tasks/shared/useTaskForm';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { CollapsibleSection } from '@/ui/cards/CollapsibleSection';
import { useNewLabel } from '@/ui/lists/useNewLabel';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { leaveUnasked, LeaveQuestion } from '@/ui/pages/LeaveQuestion';
import { beginAnew, type AppNavigation } from '@/ui/pages/pageNavigation';
import { ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { AssigneeList } from './AssigneeList';
import { TaskLabelList } from './TaskLabelList';

interface TaskFormProps<Written extends TaskBody> {
  title: TextKey;
  start: Written;
  /** Tells whether it worked. */
  save: (written: Written) => Promise<boolean>;
}

/** The page on which a task is written. Once it is saved, the list of tasks follows. */
export const TaskForm = observer(function TaskForm<Written extends TaskBody>({
  title,
  start,
  save,
}: TaskFormProps<Written>) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const createLabel = useCreateTaskLabel(businessStore.selectedBusinessId);
  const newLabel = useNewLabel(async (name) => {
    const { itemInfo } = await createLabel.mutateAsync(name);
    if (itemInfo) change({ taskLabel: itemInfo._id });
    Keyboard.dismiss();
    return itemInfo;
  });
  const saveWithLabel = async (written: Written) => {
    try {
      const label = await newLabel.create();
      return await save(label ? { ...written, taskLabel: label._id } : written);
    } catch (error) {
      toastMutationCatchError(error, ToastItAlert, t, 'problem');
      return false;
    }
  };
  const { task, change, isSaving, handleSave } = useTaskForm(start, saveWithLabel, () => {
    leaveUnasked(() => {
      if (!('_id' in start)) beginAnew(navigation, 'TaskManagerScreen');
      navigation.navigate('TaskManagerScreen');
    });
  });
  return (
    <ScreenContainer
      navigation={navigation}
      title={t(title)}
      isHeld={isSaving}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton title={t('save')} deactive={!task.title} isLoading={isSaving} onPress={handleSave} />
        </View>
      }
    >
      <LeaveQuestion isAsked={false} isHeld={isSaving} />
      <TaskFields task={task} change={change} />
      <View style={{ marginTop: 24 }}>
        <CollapsibleSection
          title={t('assignTaskTo')}
          icon="calendar"
          defaultExpanded={Boolean(start.assignedUserId?.length)}
        >
          <AssigneeList
            selected={task.assignedUserId ?? []}
            onChange={(assignedUserId) => change({ assignedUserId })}
          />
        </CollapsibleSection>
        <CollapsibleSection title={t('taskLabel')} icon="calendar" defaultExpanded={Boolean(start.taskLabel)}>
          <TaskLabelList
            taskLabel={task.taskLabel}
            onChange={(taskLabel) => change({ taskLabel })}
            newLabel={newLabel}
          />
        </CollapsibleSection>
      </View>
    </ScreenContainer>
  );
});
