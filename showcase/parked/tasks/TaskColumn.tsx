/*
 * Shows the tasks of one filter as a column with a heading, and defines the four columns and their
 * filters. useTaskList fetches by the filter; its result is split into the parts about failure,
 * which feed a retry row above the list, and the rest, which goes straight to List. The host's
 * names and callbacks aren't used here but are passed on to each card.
 */
import { observer } from 'mobx-react-lite';
import { useWindowDimensions, View } from 'react-native';
import type { TaskFilters } from '@/api/tasks';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useTaskList } from '@/features/tasks/shared/useTaskList';
import { List } from '@/ui/lists/List';
import { RefreshControl } from '@/ui/lists/RefreshControl';
import { RetryRow } from '@/ui/lists/RetryRow';
import { MAX_WIDTH } from '@/ui/look/layout';
import { Palette } from '@/ui/look/Palette';
import { Heading } from '@/ui/text/Heading';
import { Loading } from '@/ui/waiting/Loading';
import { TaskCard, type TaskCardHost } from './TaskCard';

interface TaskColumnItem {
  /** A text key, or a text that is shown as it is. */
  title: string;
  /**
   * Names just the fields that the column narrows by. The values are texts, so 'false' is a truthy
   * string and not a boolean.
   */
  filter: Partial<TaskFilters>;
}

export const TASK_COLUMNS: readonly TaskColumnItem[] = [
  { title: 'ALL', filter: { completed: '' } },
  { title: 'TODO', filter: { completed: 'false' } },
  { title: 'DONE', filter: { completed: 'true' } },
  { title: 'BOOKMARKED', filter: { bookMarked: 'true' } },
];

interface TaskColumnProps extends TaskCardHost {
  item: TaskColumnItem;
}

/** The tasks of one filter, in a column that stands beside others. */
export const TaskColumn = observer(function TaskColumn({ item, ...host }: TaskColumnProps) {
  const { t } = useTranslation();
  const window = useWindowDimensions();
  const { listProps, isReloading } = useTaskList(item.filter);
  // The five names about failure are taken out so that the spread below doesn't hand them to List.
  const { hasFailed, failure, onRetry, hasMoreFailed, onRetryMore, ...rows } = listProps;
  // If rows are already there, a failure means that they may be old, and the notice says so. With
  // no rows it gives the reason, or a general text when there is none.
  const notice = rows.data.length ? 'LIST_NOT_RENEWED' : (failure ?? 'problem');
  // The column is a little narrower than the window: at 425 it is 425 / 1.0625 - 10 = 390,
  // provided MAX_WIDTH isn't smaller. There is one retry row for both failures, and hasFailed
  // comes first: its text and its onRetry win over those for loading more.
  return (
    <View
      style={{
        flex: 1,
        width: Math.min(window.width, MAX_WIDTH) / 1.0625 - 10,
        overflow: 'hidden',
        borderRadius: 16,
        backgroundColor: Palette.neutralDarker,
      }}
    >
      <View style={{ minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 }}>
        <Heading style={{ flex: 1, fontWeight: '500', color: Palette.neutralWhite }}>{t(item.title)}</Heading>
        {isReloading ? (
          <View style={{ width: 40 }}>
            <Loading small height={40} />
          </View>
        ) : null}
      </View>
      {/* On a ground of its own: the column's doesn't follow the theme. */}
      {hasFailed || hasMoreFailed ? (
        <View
          style={{
            marginHorizontal: 10,
            marginBottom: 10,
            borderRadius: 12,
            backgroundColor: preferencesStore.NEWCOLORS.major,
          }}
        >
          <RetryRow text={t(hasFailed ? notice : 'MORE_NOT_LOADED')} onRetry={hasFailed ? onRetry : onRetryMore} />
        </View>
      ) : null}
      <List
        {...rows}
        refreshControl={
          <RefreshControl refreshing={rows.refreshing} onRefresh={rows.onRefresh} tintColor={Palette.neutralWhite} />
        }
        // The column's own sign for waiting stands above, and an empty column has no text.
        isLoading={false}
        emptyState={<View />}
        renderItem={({ item: task }) => <TaskCard taskData={task} showsLabel={item.title === 'DONE'} {...host} />}
        contentContainerStyle={{ gap: 10, paddingHorizontal: 10, paddingBottom: 10 }}
      />
    </View>
  );
});
