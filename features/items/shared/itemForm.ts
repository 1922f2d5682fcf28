import type { Barcode, ItemBody, ItemType, ItemVariantBody, MeasurementUnit } from '@/api/items';
import { layChanges } from '@/core/request/layChanges';
import { discountKindOf, type DiscountKind } from '@/ui/amounts/discounts';
import { builtInUnits } from './units/builtInUnits';
import type { ItemRecord } from './itemRecord';
import { CUSTOM_UNIT, isPresetMeasurementUnit, resolveUnitToCode } from './units/units';

/** The numbers of an item that variants have for themselves. Forms hold them as they are typed. */
const variantFigures = ['unitPrice', 'discountFlat', 'discountRate', 'purchaseUnitPrice', 'inventoryCount'] as const;
const itemFigures = [...variantFigures, 'purchaseDiscountFlat', 'purchaseDiscountRate'] as const;

export type VariantFigure = (typeof variantFigures)[number];
type ItemFigure = (typeof itemFigures)[number];

export interface VariantForm extends Record<VariantFigure, string> {
  variantInfo: Record<string, string>;
  barcode: Barcode;
  discountType: DiscountKind;
  /** Which of the figures can't be taken as they are. */
  errors: Partial<Record<VariantFigure, boolean>>;
}

/** An item while it is written. One with variants has its figures in them alone. */
export interface ItemForm
  extends Omit<ItemRecord, ItemFigure | 'availableVariants' | 'barcode' | 'unit'>, Record<ItemFigure, string> {
  availableVariants: VariantForm[];
  barcode: Barcode;
  /** A code of the list of units, or `CUSTOM_UNIT` while `customUnit` holds the user's own. */
  unit: string;
  customUnit: string;
}

const noBarcode = (): Barcode => ({ data: '', type: '' });

const textsOf = <Field extends string>(
  fields: readonly Field[],
  record: { [Name in Field]?: number | string | null },
) => Object.fromEntries(fields.map((field) => [field, String(record[field] ?? '')])) as Record<Field, string>;

const numbersOf = <Field extends string>(fields: readonly Field[], form: Record<Field, string>) =>
  Object.fromEntries(fields.map((field) => [field, Number(form[field])])) as Record<Field, number>;

/** A variant of which nothing is known yet but what it is. */
export const emptyVariant = (variantInfo: Record<string, string>): VariantForm => toVariantForm({ variantInfo });

const toVariantForm = (variant: ItemVariantBody): VariantForm => ({
  ...textsOf(variantFigures, variant),
  variantInfo: variant.variantInfo,
  barcode: variant.barcode ?? noBarcode(),
  discountType: discountKindOf(variant),
  errors: {},
});

/** How a form holds a stored unit. Once the server's units have come, own text may turn out to be one of them. */
export function toUnitFields(unit: string | undefined, units: readonly MeasurementUnit[] = builtInUnits) {
  const isOwn = Boolean(unit?.trim()) && !isPresetMeasurementUnit(unit, { items: units });
  return isOwn
    ? { unit: CUSTOM_UNIT, customUnit: unit ?? '' }
    : { unit: resolveUnitToCode(unit, units), customUnit: '' };
}

/** Some rates are stored with their sign. */
const toRate = (rate: number | string | undefined) => {
  const text = String(rate ?? '')
    .replace('%', '')
    .trim();
  return text && Number(text) >= 0 ? Number(text) : text;
};

/** What only the server gives an item, so that a new one begins without it. */
const ownToOne = [
  '_id',
  'accCode',
  'variantOfId',
  'creatorUserId',
  'createDate',
  'deleted',
  'deletedById',
  'deletedAt',
];

/** The same record for an item that isn't there yet. */
export const toNewItem = (item: ItemRecord): ItemRecord =>
  Object.fromEntries(Object.entries(item).filter(([field]) => !ownToOne.includes(field))) as unknown as ItemRecord;

const withoutStock = <Stock extends { inventoryCount?: number | null }>(stock: Stock): Stock => ({
  ...stock,
  inventoryCount: null,
});

/** The record for another item like this one. The goods in stock stay with the first, or they would count twice. */
export const toItemCopy = (item: ItemRecord): ItemRecord =>
  toNewItem(withoutStock({ ...item, availableVariants: item.availableVariants?.map(withoutStock) }));

/** The form as it opens: empty, or with an item or a draft, whose numbers become texts. */
export function toItemForm(
  item?: ItemRecord,
  type: ItemType = 'PRODUCT',
  units: readonly MeasurementUnit[] = builtInUnits,
): ItemForm {
  const record: ItemRecord = { type, name: '', ...item };
  return {
    description: '',
    category: '',
    sku: '',
    minimumStockAlert: '',
    openingStockDate: null,
    itemCategory: '',
    itemSubCategory: '',
    imageUrl: '',
    images: [],
    attachments: [],
    appointmentPlans: [],
    isInternalUseOnly: false,
    govId: '',
    ...record,
    ...textsOf(itemFigures, record),
    ...toUnitFields(record.unit, units),
    taxable: toRate(record.taxable),
    purchaseTaxable: toRate(record.purchaseTaxable),
    // In a draft, `imageUrl` is the picture's id and not its address.
    uploadedImageUrl: record.uploadedImageUrl ?? (record.isDraft ? '' : record.imageUrl),
    availableVariants: (record.availableVariants ?? []).map(toVariantForm),
    barcode: record.barcode ?? noBarcode(),
  };
}

const codeOf = ({ barcode }: { barcode: Barcode }) => (barcode.data ? { barcode } : {});

/** With variants, each of them has the figures and a barcode, and the item has none. */
const withoutOwnFigures = <Body extends ItemBody>({ barcode, ...body }: Body) =>
  body.availableVariants?.length
    ? { ...body, unitPrice: 0, discountFlat: 0, discountRate: 0, inventoryCount: null }
    : { ...body, ...(barcode && { barcode }) };

/** What the form sends of an item. */
export function toItemBody({
  customUnit,
  isDraft: _isDraft,
  uniqueId: _uniqueId,
  uploadedImageUrl: _uploadedImageUrl,
  sent: _sent,
  isAsSent: _isAsSent,
  opened: _opened,
  barcode,
  ...form
}: ItemForm): ItemBody {
  return withoutOwnFigures({
    ...form,
    ...numbersOf(itemFigures, form),
    ...codeOf({ barcode }),
    unit: form.unit === CUSTOM_UNIT ? customUnit.trim() : form.unit,
    availableVariants: form.availableVariants.map((variant) => ({
      variantInfo: variant.variantInfo,
      ...codeOf(variant),
      ...numbersOf(variantFigures, variant),
    })),
  });
}

/** With its variants by what they are, so that each can be changed by itself. */
const byVariant = ({ availableVariants = [], ...body }: ItemBody) => ({
  ...body,
  availableVariants: Object.fromEntries(
    availableVariants.map((variant) => [JSON.stringify(variant.variantInfo), variant]),
  ) as Record<string, ItemVariantBody | undefined>,
});

/**
 * The body for an item that colleagues and sales change too: the newest record with what was changed in the form since
 * `opened`. What was sold meanwhile doesn't come back into stock.
 */
export function toUpdateBody(form: ItemForm, opened: ItemForm, newest: ItemRecord): ItemBody {
  const { availableVariants, ...body } = layChanges(
    byVariant(toItemBody(toItemForm(newest))),
    byVariant(toItemBody(opened)),
    byVariant(toItemBody(form)),
  );
  const variants = Object.values(availableVariants).filter((variant) => variant !== undefined);
  return withoutOwnFigures({ ...body, availableVariants: variants });
}
