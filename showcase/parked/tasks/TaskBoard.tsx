import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import type { SubTask, Task } from '@/api/tasks';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { getStaffName as nameOf, useStaffListWithStates } from '@/features/business/shared/staffQueries';
import { SubTaskCreateModal } from '@/features/tasks/details/SubTaskCreateModal';
import { useTaskLabels } from '@/features/tasks/shared/taskLabelQueries';
import { taskScreen } from '@/features/tasks/shared/taskScreen';
import { DEFAULT_TASK_FILTERS } from '@/features/tasks/shared/useTaskList';
import { countDifferentKeys } from '@/ui/lists/filters';
import { ListToolbar, ToolButton } from '@/ui/lists/ListToolbar';
import { AddTaskModal } from './AddTaskModal';
import { EditTaskModal } from './EditTaskModal';
import { SelectedTask } from './SelectedTask';
import { SubtaskDetailsModal } from './SubtaskDetailsModal';
import { SubTaskEditModal } from './SubTaskEditModal';
import { TASK_COLUMNS, TaskColumn } from './TaskColumn';
import { TaskFilterModal } from './TaskFilterModal';

type Sheet = 'filter' | 'add' | 'edit' | 'subTask' | 'addSubTask' | 'editSubTask';

/** The team's tasks in columns side by side, with all that can be done about them in sheets over them. */
export const TaskBoard = taskScreen(
  observer(function TaskColumns() {
    const { t } = useTranslation();
    const { staffList, isLoading } = useStaffListWithStates(businessStore.selectedBusinessId);
    const { data: labels = [] } = useTaskLabels();
    const [filters, setFilters] = useState(DEFAULT_TASK_FILTERS);
    const [selectedTask, setSelectedTask] = useState<Task>();
    const [selectedSubTask, setSelectedSubTask] = useState<SubTask>();
    const [open, setOpen] = useState<Sheet>();
    /** A sheet may open another one before it closes, which must stay open. */
    const show = (sheet: Sheet) => (isVisible: boolean) =>
      setOpen((now) => (isVisible ? sheet : now === sheet ? undefined : now));
    const sheet = (name: Sheet) => ({ isModalVisible: open === name, setIsModalVisible: show(name) });

    const getStaffName = (staffId: string) =>
      isLoading ? t('LOADING') : nameOf(staffList.find(({ _id }) => _id === staffId));
    const filterCount = countDifferentKeys(filters, DEFAULT_TASK_FILTERS);

    return (
      <View style={{ flex: 1 }}>
        <ListToolbar onFilter={() => setOpen('filter')} filterCount={filterCount}>
          {filterCount ? (
            <ToolButton
              icon="close-circle"
              label={t('REMOVE_ALL_FILTERS')}
              onPress={() => setFilters(DEFAULT_TASK_FILTERS)}
            />
          ) : null}
          <ToolButton icon="task-add" label={t('addTask')} onPress={() => setOpen('add')} />
        </ListToolbar>
        {selectedTask ? <SelectedTask key={selectedTask._id} taskData={selectedTask} staffList={staffList} /> : null}
        <ScrollView horizontal contentContainerStyle={{ gap: 10, paddingHorizontal: 16, paddingBottom: 16 }}>
          {TASK_COLUMNS.map((item) => (
            <TaskColumn
              key={item.title}
              item={{ ...item, filter: { ...filters, ...item.filter } }}
              labels={labels}
              getStaffName={getStaffName}
              setSelectedTask={setSelectedTask}
              setShowEditTaskModal={show('edit')}
              setShowSubTaskModal={show('addSubTask')}
              setSelectedSubTask={setSelectedSubTask}
              setShowSubTaskDetailsModal={show('subTask')}
            />
          ))}
        </ScrollView>

        {open === 'filter' ? (
          <TaskFilterModal
            onModalClose={() => setOpen(undefined)}
            filters={filters}
            staffList={staffList}
            handleFilter={(edited) => {
              setFilters(edited);
              setOpen(undefined);
            }}
          />
        ) : null}
        <AddTaskModal {...sheet('add')} />
        {open === 'edit' && selectedTask ? (
          <EditTaskModal {...sheet('edit')} selectedTask={selectedTask} onDeleted={() => setSelectedTask(undefined)} />
        ) : null}
        {open === 'addSubTask' && selectedTask ? (
          <SubTaskCreateModal {...sheet('addSubTask')} parentId={selectedTask._id} taskDueDate={selectedTask.dueDate} />
        ) : null}
        {open === 'subTask' && selectedSubTask ? (
          <SubtaskDetailsModal
            {...sheet('subTask')}
            selectedSubTask={selectedSubTask}
            getStaffName={getStaffName}
            setShowSubTaskEditModal={show('editSubTask')}
          />
        ) : null}
        {open === 'editSubTask' && selectedSubTask ? (
          <SubTaskEditModal {...sheet('editSubTask')} selectedSubTask={selectedSubTask} />
        ) : null}
      </View>
    );
  }),
);
