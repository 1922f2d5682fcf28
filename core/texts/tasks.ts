export const tasksTexts = {
  // The list
  TODO: { en: 'To do', fa: 'انجام نشده' },
  BOOKMARKED: { en: 'Starred', fa: 'ستاره‌دار' },
  BOOKMARK: { en: 'Star', fa: 'ستاره' },
  NO_TASKS_FOR_SELECTED_LABEL: { en: 'There are no tasks here.', fa: 'اینجا کاری نیست.' },
  ADD_TASK_WITH_GREEN_BUTTON: {
    en: 'Press the green button below to add a task.',
    fa: 'برای افزودن کار، دکمه سبز پایین را بزنید.',
  },
  // A task
  TASK_DETAILS: { en: 'Task', fa: 'جزئیات کار' },
  addTask: { en: 'New task', fa: 'کار جدید' },
  EDIT_TASK: { en: 'Edit task', fa: 'ویرایش کار' },
  taskTitle: { en: 'Title', fa: 'عنوان کار' },
  assignTaskTo: { en: 'Assign to', fa: 'سپردن به' },
  assignedTo: { en: 'Assigned to', fa: 'سپرده‌شده به' },
  ASSIGNEE: { en: 'Assigned to', fa: 'مسئول انجام' },
  createdAt: { en: 'Created on', fa: 'تاریخ ایجاد' },
  TASK_DUE_DATE: { en: 'Due', fa: 'سررسید' },
  TASK_DELETE: { en: 'Delete task', fa: 'حذف کار' },
  TASK_DELETE_ALERT: {
    en: 'The task and its sub-tasks will be deleted for everyone.',
    fa: 'این کار و زیرکارهایش برای همه حذف می‌شود.',
  },
  // Those who do it
  SELECT_STAFF: { en: 'Choose colleagues', fa: 'انتخاب همکاران' },
  NO_STAFF_FOUND: { en: 'There’s nobody on the team yet.', fa: 'هنوز کسی در تیم نیست.' },
  // Labels
  taskLabel: { en: 'Label', fa: 'برچسب' },
  labelTitle: { en: 'Name of the label', fa: 'نام برچسب' },
  SELECT_LABEL: { en: 'Choose a label', fa: 'انتخاب برچسب' },
  TASK_LABEL_DELETE: { en: 'Delete label', fa: 'حذف برچسب' },
  TASK_LABEL_DELETE_ALERT: {
    en: 'The label will be deleted and removed from all tasks.',
    fa: 'برچسب حذف و از همه کارها برداشته می‌شود.',
  },
  // Sub-tasks
  CREATE_SUBTASK: { en: 'Add a sub-task', fa: 'افزودن زیرکار' },
  addSubTask: { en: 'New sub-task', fa: 'زیرکار جدید' },
  editSubtask: { en: 'Edit sub-task', fa: 'ویرایش زیرکار' },
  subtaskTitle: { en: 'Title', fa: 'عنوان زیرکار' },
  markCompleted: { en: 'Mark as done', fa: 'انجام شد' },
  markUncompleted: { en: 'Mark as not done', fa: 'انجام نشده' },
  // The board
  filterTasks: { en: 'Filter tasks', fa: 'فیلتر کارها' },
  assignee: { en: 'Assigned to', fa: 'مسئول انجام' },
};
