import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { deleteTaskLabel, filterSortTask, getTaskLabelList } from '@/api/tasks';
import { appQueryClient } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { press } from '@/testing/hand';
import { currentRoute, openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';

const shop = 'business-toranj';
const backend = ownersBackend();
const call = 'تماس با هتل پارسه برای تمدید قرارداد';
const cups = 'شمارش موجودی فنجان‌ها';
const done = 'نظافت آسیاب، هفته ۶';

const list = { path: '/tasks/list/:companyId' };
const choose = async (name: string) =>
  userEvent.click(await screen.findByRole('tab', { name: new RegExp(`^${name}`) }));
const tick = async (name: string) => userEvent.click((await screen.findAllByRole('checkbox', { name })).at(-1)!);
const stored = (search: string) => act(async () => (await filterSortTask(shop, 0, `&search=${search}`))!.items!);

const { queries } = appQueryClient.getDefaultOptions();
beforeAll(() => appQueryClient.setDefaultOptions({ queries: { ...queries, retryDelay: 1 } }));

test('a tab shows its own tasks or why there are none, never those of another', async () => {
  openArea('TaskManagerScreen');
  await screen.findByText(call);
  backend.failNext({ ...list, delayMs: 300 });
  await choose(t('TODO'));
  await choose(t('DONE'));
  await screen.findByText(done);
  await act(() => new Promise((resolve) => setTimeout(resolve, 350)));
  expect(screen.queryByText(call)).toBeNull();

  backend.failNext({ ...list, status: 403 });
  await choose(t('BOOKMARKED'));
  await press(t('RETRY'));
  await screen.findByText(call);
  expect(screen.queryByText(done)).toBeNull();
});

test('a label that is gone leaves all tasks in view', async () => {
  openArea('TaskManagerScreen');
  await choose('مالی');
  await waitFor(() => expect(screen.queryByText(call)).toBeNull());
  const labels = (await act(() => getTaskLabelList(shop)))!.items!;
  await act(() => deleteTaskLabel(shop, labels.find(({ title }) => title === 'مالی')!._id));
  await press(/^ارسال صورت‌حساب فصل/);
  await screen.findByText(t('TASK_DETAILS'));
  await press(t('BACK'));
  await screen.findByText(call);
});

test('steps are ticked at once and deleted, and the list knows of it', async () => {
  openArea('TaskManagerScreen');
  await press(new RegExp(`^${cups}`));
  backend.failNext({ path: '/tasks/update-sub-task/:companyId/:taskId/:subTaskId', delayMs: 100 });
  await tick('فنجان‌های ویترین');
  await tick('فنجان‌های لب‌پریده');
  await press(`${t('delete')} قفسه‌های انبار`);
  await waitFor(() => expect(screen.queryByText('قفسه‌های انبار')).toBeNull());
  const [{ subTasks }] = await stored(cups);
  expect(subTasks!.map(({ completed }) => completed)).toEqual([false, true]);

  backend.failNext({ path: '/tasks/delete/:companyId/:taskId', status: 403 });
  await press(t('delete'));
  await press(t('delete'));
  await waitFor(() => expect(toastStore.messages).toHaveLength(1));
  await press(t('cancel'));
  await press(t('BACK'));
  await screen.findByText('1/2');
  await press(new RegExp(`^${cups}`));
  await press(t('delete'));
  await press(t('delete'));
  await waitFor(() => expect(currentRoute()).toBe('TaskManagerScreen'));
  await waitFor(() => expect(screen.queryByText(cups)).toBeNull());
});

test('who has no business is asked to make one, and nothing else is asked for', async () => {
  act(() => businessStore.updateBusinessData([]));
  backend.clearRequests();
  openArea('TaskManagerScreen');
  await screen.findByText(t('FIRST_BUSINESS_CREATE_DESCRIPTION'));
  expect(backend.requests().filter(({ path }) => path.startsWith('/tasks'))).toEqual([]);
});
