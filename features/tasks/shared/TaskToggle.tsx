import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import type { TaskBody } from '@/api/tasks';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { pressOnce } from '@/ui/look/heldPresses';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { mayKeepTasks } from './mayKeepTasks';

const looks = {
  completed: { on: 'check-box-checked', off: 'check-box-blank', text: 'DONE' },
  bookMarked: { on: 'star-gold', off: 'star-outline', text: 'BOOKMARK' },
} as const satisfies Record<string, { on: IconName; off: IconName; text: string }>;

interface TaskMarkProps {
  task: TaskBody;
  /** What it shows: whether the task is done, or has a star. */
  field: keyof typeof looks;
}

/** The box of what is done, or the star. */
export const TaskMark = observer(function TaskMark({ task, field }: TaskMarkProps) {
  const { primary } = preferencesStore.NEWCOLORS;
  return (
    <AppIcon
      name={looks[field][task[field] ? 'on' : 'off']}
      ink={task.completed && field === 'completed' ? primary : undefined}
    />
  );
});

interface TaskToggleProps extends TaskMarkProps {
  write: (changes: Partial<TaskBody>) => Promise<boolean>;
}

/**
 * The mark to press. Until the change is answered a sign for waiting stands in its place. It acts once, as the task may
 * leave the list, and the next one's mark move under the finger. Whoever may not keep tasks only sees it.
 */
export const TaskToggle = observer(function TaskToggle({ task, field, write }: TaskToggleProps) {
  const { t } = useTranslation();
  const { isBusy, run } = useBusy();
  const isOn = Boolean(task[field]);
  const mayPress = mayKeepTasks();
  const isSeen = mayPress || isOn || field === 'completed';
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={`${t(looks[field].text)} ${task.title}`}
      aria-checked={isOn}
      aria-busy={isBusy}
      disabled={!mayPress}
      onPress={() => pressOnce(() => run(() => write({ [field]: !isOn })))}
      style={({ pressed }) => ({
        width: 44,
        height: 44,
        alignItems: 'center',
        justifyContent: 'center',
        opacity: pressed ? 0.3 : 1,
      })}
    >
      {isBusy ? <Loading small /> : null}
      {isSeen && !isBusy ? <TaskMark task={task} field={field} /> : null}
    </Pressable>
  );
});
