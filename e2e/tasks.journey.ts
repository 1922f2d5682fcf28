import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, expectAccessible, handOn, test } from './journey';

for (const language of ['fa', 'en'] as const) {
  test(`a task with its steps is shared out and done, in ${language}`, async ({ openApp }) => {
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language });
    const { t, press, field } = handOn(page, language);
    const dueToday = (count: number) => page.getByText(`${t('TASKS')}: ${count}`);
    const goBack = async () => {
      // A second press right after the first is ignored.
      await page.waitForTimeout(400);
      await press('BACK');
    };
    const box = (name: string) => page.getByRole('checkbox', { name }).last();

    await expect(dueToday(2)).toBeVisible();
    await press('TASK_MANAGEMENT');
    await press('addTask');
    await field(t('taskTitle')).fill('Beans');
    await page.getByRole('button', { name: t('dueDate') }).click();
    await press('apply');
    await press('assignTaskTo');
    await box('سارا محمدی').click();
    await press('taskLabel');
    await field(t('CREATE_NEW_LABEL')).fill('Roasting');
    await press('ADD');
    await expect(box('Roasting')).toBeChecked();
    await expectAccessible(page, 'a new task');
    await press('save');

    await page.getByRole('tab', { name: 'Roasting' }).click();
    await expectAccessible(page, 'the list');
    await page.getByRole('button', { name: /^Beans/ }).click();
    await expect(page.getByText('سارا محمدی').last()).toBeVisible();
    for (const step of ['Sort', 'Weigh', 'Grind']) {
      await press('CREATE_SUBTASK');
      await field(t('subtaskTitle')).fill(step);
      await press('save');
      await expect(box(step)).toBeVisible();
    }
    // The next step moves up under the finger, and stays though the press is a double one.
    await page.getByRole('button', { name: `${t('delete')} Sort` }).dblclick();
    await expect(box('Sort')).toHaveCount(0);
    await box('Weigh').click();
    await expect(box('Weigh')).toBeChecked();
    await expectAccessible(page, 'a task');
    await goBack();
    await expect(page.getByText('1/2')).toBeVisible();
    await goBack();
    await expect(dueToday(3)).toBeVisible();
    await press('TASK_MANAGEMENT');
    await page.getByRole('tab', { name: t('TODO') }).click();
    const mark = box(`${t('DONE')} Beans`);
    await mark.scrollIntoViewIfNeeded();
    const { x, y } = (await mark.boundingBox())!;
    await mark.click();
    await expect(mark).toHaveCount(0);
    // The second half of a double press: the next task lies there by now, and stays to do.
    await page.mouse.click(x + 22, y + 22);
    await goBack();
    await expect(dueToday(2)).toBeVisible();
  });
}
