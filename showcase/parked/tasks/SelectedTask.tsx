import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { StaffMember } from '@/api/company';
import type { Task } from '@/api/tasks';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useTask } from '@/features/tasks/shared/useTask';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppText } from '@/ui/text/AppText';
import { StaffSelectModal } from './StaffSelectModal';
import { TaskLabelSelectModal } from './TaskLabelSelectModal';

interface SelectedTaskProps {
  taskData: Task;
  staffList: readonly StaffMember[];
}

/** The task whose card was pressed last, with its people and its label close at hand. */
export const SelectedTask = observer(function SelectedTask({ taskData, staffList }: SelectedTaskProps) {
  const { t } = useTranslation();
  const { task, write } = useTask(taskData);
  const [open, setOpen] = useState<'staff' | 'label'>();
  const sheet = { setIsModalVisible: () => setOpen(undefined) };
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingBottom: 8 }}>
      <AppText numberOfLines={1} style={{ flex: 1 }}>
        {task.title}
      </AppText>
      <IconButton icon="staff" label={t('SELECT_STAFF')} onPress={() => setOpen('staff')} />
      <IconButton icon="label" label={t('SELECT_LABEL')} onPress={() => setOpen('label')} />
      {open === 'staff' ? (
        <StaffSelectModal
          {...sheet}
          staffList={staffList}
          taskDetails={task}
          onSave={(assignedUserId) => void write({ assignedUserId })}
        />
      ) : null}
      {open === 'label' ? (
        <TaskLabelSelectModal {...sheet} onSave={({ _id: taskLabel = '' }) => void write({ taskLabel })} />
      ) : null}
    </View>
  );
});
