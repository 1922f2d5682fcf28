import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { filterSortTask, getTaskLabelList, updateTask } from '@/api/tasks';
import { t } from '@/core/translations/LanguageProvider';
import { press } from '@/testing/hand';
import { currentRoute, openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';

const shop = 'business-toranj';
const backend = ownersBackend();
const call = 'تماس با هتل پارسه برای تمدید قرارداد';

const stored = (search: string) => act(async () => (await filterSortTask(shop, 0, `&search=${search}`))!.items!);
const tick = async (name: string) => userEvent.click((await screen.findAllByRole('checkbox', { name })).at(-1)!);
const box = (name: string) => screen.getAllByRole('checkbox', { name }).at(-1)!;
const field = (name: string) =>
  screen.getAllByRole<HTMLInputElement>('textbox', { name: new RegExp(`^${name}`) }).at(-1)!;

test('a new task has its people in order and the label made for it, and is made once when the answer is lost', async () => {
  openArea('AddTaskScreen');
  await press(t('assignTaskTo'));
  for (const name of ['مریم احمدی', 'رضا کریمی', 'مریم احمدی', 'مریم احمدی']) await tick(name);
  await press(t('taskLabel'));
  await tick('انبار');
  await userEvent.type(field(t('CREATE_NEW_LABEL')), 'Roasting');
  await press(t('ADD'));
  await waitFor(() => expect(box('Roasting').getAttribute('aria-checked')).toBe('true'));
  expect(box('انبار').getAttribute('aria-checked')).toBe('false');
  await userEvent.type(field(t('taskTitle')), 'Beans');

  backend.failNext({ path: '/tasks/create/:companyId', status: 500 });
  await press(t('save'));
  await waitFor(() => expect(toastStore.messages).toHaveLength(1));
  backend.failNext({ path: '/tasks/create/:companyId', breaks: 'after' });
  await press(t('save'));
  await waitFor(() => expect(currentRoute()).toBe('TaskManagerScreen'));
  const [task, ...others] = await stored('Beans');
  expect(others).toEqual([]);
  expect(task).toMatchObject({ dueDate: null, bookMarked: false, completed: false });
  expect(task.assignedUserId).toEqual(['user-reza', 'user-maryam']);
});

test('an edit leaves what a colleague has changed meanwhile', async () => {
  const [taskData] = await stored(call);
  openArea('EditTaskScreen', { taskData });
  // Both sections are open, since there is something in them.
  await screen.findByRole('checkbox', { name: 'مریم احمدی', checked: true });
  await screen.findByRole('checkbox', { name: 'پیگیری مشتری', checked: true });
  await act(() => updateTask(shop, taskData._id, { ...taskData, title: 'Call them', completed: true }));
  await tick('پیگیری مشتری');
  // A name beside the "add" is the label that is wanted.
  await userEvent.type(field(t('CREATE_NEW_LABEL')), 'Hotels');
  await press(t('save'));
  await waitFor(() => expect(currentRoute()).toBe('TaskManagerScreen'));
  const made = (await act(() => getTaskLabelList(shop)))!.items!.find(({ title }) => title === 'Hotels');
  expect(await stored('Call')).toMatchObject([
    { title: 'Call them', completed: true, taskLabel: made!._id, bookMarked: true },
  ]);
});

test('a due date can be taken away again', async () => {
  const [taskData] = await stored(call);
  expect(taskData.dueDate).toEqual(expect.any(Number));
  openArea('EditTaskScreen', { taskData });
  await press(`${t('clear')} ${t('dueDate')}`);
  await press(t('save'));
  await waitFor(() => expect(currentRoute()).toBe('TaskManagerScreen'));
  expect(await stored(call)).toMatchObject([{ dueDate: null }]);
});
