import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, expectAccessible, handOn, test } from './journey';

for (const [language, theme] of [
  ['fa', 'light'],
  ['en', 'dark'],
] as const) {
  test(`a link with two places is created, paid twice and then sold out (${language})`, async ({ openApp }) => {
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language, theme });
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

    // The steps are gone: the way back leads to the link.
    await page.goBack();
    await sees(t('PAYMENT_LINK_DETAILS'));
    const address = await page.getByRole('link').last().innerText();
    const customer = await page.context().newPage();
    const open = () => customer.goto(address.replaceAll(/[\u2066-\u2069]/g, ''));
    for (const name of ['پگاه مرادی', 'آرش بهرامی']) {
      await open();
      await customer.getByLabel(t('mobile')).fill('09121234567');
      await customer.getByLabel(t('FIRST_LAST_NAME')).fill(name);
      await customer.getByRole('button').first().click();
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
    await expect(page.getByRole('button', { name: title })).toBeVisible();
  });
}
