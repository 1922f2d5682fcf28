import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, handOn, test } from './journey';

const maryam = { email: 'maryam@pelora.example', password };

const [bankAccount, tag] = ['حساب جاری مغازه', 'ونک'];
const description = 'استهلاک دستگاه قهوه';

for (const look of [{ language: 'fa' }, { language: 'en', theme: 'dark' }] as const) {
  test(`a voucher is written with the keyboard alone, and is in all books (${look.language})`, async ({ openApp }) => {
    const page = await openApp({ as: maryam, ...look });
    const { t, press, field } = handOn(page, look.language);
    const { keyboard } = page;

    /** Goes on to the next control whose name begins like this. */
    const tabTo = async (wanted: string) => {
      for (let count = 0; count < 20; count += 1) {
        await keyboard.press('Tab');
        const name = await page.evaluate(() => {
          const control = document.activeElement!;
          // A list takes the focus too, and its text is that of its first row.
          if (control.matches('div:not([role])')) return '';
          const label = document.getElementById(control.getAttribute('aria-labelledby') ?? '');
          return control.getAttribute('aria-label') ?? (label ?? control).textContent;
        });
        if (name.startsWith(wanted)) return;
      }
      throw new Error(`Tab doesn't lead to ${wanted}`);
    };
    /** Chooses in the window that opens, and comes back. */
    const choose = async (window: string, name: string, search?: string) => {
      await keyboard.press('Enter');
      await expect(page.getByRole('dialog', { name: window })).toBeVisible();
      if (search) {
        await tabTo(t('search'));
        await keyboard.type(search);
        // The other rows disappear a moment later.
        await expect(page.getByRole('button', { name: /^\d{4} - .*, / })).toHaveCount(1);
      }
      await tabTo(name);
      await keyboard.press('Enter');
    };
    const chooseAccount = (code: string) => choose(t('SELECT_ACCOUNT'), code, code);

    await page.getByRole('tab', { name: t('accounting'), exact: true }).click();
    await press('JOURNAL_LEDGER');
    await press('CREATE_NEW_JOURNAL_ENTRY');
    await expect(page.getByRole('button', { name: t('CHOOSE_ACCOUNT') })).toHaveCount(2);
    await tabTo(t('description'));
    await keyboard.type(description);
    await tabTo(t('CHOOSE_ACCOUNT'));
    await chooseAccount('9106');
    await tabTo(t('debitAmount'));
    await keyboard.type('7654321');
    await tabTo(t('SELECT_ANALYTICAL_TAGS'));
    await keyboard.press('Enter');
    await expect(page.getByRole('dialog').getByText(tag).last()).toBeVisible();
    await tabTo(tag);
    await keyboard.press('Space');
    await tabTo(t('save'));
    await keyboard.press('Enter');
    await tabTo(t('ADD_ROW'));
    await keyboard.press('Enter');
    // The new row has the focus.
    await expect(page.getByRole('button', { name: t('CHOOSE_ACCOUNT') }).last()).toBeFocused();
    await chooseAccount('1102');
    await expect(page.getByRole('dialog').getByText(bankAccount)).toBeVisible();
    await tabTo(bankAccount);
    await keyboard.press('Enter');
    await tabTo(t('creditAmount'));
    await keyboard.type('7654321');
    await tabTo(t('create'));
    await keyboard.press('Enter');

    const seen = async (title: string) => {
      await expect(page.getByRole('heading', { level: 1 }).last()).toContainText(title);
      await expect(page.getByText(description).last()).toBeVisible();
      await expect(page.getByText(/7,654,321/).last()).toBeVisible();
      // So soon after the last press, this one would be ignored.
      await page.waitForTimeout(400);
      await press('BACK');
    };
    await seen(t('JOURNAL_LEDGER'));
    await press('GENERAL_LEDGER_HISTORY');
    await seen(t('GENERAL_LEDGER_HISTORY'));
    await press('ACCOUNTS_REVIEW');
    await press('search');
    await field(t('search')).fill('9106');
    await page.getByRole('button', { name: /^9106.*7,654,321/ }).click();
    await seen(t('ACCOUNT_HISTORY'));
    await field(t('search')).fill('1102');
    await page.getByRole('button', { name: /^1102/ }).click();
    await page.getByRole('dialog').getByText(bankAccount).click();
    await seen(t('ACCOUNT_HISTORY'));
  });
}
