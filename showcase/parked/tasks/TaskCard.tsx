/*
 * Draws one task as a card: a head that opens the task for editing, a row for each of its steps,
 * and a foot with the details switch and the button for a new step. The card itself remembers just
 * whether its details are open. Every other press goes to the host, which first receives the task
 * or step and is then told to show the matching sheet. What is drawn and handed on is the task
 * that useTask returns, not the one that came in as a prop.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, useWindowDimensions, View } from 'react-native';
import type { SubTask, Task, TaskLabel } from '@/api/tasks';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TaskMark } from '@/features/tasks/shared/TaskToggle';
import { useTask } from '@/features/tasks/shared/useTask';
import { IconButton } from '@/ui/buttons/IconButton';
import { DateText } from '@/ui/dates/DateText';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';

/** What a card needs of the page that shows the columns: names, and the sheets that it opens there. */
export interface TaskCardHost {
  /**
   * Searched for the one whose _id equals the task's taskLabel. If none matches, the chip still
   * appears, with its icon and no title.
   */
  labels: readonly TaskLabel[];
  /** What the colleague with this id is called. */
  getStaffName: (staffId: string) => string;
  /**
   * Called before setShowEditTaskModal and before setShowSubTaskModal, so one selection serves
   * both sheets.
   */
  setSelectedTask: (task: Task) => void;
  setShowEditTaskModal: (isVisible: boolean) => void;
  setShowSubTaskModal: (isVisible: boolean) => void;
  setSelectedSubTask: (subTask: SubTask) => void;
  setShowSubTaskDetailsModal: (isVisible: boolean) => void;
}

interface TaskCardProps extends TaskCardHost {
  taskData: Task;
  /**
   * Allows the label but doesn't force it: a task without a taskLabel gets an empty view instead
   * of the chip.
   */
  showsLabel: boolean;
}

/**
 * Called with the state that Pressable gives to a style function. It stands last in each style
 * array here, so half opacity is laid over the layout while a finger is down.
 */
const pressedLook = ({ pressed }: { pressed: boolean }) => ({ opacity: pressed ? 0.5 : 1 });

/** A task in a column, with its steps. Its marks only show how it stands. */
export const TaskCard = observer(function TaskCard({
  taskData,
  showsLabel,
  labels,
  getStaffName,
  setSelectedTask,
  setShowEditTaskModal,
  setShowSubTaskModal,
  setSelectedSubTask,
  setShowSubTaskDetailsModal,
}: TaskCardProps) {
  const { t } = useTranslation();
  // Read while the observer renders, so that MobX can redraw the card when colours it tracks
  // change.
  const { border, major } = preferencesStore.NEWCOLORS;
  const { task } = useTask(taskData);
  // The empty arrays stand in only for undefined, not for null. With them a task without steps
  // maps to no rows, and one without people has length 0, which together with an empty description
  // leaves out the details switch.
  const { title, description, taskLabel, createDate, subTasks = [], assignedUserId = [] } = task;
  // Each card has its own, closed at first. It is lost when the card is unmounted.
  const [isOpen, setIsOpen] = useState(false);
  // The order matters to the host: the task is chosen before the sheet that shows it is asked for.
  const editTask = () => {
    setSelectedTask(task);
    setShowEditTaskModal(true);
  };
  // Hands over the same task as editTask does, but here as the one that the new step is for.
  const addSubTask = () => {
    setSelectedTask(task);
    setShowSubTaskModal(true);
  };
  // Passes on the step alone and leaves the host's selected task as it was.
  const openSubTask = (subTask: SubTask) => {
    setSelectedSubTask(subTask);
    setShowSubTaskDetailsModal(true);
  };

  // The rows of steps are siblings of the head and not its children, so pressing a step doesn't
  // also open the task. The empty views in the head and the foot are needed as well: space-between
  // puts a lone child at the start, so without them the date or the add button would jump to the
  // other side.
  return (
    <View style={{ borderRadius: 12, backgroundColor: major }}>
      <Pressable
        accessibilityRole="button"
        onPress={editTask}
        style={(state) => [{ padding: 12, gap: 8 }, pressedLook(state)]}
      >
        <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
          {showsLabel && taskLabel ? (
            <LabelChip title={labels.find(({ _id }) => _id === taskLabel)?.title} />
          ) : (
            <View />
          )}
          <DateText value={createDate} style={{ fontSize: 12 }} />
        </View>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
          <TaskMark task={task} field="completed" />
          <AppText numberOfLines={2} style={{ flex: 1, fontSize: 14, fontWeight: '500' }}>
            {title}
          </AppText>
          <TaskMark task={task} field="bookMarked" />
        </View>
      </Pressable>
      {subTasks.map((subTask) => (
        <Pressable
          key={subTask._id}
          accessibilityRole="button"
          onPress={() => openSubTask(subTask)}
          style={(state) => [
            { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
            pressedLook(state),
          ]}
        >
          <AppIcon name={isRtl() ? 'subdirectory-arrow-left' : 'subdirectory-arrow-right'} size={20} />
          <TaskMark task={subTask} field="completed" />
          <AppText numberOfLines={1} style={{ flex: 1 }}>
            {subTask.title}
          </AppText>
        </Pressable>
      ))}
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          paddingHorizontal: 12,
          borderTopWidth: 1,
          borderColor: border,
        }}
      >
        {description || assignedUserId.length ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`${t('details')} ${title}`}
            aria-expanded={isOpen}
            onPress={() => setIsOpen(!isOpen)}
            style={(state) => [
              { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
              pressedLook(state),
            ]}
          >
            <AppText style={{ fontSize: 12 }}>{t('details')}</AppText>
            <AppIcon name={isOpen ? 'chevron-up' : 'chevron-down'} size={14} />
          </Pressable>
        ) : (
          <View />
        )}
        <IconButton icon="task-add" label={`${t('CREATE_SUBTASK')} ${title}`} onPress={addSubTask} />
      </View>
      {isOpen ? (
        <View style={{ gap: 8, padding: 12, paddingTop: 4 }}>
          {description ? <AppText>{description}</AppText> : null}
          {assignedUserId.length ? <AppText>{`${t('assignedTo')}:`}</AppText> : null}
          {assignedUserId.map((staffId) => (
            <AppText key={staffId} style={{ marginStart: 16 }}>
              {getStaffName(staffId)}
            </AppText>
          ))}
        </View>
      ) : null}
    </View>
  );
});

/**
 * An observer of its own, because it reads the colours itself instead of getting them from the
 * card. It can be declared below TaskCard since it is first used when a card renders, after the
 * whole module has run.
 */
const LabelChip = observer(function LabelChip({ title }: { title: string | undefined }) {
  // Measured so that the chip follows the window: at a width of 400 it grows to 160 at most. A
  // longer title is cut to one line, which leaves room for the date beside it.
  const window = useWindowDimensions();
  return (
    <View
      style={{
        maxWidth: window.width * 0.4,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 4,
        paddingHorizontal: 10,
        paddingVertical: 4,
        borderRadius: 100,
        backgroundColor: preferencesStore.NEWCOLORS.neutralBody,
      }}
    >
      <AppIcon name="label" size={16} />
      <AppText numberOfLines={1} style={{ flexShrink: 1, fontSize: 12 }}>
        {title}
      </AppText>
    </View>
  );
});
