import { useState } from 'react';
import type { StaffMember } from '@/api/company';
import type { TaskBody } from '@/api/tasks';
import { StaffRows } from '@/features/tasks/editor/AssigneeList';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { ChoiceSheet, type ChoiceSheetProps } from './ChoiceSheet';

interface StaffSelectModalProps extends ChoiceSheetProps {
  /** Receives the ids of the chosen ones. */
  onSave?: (staffIds: string[]) => void;
  staffList: readonly StaffMember[];
  /** The task whose people are ticked at first. */
  taskDetails?: TaskBody;
}

/** Chooses colleagues for a task. */
export const StaffSelectModal = whileOpen(function StaffSelectModal({
  onSave,
  staffList,
  taskDetails,
  ...sheet
}: StaffSelectModalProps) {
  const [selected, setSelected] = useState(taskDetails?.assignedUserId ?? []);
  return (
    <ChoiceSheet {...sheet} title="SELECT_STAFF" handleSave={() => onSave?.(selected)}>
      <StaffRows staffList={staffList} selected={selected} onChange={setSelected} />
    </ChoiceSheet>
  );
});
