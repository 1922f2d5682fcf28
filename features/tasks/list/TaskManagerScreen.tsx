import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import type { Task, TaskFilters } from '@/api/tasks';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { mayKeepTasks } from '@/features/tasks/shared/mayKeepTasks';
import { useTaskLabels } from '@/features/tasks/shared/taskLabelQueries';
import { taskScreen } from '@/features/tasks/shared/taskScreen';
import { useTaskList } from '@/features/tasks/shared/useTaskList';
import { FloatingAddButton } from '@/ui/buttons/FloatingAddButton';
import { ChipRow } from '@/ui/lists/ChipRow';
import { EmptyList } from '@/ui/lists/EmptyList';
import { RecordList } from '@/ui/lists/RecordList';
import { RetryRow } from '@/ui/lists/RetryRow';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { useOnReturn } from '@/ui/pages/useOnReturn';
import { TaskRow } from './TaskRow';

interface TaskTab {
  _id: string;
  title: string;
  filter: Partial<TaskFilters>;
}

/** What the team has to do: all of it, what is left, what has a star, what has one of the labels, what is done. */
export default taskScreen(
  observer(function TaskManagerScreen() {
    const { t } = useTranslation();
    const navigation = useNavigation<AppNavigation>();
    const labels = useTaskLabels();
    const [selected, setSelected] = useState('ALL');
    const all: TaskTab = { _id: 'ALL', title: t('ALL'), filter: {} };
    const tabs: TaskTab[] = [
      all,
      { _id: 'TODO', title: t('TODO'), filter: { completed: 'false' } },
      { _id: 'BOOKMARKED', title: t('BOOKMARKED'), filter: { bookMarked: 'true' } },
      ...(labels.data ?? []).map(({ _id, title }) => ({ _id, title, filter: { taskLabel: _id } })),
      { _id: 'DONE', title: t('DONE'), filter: { completed: 'true' } },
    ];
    // The chosen label may be gone.
    const tab = tabs.find(({ _id }) => _id === selected) ?? all;
    const { listProps, totalCount, isReloading, error } = useTaskList(tab.filter);
    useOnReturn(() => setSelected(all._id));
    const isCountKnown = !labels.isFetching && !isReloading && !error;
    const openTask = useLatestCallback((taskData: Task) => navigation.navigate('TaskDetailsScreen', { taskData }));

    return (
      <ScreenContainer
        navigation={navigation}
        title={t('TASKS')}
        hasFlatlist
        fabButton={
          labels.isLoading || !mayKeepTasks() ? undefined : (
            <FloatingAddButton
              icon="task-add"
              title={t('addTask')}
              isCollapsed
              onPress={() => navigation.navigate('AddTaskScreen')}
            />
          )
        }
      >
        <ChipRow
          chips={tabs.map(({ _id, title }) => ({ id: _id, label: title }))}
          selected={tab._id}
          onSelect={setSelected}
          count={isCountKnown ? totalCount : undefined}
          label={t('TASKS')}
        />
        {labels.isError && !labels.data && !listProps.hasFailed ? (
          <RetryRow text={t('QUICK_FILTERS_NOT_LOADED')} onRetry={() => void labels.refetch()} />
        ) : null}
        <RecordList
          {...listProps}
          question={[tab._id]}
          hasAddButton={mayKeepTasks()}
          renderItem={({ item }) => <TaskRow taskData={item} onPress={openTask} />}
          emptyState={
            <EmptyList
              title={t('NO_TASKS_FOR_SELECTED_LABEL')}
              title2={tab === all && mayKeepTasks() ? t('ADD_TASK_WITH_GREEN_BUTTON') : undefined}
            />
          }
        />
      </ScreenContainer>
    );
  }),
);
