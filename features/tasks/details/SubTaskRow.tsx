import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { SubTask } from '@/api/tasks';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { mayKeepTasks } from '@/features/tasks/shared/mayKeepTasks';
import { TaskMark } from '@/features/tasks/shared/TaskToggle';
import type { useTask } from '@/features/tasks/shared/useTask';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';

interface SubTaskRowProps extends Pick<ReturnType<typeof useTask>, 'writeSubTask' | 'removeSubTask'> {
  subTask: SubTask;
}

/** A step of the task, to be ticked or deleted. */
export const SubTaskRow = observer(function SubTaskRow({ subTask, writeSubTask, removeSubTask }: SubTaskRowProps) {
  const { t } = useTranslation();
  const { border } = preferencesStore.NEWCOLORS;
  const toggle = useBusy();
  const removal = useBusy();
  const { title, completed = false } = subTask;
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
      <AppIcon name={isRtl() ? 'subdirectory-arrow-left' : 'subdirectory-arrow-right'} size={20} />
      <View
        style={{
          flex: 1,
          minHeight: 48,
          flexDirection: 'row',
          alignItems: 'center',
          borderWidth: 1,
          borderRadius: 10,
          borderColor: border,
        }}
      >
        <Pressable
          accessibilityRole="checkbox"
          accessibilityLabel={title}
          aria-checked={completed}
          aria-busy={toggle.isBusy}
          disabled={!mayKeepTasks()}
          onPress={() => void toggle.run(() => writeSubTask(subTask, { completed: !completed }))}
          style={({ pressed }) => ({
            flex: 1,
            minHeight: 46,
            flexDirection: 'row',
            alignItems: 'center',
            gap: 8,
            paddingStart: 12,
            opacity: pressed ? 0.5 : 1,
          })}
        >
          <View style={{ width: 24, height: 24 }}>
            {toggle.isBusy ? <Loading small /> : <TaskMark task={subTask} field="completed" />}
          </View>
          <AppText
            numberOfLines={1}
            style={[{ flex: 1, fontSize: 14 }, completed && { textDecorationLine: 'line-through' }]}
          >
            {title}
          </AppText>
        </Pressable>
        {!mayKeepTasks() ? null : removal.isBusy ? (
          <View style={{ width: 40 }}>
            <Loading small />
          </View>
        ) : (
          <IconButton
            icon="delete"
            size={20}
            label={`${t('delete')} ${title}`}
            onPress={() => removal.run(() => removeSubTask(subTask))}
          />
        )}
      </View>
    </View>
  );
});
