import type { Item } from '@/api/items';
import { items, moveStock } from '@/local-backend/items';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { transaction } from '@/local-backend/server/records';
import { expect, handOn, test } from './journey';

for (const language of ['fa', 'en'] as const) {
  test(`a bag in two colours is added, found by its name, and changed while a colleague sells some (${language})`, async ({
    openApp,
  }) => {
    const page = await openApp({ as: { email: 'maryam@pelora.example', password }, language });
    const { t, press, field, choose } = handOn(page, language);
    const money = (title: string) =>
      page.getByRole('textbox', { name: `${title} (${language === 'fa' ? 'ریال' : 'IRR'})`, exact: true });

    await press('ITEMS');
    await press('CREATE_NEW_ITEM');
    await page.getByText(t('ITEM_PRODUCT_DESCRIPTION')).click();
    await field(t('ITEM_TITLE')).fill('کیف پارچه‌ای');
    await page.getByRole('switch', { name: t('ITEM_HAS_VARIATIONS') }).click();
    await press('ADD_VARIATIONS');
    await choose(t('OPTION_TYPE'), t('COLOR'));
    await field(t('OPTION_VALUE')).fill('قرمز');
    await field(t('ADD_ANOTHER_OPTION_VALUE')).fill('آبی');
    await press('save');
    await money(t('pricePerUnit')).first().fill('۹۰۰۰۰۰');
    await money(t('pricePerUnit')).last().fill('950000');
    await field(t('quantityStock')).fill('۱۲');
    await press('save');
    await expect(page.getByText(t('saved'))).toBeVisible();

    // After a restart.
    await page.reload();
    await press('ITEMS');
    await press('SEARCH');
    await field(t('itemName')).fill('پارچه');
    await page.getByText('کیف پارچه‌ای').click();
    await press('edit');
    await expect(field(t('quantityStock'))).toHaveValue('12');

    const bag = () => items.find(({ name }) => name.startsWith('کیف')) as Item;
    const [red, blue] = bag().availableVariants!;
    transaction(() => moveStock(bag()._id, blue.id, -5));
    await money(t('pricePerUnit')).last().fill('990000');
    await press('save');
    await expect(page.getByText('990,000')).toBeVisible();
    expect(bag().availableVariants).toMatchObject([
      { ...red, unitPrice: 900_000, inventoryCount: 0 },
      { ...blue, unitPrice: 990_000, inventoryCount: 7 },
    ]);
  });
}
