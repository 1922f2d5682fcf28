import type { Locator, Route } from '@playwright/test';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, expectAccessible, handOn, test } from './journey';

/** What gets to the clipboard when a text is marked and copied. */
const copyByHand = (text: Locator) =>
  text.evaluate(
    (element) =>
      new Promise<string>((resolve) => {
        addEventListener('copy', ({ clipboardData }) => resolve(clipboardData!.getData('text/plain')), { once: true });
        getSelection()!.selectAllChildren(element);
        document.execCommand('copy');
      }),
  );

for (const [language, theme] of [
  ['fa', 'light'],
  ['en', 'dark'],
] as const) {
  test(`a link with two places is created, paid twice, sold out, booked and settled (${language})`, async ({
    openApp,
    backend,
  }) => {
    test.slow();
    const phone = { as: { email: 'maryam@pelora.example', password }, language, theme };
    const page = await openApp(phone);
    const { t, press, field } = handOn(page, language);
    const sees = (text: string) => expect(page.getByText(text, { exact: true }).last()).toBeVisible();
    const title = 'کارگاه لاته‌آرت';

    await page.getByRole('tab', { name: t('IPG') }).click();
    await press('PAYMENT_LINK');
    await field(`${t('title')} (${t('MAX_30_CHARS')})`).fill(title);
    await field(t('AMOUNT')).fill('۲٬۵۰۰٬۰۰۰');
    await page.getByRole('switch', { name: t('LIMIT_PAYMENT_COUNT') }).click();
    await field(t('LINK_MAX_COUNT')).fill('۲');
    await press('NEXT');
    await page.getByRole('checkbox', { name: t('FIRST_LAST_NAME') }).click();
    await expectAccessible(page, 'the payer’s form');
    await press('NEXT');
    await press('GENERATE_LINK');
    await sees(t('SHARE_PAYMENT_URL'));
    await expectAccessible(page, 'the link to share');

    // The wizard's steps are removed, so "back" leads to the link.
    await page.goBack();
    await sees(t('PAYMENT_LINK_DETAILS'));
    const address = await copyByHand(page.getByRole('link').last());
    const customer = await page.context().newPage();
    const open = () => customer.goto(address);
    for (const name of ['پگاه مرادی', 'آرش بهرامی']) {
      await open();
      await expectAccessible(customer, 'the payment page');
      await customer.getByLabel(t('mobile')).fill('09121234567');
      await customer.getByLabel(t('FIRST_LAST_NAME')).fill(name);
      // The answer to the first press gets lost. The second press must not pay again.
      const loseAnswer = async (route: Route) => {
        await route.fetch({ maxRedirects: 0 });
        await route.abort();
      };
      await customer.route('**/pay/**', loseAnswer, { times: 1 });
      const pay = customer.getByRole('button').first();
      await pay.click();
      await expect(customer.getByRole('alert')).toContainText('پاسخی نرسید');
      await pay.click();
      await expect(customer.getByRole('alert')).toHaveText('پرداخت انجام شد.');
      await customer.goBack();
      await expect(customer.getByRole('alert')).toHaveText('پرداخت انجام شد.');
    }
    await open();
    await expect(customer.getByRole('alert')).toHaveText('تمام شده است.');

    await page.getByRole('tab', { name: t('TRANSACTIONS') }).click();
    await sees('پگاه مرادی');
    await sees('آرش بهرامی');
    await sees(`(${t('LINK_SOLD_OUT')})`);
    await expect(page.getByText(/5,000,000/)).toBeVisible();
    await expectAccessible(page, 'the payments');
    await press('BACK');
    const link = page.getByRole('button', { name: title });
    await expect(link).toBeVisible();

    // A payment becomes an income of the same amount.
    await link.click();
    await page.getByRole('tab', { name: t('TRANSACTIONS') }).click();
    await press('INCOME_CREATE');
    await field(t('INCOME_TITLE')).fill(title);
    for (const step of ['title', 'accounts', 'amount', 'labels', 'pictures']) {
      await test.step(step, () => press('SAVE_N_CONTINUE'));
    }
    await press('SAVE_N_EXIT');
    await expect(page.getByRole('button', { name: new RegExp(`${title}.*2,500,000`, 's') })).toBeVisible();

    // The bank pays both out on the next day.
    backend.moveClock(24 * 60 * 60);
    const nextDay = await openApp(phone);
    await nextDay.getByRole('tab', { name: t('IPG') }).click();
    await nextDay.getByRole('tab', { name: t('SETTLEMENTS') }).click();
    await nextDay
      .getByRole('button', { name: t('DETAILS') })
      .first()
      .click();
    const settlement = nextDay.getByRole('dialog');
    await expect(settlement.getByText('پگاه مرادی')).toBeVisible();
    await expect(settlement.getByText('آرش بهرامی').first()).toBeVisible();
    await expect(settlement.getByText(t('TRANSACTION_NOT_SETTLED'))).toHaveCount(0);
    await expectAccessible(nextDay, 'a settlement');
  });
}
