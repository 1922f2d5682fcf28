import * as api from '@/api/balanceSheetRegisters';
import { logIn, testBackend } from '@/testing/testSession';

testBackend();
const shop = 'business-toranj';
/** As a record, to call them by names that are put together. */
const operations = { ...api };
beforeAll(() => logIn('maryam@pelora.example'));

const kinds = ['Liability', 'Asset', 'Equity'] as const;

test.each(kinds)('%s: records, labels and categories are kept apart from the other registers', async (kind) => {
  const create = operations[`create${kind}`];
  const made = (await create(shop, { title: 'x', companyId: 'another' }))!.itemInfo!;
  const { _id: id = '', number } = made;
  expect(made).toMatchObject({ title: 'x', companyId: shop });
  expect((await operations[`get${kind}Number`](shop))?.itemInfo).not.toBe(number);
  const copy = (await operations[`duplicate${kind}`](shop, id))!.itemInfo!;
  expect(copy.number).not.toBe(number);
  await operations[`update${kind}`](shop, id, { title: 'y' });
  await operations[`delete${kind}`](shop, copy._id!);
  expect((await operations[`get${kind}List`](shop))?.items).toMatchObject([{ _id: id, title: 'y', number }]);
  expect((await operations[`filterSort${kind}`](shop, 0, '&number=nothing'))?.items).toEqual([]);

  const text = 'data:text/plain,receipt';
  const { itemInfo: withFile } = (await operations[`upload${kind}Attachment`](shop, id, text, 'a.txt', 'text/plain'))!;
  expect(withFile?.attachments).toHaveLength(1);
  await operations[`delete${kind}Attachment`](shop, id, withFile!.attachments![0]);
  expect((await operations[`get${kind}List`](shop))?.items?.[0].attachments).toEqual([]);

  const label = (await operations[`create${kind}Label`](shop, 'a', '#fff'))!.itemInfo!;
  await operations[`update${kind}Label`](shop, label._id, 'b', '#000', true);
  expect((await operations[`get${kind}LabelList`](shop))?.itemInfo).toMatchObject([{ name: 'b', color: '#000' }]);
  await operations[`delete${kind}Label`](shop, label._id);
  expect((await operations[`get${kind}LabelList`](shop))?.itemInfo).toEqual([]);

  const category = (await operations[`create${kind}CustomCategory`](shop, 'c'))!.itemInfo!;
  await operations[`update${kind}CustomCategory`](shop, 'd', ['e'], category._id);
  expect((await operations[`get${kind}CustomCats`](shop))?.itemInfo).toMatchObject([
    { title: 'd', subCategories: ['e'] },
  ]);
  expect((await operations[`get${kind}DefaultCats`]())?.itemInfo?.length).toBeGreaterThan(0);
});
