/*
 * Shows the form for a task in a bottom sheet, for a new task as well as an existing one: the
 * owner supplies the start, the saving and, where it applies, the deleting. useTaskForm holds the
 * draft, and the fields, people, label and star all alter it through the same change function.
 * Saving and deleting end alike: the sheet asks to be hidden and then tells its owner. Deleting
 * first passes through a dialog that asks for confirmation.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { TaskBody } from '@/api/tasks';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AssigneeList } from '@/features/tasks/editor/AssigneeList';
import { DeleteTaskModal } from '@/features/tasks/shared/DeleteTaskModal';
import { TaskFields } from '@/features/tasks/shared/TaskFields';
import { TaskToggle } from '@/features/tasks/shared/TaskToggle';
import { useTaskForm } from '@/features/tasks/shared/useTaskForm';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { Heading } from '@/ui/text/Heading';
import { Loading } from '@/ui/waiting/Loading';
import { SheetLabels } from './SheetLabels';

/**
 * Generic so that save receives the very type that start had, including fields that a plain
 * TaskBody lacks.
 */
interface TaskSheetProps<Written extends TaskBody> {
  /** What was written stays while it is false. */
  isModalVisible?: boolean;
  /**
   * The sheet calls this with false only; opening it is up to the owner.
   */
  setIsModalVisible: (isVisible: boolean) => void;
  title: TextKey;
  start: Written;
  /** Tells whether it worked. */
  save: (written: Written) => Promise<boolean>;
  /**
   * Runs after the sheet was told to hide, so the owner may open something else from here.
   */
  onSaved?: () => void;
  /** Deletes the task, if there is one already, and tells whether it worked. */
  remove?: () => Promise<boolean>;
  /**
   * Like onSaved, it comes after the request to hide.
   */
  onDeleted?: () => void;
}

/** The sheet in which a task is written. Its people and its labels are shown by the buttons below. */
export const TaskSheet = observer(function TaskSheet<Written extends TaskBody>({
  isModalVisible,
  setIsModalVisible,
  title,
  start,
  save,
  onSaved,
  remove,
  onDeleted,
}: TaskSheetProps<Written>) {
  const { t } = useTranslation();
  // Primary marks the buttons for people and labels once the draft has some, so the choice can be
  // noticed while its section is folded away.
  const { primary, errorRed } = preferencesStore.NEWCOLORS;
  // The draft lives in this hook and not in the sections below, so folding one away loses nothing.
  // The callback hides the sheet before it tells the owner.
  const { task, change, isSaving, handleSave } = useTaskForm(start, save, () => {
    setIsModalVisible(false);
    onSaved?.();
  });
  // Two separate flags, so both sections can be open together. Each button spreads the old value
  // first; without that, switching one would drop the other.
  const [shown, setShown] = useState({ staff: false, labels: false });
  // Set by the delete button, which exists only with remove. The dialog is therefore tied to both.
  const [isConfirming, setIsConfirming] = useState(false);

  // While saving runs, a loading sign takes the place of the save button, so it can't be pressed a
  // second time, and the delete button is disabled. Saving is also held back while the title is
  // empty.
  return (
    <BottomSheetModal
      isModalVisible={isModalVisible}
      // Closing would not stop what runs, and would hide what comes of it.
      onModalClose={() => isSaving || setIsModalVisible(false)}
      hasCloseBtn
      modalHeight="20%"
      label={t(title)}
      style={{ paddingHorizontal: 16, paddingTop: 24 }}
    >
      <Heading style={{ marginEnd: 40 }}>{t(title)}</Heading>
      <TaskFields task={task} change={change} />
      {shown.staff ? (
        <View style={{ marginTop: 16 }}>
          <Heading size={14}>{`${t('assignTaskTo')}:`}</Heading>
          <AssigneeList
            selected={task.assignedUserId ?? []}
            onChange={(assignedUserId) => change({ assignedUserId })}
          />
        </View>
      ) : null}
      {shown.labels ? (
        <View style={{ marginTop: 16 }}>
          <SheetLabels taskLabel={task.taskLabel} onChange={(taskLabel) => change({ taskLabel })} />
        </View>
      ) : null}
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, marginVertical: 16 }}>
        <TaskToggle
          task={task}
          field="bookMarked"
          write={async (changes) => {
            // The star goes into the draft and is stored with the rest on saving. A press during
            // saving is ignored, so that the draft doesn't drift from what is being sent.
            if (!isSaving) change(changes);
            // TaskToggle waits for an answer about success. It gets true in both cases, even when
            // the press was ignored.
            return true;
          }}
        />
        <IconButton
          icon="staff"
          ink={task.assignedUserId?.length ? primary : undefined}
          label={t('assignTaskTo')}
          isExpanded={shown.staff}
          onPress={() => setShown({ ...shown, staff: !shown.staff })}
        />
        <IconButton
          icon="label"
          ink={task.taskLabel ? primary : undefined}
          label={t('taskLabel')}
          isExpanded={shown.labels}
          onPress={() => setShown({ ...shown, labels: !shown.labels })}
        />
        {remove ? (
          <IconButton
            icon="delete-circle"
            ink={errorRed}
            label={t('TASK_DELETE')}
            disabled={isSaving}
            onPress={() => setIsConfirming(true)}
          />
        ) : null}
        <View style={{ flex: 1 }}>
          {isSaving ? (
            <Loading small height={48} />
          ) : (
            <PrimaryButton title={t('save')} deactive={!task.title} onPress={handleSave} />
          )}
        </View>
      </View>
      {remove && isConfirming ? (
        <DeleteTaskModal
          onClose={() => setIsConfirming(false)}
          remove={remove}
          onDeleted={() => {
            // Hides the whole sheet and not just the confirmation, since the task it was showing
            // is gone.
            setIsModalVisible(false);
            onDeleted?.();
          }}
        />
      ) : null}
    </BottomSheetModal>
  );
});
