import type { Item } from '@/api/items';
import { toItemBody, toItemCopy, toItemForm, toUpdateBody } from './itemForm';

const item: Item = {
  _id: 'coffee',
  accCode: 1012,
  type: 'PRODUCT',
  name: 'قهوه',
  unit: 'kg',
  unitPrice: 1000,
  discountFlat: 50,
  discountRate: 0,
  purchaseUnitPrice: 700,
  inventoryCount: 12.5,
  taxable: '9%',
  imageUrl: 'https://files/coffee.png',
  barcode: { data: '626', type: 'ean13' },
  images: ['a.png'],
  createDate: 1,
};
const plans = [{ day: 5, startTime: '10:00', price: 40 }];
const variant = (value: string, inventoryCount: number) => ({
  id: value,
  variantInfo: { COLOR: value },
  unitPrice: 900,
  inventoryCount,
  barcode: { data: value, type: '' },
});
const mug: Item = { ...item, availableVariants: [variant('red', 4), variant('blue', 8)] };

test.each([
  [
    'an empty one',
    toItemForm(undefined, 'SERVICE'),
    { type: 'SERVICE', unitPrice: 0, inventoryCount: 0, purchaseUnitPrice: 0, taxable: '', barcode: undefined },
  ],
  [
    'typed numbers and a unit of its own',
    { ...toItemForm(), unitPrice: '12.50', discountRate: '99.5', unit: 'CUSTOM', customUnit: ' فنجان ' },
    { unitPrice: 12.5, discountRate: 99.5, unit: 'فنجان', customUnit: undefined },
  ],
  [
    'one as it was read',
    toItemForm(item),
    {
      _id: 'coffee',
      unitPrice: 1000,
      discountFlat: 50,
      inventoryCount: 12.5,
      taxable: 9,
      unit: 'kg',
      images: ['a.png'],
    },
  ],
  ['a unit by its name', toItemForm({ ...item, unit: 'Piece' }), { unit: 'pcs' }],
  ['a unit of its own', toItemForm({ ...item, unit: 'جعبه چوبی' }), { unit: 'جعبه چوبی' }],
  [
    'variants',
    toItemForm(mug),
    {
      unitPrice: 0,
      discountFlat: 0,
      inventoryCount: null,
      barcode: undefined,
      availableVariants: [
        {
          variantInfo: { COLOR: 'red' },
          barcode: { data: 'red', type: '' },
          ...{ unitPrice: 900, inventoryCount: 4, discountFlat: 0, discountRate: 0, purchaseUnitPrice: 0 },
        },
        expect.objectContaining({ inventoryCount: 8 }),
      ],
    },
  ],
  [
    'a copy, whose goods are still to come',
    toItemForm(toItemCopy(item)),
    { _id: undefined, accCode: undefined, createDate: undefined, name: 'قهوه', unitPrice: 1000, inventoryCount: 0 },
  ],
  [
    'a copy with variants',
    toItemForm(toItemCopy(mug)),
    { availableVariants: ['red', 'blue'].map(() => expect.objectContaining({ unitPrice: 900, inventoryCount: 0 })) },
  ],
  [
    'a draft with a new picture',
    toItemForm({ ...item, imageUrl: 'media1', isDraft: true, uniqueId: 7, uploadedImageUrl: 'https://files/new.png' }),
    { imageUrl: 'media1', isDraft: undefined, uniqueId: undefined, uploadedImageUrl: undefined },
  ],
  [
    'an appointment',
    toItemForm({ ...item, type: 'APPOINTMENT', appointmentPlans: plans }),
    { appointmentPlans: plans },
  ],
])('the form sends %s', (_what, form, sent) => {
  const body = toItemBody(form);
  expect(Object.fromEntries(Object.keys(sent).map((name) => [name, body[name as keyof typeof body]]))).toEqual(sent);
});

test('an edit writes only what the user changed over what others did meanwhile', () => {
  const opened = toItemForm(mug);
  const [red, blue] = opened.availableVariants;
  const form = { ...opened, name: 'ماگ', availableVariants: [{ ...red, unitPrice: '950' }, blue] };
  const newest = { ...mug, isArchived: true, availableVariants: [variant('red', 3), variant('blue', 1)] };
  const body = toUpdateBody(form, opened, newest);
  expect(body).toMatchObject({ name: 'ماگ', isArchived: true });
  expect(body.availableVariants).toMatchObject([
    { unitPrice: 950, inventoryCount: 3 },
    { unitPrice: 900, inventoryCount: 1 },
  ]);
  const left = toUpdateBody({ ...opened, availableVariants: [blue] }, opened, newest);
  expect(left.availableVariants).toMatchObject([{ variantInfo: { COLOR: 'blue' }, inventoryCount: 1 }]);
});
