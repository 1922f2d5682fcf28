/*
 * Edits a copy of the task filters in a dialog and hands it over when it is saved. Each field
 * writes to that copy through change, so nothing reaches the opener while someone is still
 * choosing. Cancelling just calls onModalClose, and the edits go nowhere.
 */
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { StaffMember } from '@/api/company';
import type { TaskFilters } from '@/api/tasks';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { displayContact } from '@/features/business/shared/contacts';
import { DropdownLine } from '@/ui/choices/DropdownLine';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { SettingsDialog } from '@/ui/dialogs/SettingsDialog';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';

interface TaskFilterModalProps {
  /**
   * Called for closing and for cancelling, but not after saving.
   */
  onModalClose: () => void;
  /** What the dialog starts from. It never changes them. */
  filters: TaskFilters;
  /**
   * May hold people of any status; only those with SUBMITTED are offered. If none is left, the
   * choice of assignee is omitted.
   */
  staffList: readonly StaffMember[];
  /** Receives the edited filters; hiding the dialog is up to whoever opened it. */
  handleFilter: (filters: TaskFilters) => void;
}

/** By what tasks are ordered, and what that is called. */
const fields = { createdAt: 'createDate', title: 'title' };
/** Their names are their text keys. */
const orders = ['desc', 'asc'];

/** Narrows and orders tasks. */
export const TaskFilterModal = whileOpen(function TaskFilterModal({
  onModalClose,
  filters: initial,
  staffList,
  handleFilter,
}: TaskFilterModalProps) {
  const { t } = useTranslation();
  const window = useWindowDimensions();
  // The prop is read at the first render only. New filters from outside don't replace the edits
  // while the dialog stays mounted.
  const [filters, setFilters] = useState(initial);
  // Builds on the latest state instead of the rendered one, so two changes before the next render
  // are both kept.
  const change = (changes: Partial<TaskFilters>) => setFilters((before) => ({ ...before, ...changes }));
  // Without people who have only been invited.
  const members = staffList.filter(({ status }) => status === 'SUBMITTED');
  // The dropdowns work by place, so the items and the values behind them must keep the same order.
  // For sorting, the items are createdAt and title and the values createDate and title: picking
  // place 0 stores createDate, and a stored title selects place 1. An assignee who isn't among the
  // members gives -1. The minimum height, 408 in a window of 800, gives the last view room to push
  // the buttons to the bottom.
  return (
    <SettingsDialog onClose={onModalClose} title={t('filterTasks')}>
      <View style={{ minHeight: window.height * 0.6 - 72, gap: 12 }}>
        <FloatingLabelInput
          placeholder={t('search')}
          value={filters.search}
          onChangeText={(search) => change({ search })}
        />
        {members.length ? (
          <DropdownLine
            title={t('assignee')}
            items={members.map((member) => displayContact(member))}
            defaultValueByIndex={members.findIndex(({ _id }) => _id === filters.assignedUserId)}
            handleSelect={(_name, place) => change({ assignedUserId: members[place]._id })}
          />
        ) : null}
        <DropdownLine
          title={t('sortBy')}
          items={Object.keys(fields)}
          defaultValueByIndex={Object.values(fields).indexOf(filters.sortBy)}
          handleSelect={(_name, place) => change({ sortBy: Object.values(fields)[place] })}
        />
        <DropdownLine
          title={t('SORT_ORDER')}
          items={orders}
          defaultValueByIndex={orders.indexOf(filters.order)}
          handleSelect={(order) => change({ order })}
        />
        <View style={{ flex: 1, justifyContent: 'flex-end' }}>
          <DialogButtons isOutlined isSaving={false} onSave={() => handleFilter(filters)} onCancel={onModalClose} />
        </View>
      </View>
    </SettingsDialog>
  );
});
