import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, expectAccessible, handOn, test } from './journey';

for (const language of ['fa', 'en'] as const) {
  test(`invoices are found, filtered and put into order (${language})`, async ({ openApp, backend }) => {
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language });
    const { t, press, startingWith } = handOn(page, language);
    const invoice = page.getByRole('button', { name: /INV\d+/ });
    const chip = (name: string) => page.getByRole('tab', { name: new RegExp(`^${name}`) });
    const choose = async (title: string, choice: string) => {
      await startingWith(title).click();
      await page.getByText(choice, { exact: true }).last().click();
    };
    const lastFilters = () => {
      const { page: _page, pageSize: _size, ...asked } = backend.requests('/invoice/business-toranj').at(-1)!.query;
      return asked;
    };
    const newest = { isArchived: 'false', sortBy: 'createDate', order: 'desc' };

    await page.getByRole('tab', { name: t('SHOP') }).click();
    await expect(invoice.first()).toContainText('INV1002');
    await expectAccessible(page);
    await press('INVOICES');
    await expect(invoice.last()).toBeVisible();
    expect(lastFilters()).toEqual(newest);
    await expectAccessible(page);

    await startingWith(t('SORT_ORDER')).click();
    await press('PRICE_LOWEST');
    await expect.poll(lastFilters).toEqual({ isArchived: 'false', sortBy: 'totalInvoicePrice', order: 'asc' });
    await startingWith(t('SORT_ORDER')).click();
    await press('NEWEST');

    await press('SEARCH');
    await page.getByRole('textbox').last().fill('۱۰۰۴');
    await expect(invoice.filter({ visible: true })).toHaveCount(1);
    await expect(invoice.last()).toContainText('INV1004');

    // A chip removes the search. A reload keeps the chip, but removes the filters of the dialog.
    await chip(t('UNPAID')).click();
    await expect.poll(lastFilters).toEqual({ ...newest, state: 'UNPAID' });
    await startingWith(t('filter')).click();
    await choose(t('RETURNS'), t('DONT_HAVE'));
    await choose(t('DELIVERY_STATUS'), t('NOT_DELIVERED'));
    await expectAccessible(page);
    await press('apply');
    await expect
      .poll(lastFilters)
      .toEqual({ ...newest, state: 'UNPAID', hasReturns: 'false', deliveryStatus: 'NOT_DELIVERED' });
    await expect(startingWith(t('filter'))).toContainText('3');
    await press('refresh');
    await expect.poll(lastFilters).toEqual({ ...newest, state: 'UNPAID' });

    await startingWith(t('filter')).click();
    await press('REMOVE_ALL_FILTERS');
    await press('apply');
    await expect.poll(lastFilters).toEqual(newest);
    await expect(chip(t('ALL'))).toHaveAttribute('aria-selected', 'true');
  });
}
