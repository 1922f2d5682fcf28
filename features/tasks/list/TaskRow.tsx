import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { Task } from '@/api/tasks';
import { preferencesStore } from '@/core/stores/preferences';
import { TaskToggle } from '@/features/tasks/shared/TaskToggle';
import { useTask } from '@/features/tasks/shared/useTask';
import { RecordCard } from '@/ui/cards/RecordCard';
import { DateText } from '@/ui/dates/DateText';
import { AppText } from '@/ui/text/AppText';

interface TaskRowProps {
  taskData: Task;
  onPress: (task: Task) => void;
}

/** A task in the list, which can be ticked and starred there. */
export const TaskRow = observer(function TaskRow({ taskData, onPress }: TaskRowProps) {
  const { task, write } = useTask(taskData);
  const { title, subTasks = [], dueDate, createDate } = task;
  const minor = { fontSize: 12, color: preferencesStore.NEWCOLORS.neutralDarker };
  return (
    <RecordCard style={{ gap: 0, padding: 4 }}>
      <TaskToggle task={task} field="completed" write={write} />
      <Pressable
        accessibilityRole="button"
        onPress={() => onPress(task)}
        style={({ pressed }) => ({
          flex: 1,
          minHeight: 56,
          justifyContent: 'center',
          gap: 4,
          paddingHorizontal: 4,
          paddingVertical: 8,
          opacity: pressed ? 0.5 : 1,
        })}
      >
        <AppText numberOfLines={2} style={{ fontSize: 14, fontWeight: '500' }}>
          {title}
        </AppText>
        <View style={{ flexDirection: 'row', gap: 12 }}>
          {subTasks.length > 0 ? (
            <AppText
              style={minor}
            >{`${subTasks.filter(({ completed }) => completed).length}/${subTasks.length}`}</AppText>
          ) : null}
          <DateText value={dueDate ?? createDate} style={minor} />
        </View>
      </Pressable>
      <TaskToggle task={task} field="bookMarked" write={write} />
    </RecordCard>
  );
});
