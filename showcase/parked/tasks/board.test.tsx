/*
 * Drives the task board as a person would, by pressing and typing, and checks the outcome both on
 * the screen and in what the backend returns. The first test follows an assignment into the filter
 * and the columns, the second the life of a draft in the sheet for a new task. ownersBackend has
 * to be called before them, at the top of the module.
 */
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
/**
 * Matches the end of the name, so the buttons for details and for a new step, which end with the
 * title too, are found as well. The query returns an empty list instead of throwing, which lets a
 * test wait for length 0.
 */
const cards = (name: string) => screen.queryAllByRole('button', { name: new RegExp(`${name}$`) });
/**
 * Takes the last match when several fields start alike. With no match getAllByRole throws, so the
 * value is there whenever this returns.
 */
const field = (name: string) =>
  screen.getAllByRole<HTMLInputElement>('textbox', { name: new RegExp(`^${name}`) }).at(-1)!;
/**
 * Asks the API and not the screen, so it shows what was really stored.
 */
const stored = (search: string) => act(async () => (await filterSortTask(shop, 0, `&search=${search}`))!.items!);

test('people are chosen for a task, and the filter then finds it for them in each column that it belongs to', async () => {
  openTab(TaskBoard);
  await waitFor(() => expect(cards(call)).not.toHaveLength(0));
  await userEvent.click(cards(call)[0]);
  // Pressing the card has also selected the task. The sheet can be closed, and the people chosen
  // next are still for that task.
  await press(t('CLOSE'));
  await press(t('SELECT_STAFF'));
  await userEvent.click(await screen.findByRole('checkbox', { name: 'سارا محمدی' }));
  await press(t('save'));
  await waitFor(async () => {
    const [task] = await stored(call);
    // One box was ticked but two ids are expected: the earlier assignee must stay, and the new one
    // follows.
    expect(task.assignedUserId).toEqual(['user-maryam', 'user-sara']);
  });

  await press(t('filter'));
  await press(new RegExp(`^${t('assignee')}`));
  await userEvent.click(await screen.findByRole('option', { name: 'sara@pelora.example' }));
  await press(t('save'));
  // A task that doesn't fit has to vanish first; otherwise the count below could be taken before
  // the filter has worked. That count uses the button for a new step, which each card has exactly
  // once.
  await waitFor(() => expect(cards('شمارش موجودی فنجان‌ها')).toHaveLength(0));
  // Among all, what is left to do and what has a star.
  await waitFor(() => expect(cards(`${t('CREATE_SUBTASK')} ${call}`)).toHaveLength(3));
});

test('the sheet keeps what was written until it is saved, and then begins anew', async () => {
  openTab(TaskBoard);
  await press(t('addTask'));
  await userEvent.type(field(t('taskTitle')), 'Beans');
  await press(t('taskLabel'));
  await press(t('CREATE_NEW_LABEL'));
  await userEvent.type(field(t('labelTitle')), 'Roasting');
  await press(t('add'));
  await press(`${t('edit')} Roasting`);
  // Typing adds to the text already in the field, so the label becomes Roasting day.
  await userEvent.type(field(t('labelTitle')), ' day');
  await press(t('update'));
  await userEvent.click(await screen.findByRole('radio', { name: 'Roasting day' }));
  await press(t('CLOSE'));
  await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull());

  await press(t('addTask'));
  // Closing without saving has kept the draft.
  expect(field(t('taskTitle')).value).toBe('Beans');
  // A label that is gone is chosen no more.
  await press(`${t('delete')} Roasting day`);
  await waitFor(() => expect(screen.queryByRole('radio', { name: 'Roasting day' })).toBeNull());
  await press(t('save'));
  await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull());
  // The array must match in length too, so exactly one task was stored, and its label is empty
  // although one had been chosen before.
  expect(await stored('Beans')).toMatchObject([{ taskLabel: '' }]);
  await press(t('addTask'));
  // Unlike closing, saving clears the draft.
  expect(field(t('taskTitle')).value).toBe('');
});
