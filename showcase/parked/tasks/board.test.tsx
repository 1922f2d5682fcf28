import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { filterSortTask } from '@/api/tasks';
import { t } from '@/core/translations/LanguageProvider';
import { press } from '@/testing/hand';
import { openTab } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import { TaskBoard } from './TaskBoard';

const shop = 'business-toranj';
ownersBackend();
const call = 'تماس با هتل پارسه برای تمدید قرارداد';
const cards = (name: string) => screen.queryAllByRole('button', { name: new RegExp(`${name}$`) });

test('people are chosen for a task, and the filter then finds it for them in each column that it belongs to', async () => {
  openTab(TaskBoard);
  await waitFor(() => expect(cards(call)).not.toHaveLength(0));
  await userEvent.click(cards(call)[0]);
  await press(t('CLOSE'));
  await press(t('SELECT_STAFF'));
  await userEvent.click(await screen.findByRole('checkbox', { name: 'سارا محمدی' }));
  await press(t('save'));
  await waitFor(async () => {
    const [task] = await act(async () => (await filterSortTask(shop, 0, `&search=${call}`))!.items!);
    expect(task.assignedUserId).toEqual(['user-maryam', 'user-sara']);
  });

  await press(t('filter'));
  await press(new RegExp(`^${t('assignee')}`));
  await userEvent.click(await screen.findByRole('option', { name: 'sara@pelora.example' }));
  await press(t('save'));
  await waitFor(() => expect(cards('شمارش موجودی فنجان‌ها')).toHaveLength(0));
  // Among all, what is left to do and what has a star.
  await waitFor(() => expect(cards(`${t('CREATE_SUBTASK')} ${call}`)).toHaveLength(3));
});
