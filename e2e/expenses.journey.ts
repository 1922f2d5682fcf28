import { resolve } from 'node:path';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, handOn, test } from './journey';

const kinds = [
  { language: 'fa', way: 'EXPENSE', create: 'CREATE_EXPENSE', title: 'EXPENSE_TITLE', split: 'SPLIT_EXPENSE' },
  { language: 'en', way: 'INCOME', create: 'CREATE_INCOME', title: 'INCOME_TITLE', split: 'SPLIT_INCOME' },
] as const;

for (const { language, way, create, title, split } of kinds) {
  test(`one ${way} with two parts and a picture is found by its label, edited and deleted`, async ({ openApp }) => {
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language });
    const { t, press, field, startingWith } = handOn(page, language);
    const money = (amount: string) =>
      page.getByText(`${amount} ${language === 'fa' ? 'ریال' : 'IRR'}`, { exact: true }).last();
    const addPart = async (name: string, amount: string, rate: string) => {
      await field(t('title')).fill(name);
      await field(t('amountTaxInc')).fill(amount);
      await startingWith(t('SELECT_VAT_RATE')).click();
      await page.getByRole('option', { name: rate, exact: true }).click();
      await press('ADD_ROW');
    };

    await startingWith(t(way)).click();
    await press(create);
    await field(t(title)).fill('Workshop');
    await field(t('description')).click();
    await page.keyboard.type('Two days');
    await expect(field(t('description'))).toHaveValue('Two days');
    await press('SAVE_N_CONTINUE');
    await press('SAVE_N_CONTINUE');
    await page.getByRole('switch', { name: t(split) }).click();
    await addPart('Room', '۱۰۹۰', '9');
    await addPart('Meals', '1100', '10');
    await press('SAVE_N_CONTINUE');
    await page.getByRole('checkbox', { name: 'آموزش' }).click();
    await press('SAVE_N_CONTINUE');
    await page.getByRole('button', { name: t('EXPENSE_ATTACHMENTS') }).click();
    const chooser = page.waitForEvent('filechooser');
    await press('GALLERY');
    await (await chooser).setFiles(resolve(__dirname, '../assets/images/icon.png'));
    await press('SAVE_N_CONTINUE');
    await press('SAVE_N_EXIT');

    const open = async (name: string) => {
      await page.getByRole('tab', { name: 'آموزش' }).click();
      await startingWith(name).click();
      await expect(money('2,190')).toBeVisible();
      await expect(money('190')).toBeVisible();
      await expect(page.locator('img').last()).not.toHaveJSProperty('naturalWidth', 0);
    };
    await open('Workshop');
    await press('image');
    await expect(page.getByRole('img', { name: t('ATTACHMENT') })).not.toHaveJSProperty('naturalWidth', 0);
    await press('BACK');
    await press('edit');
    await startingWith(t('BASIC_INFO')).click();
    await field(t(title)).fill('Course');
    await press('SAVE_N_GO_BACK');
    await press('SAVE_N_EXIT');

    await open('Course');
    await press('delete');
    await press('delete');
    await expect(page.getByText(t(`SERVER_${way}_REMOVED`))).toBeVisible();
    await expect(startingWith('Course')).toHaveCount(0);
  });
}
