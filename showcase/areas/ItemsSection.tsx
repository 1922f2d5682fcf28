/*
 * Shows item cards, the stock stepper and the form for a VAT account. The item records spread one
 * base product and override the fields that matter for a case, such as discounts, negative stock
 * or a draft. Pressing a card or saving the form only raises a toast.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { VatAccountForm } from '@/features/accounting/shared/registerForms/VatAccountForm';
import { ItemListCard } from '@/features/items/shared/ItemListCard';
import type { ItemRecord } from '@/features/items/shared/itemRecord';
import { StockStepper } from '@/features/items/shared/StockStepper';
import { Group, say } from '@/showcase/Group';
import { checkErrors } from '@/ui/amounts/checks';
import { ToastIt } from '@/ui/toasts/toasts';

const name = say('Ground coffee', 'قهوه آسیاب‌شده');
const coffee: ItemRecord = { type: 'PRODUCT', name, unitPrice: 1000, inventoryCount: 12.5 };
/**
 * Without a third argument the discount is 0, as for the white mug, whose stock is -2.
 */
const variant = (value: string, inventoryCount: number, discountRate = 0) => ({
  variantInfo: { COLOR: value },
  unitPrice: 2_600_000,
  inventoryCount,
  discountRate,
});

/**
 * The cases include both kinds of discount at once, stock of -5 under an alert level of 3, a name
 * repeated eight times to test wrapping, and a service with no price or stock.
 */
const items: ItemRecord[] = [
  { ...coffee, discountRate: 10, discountFlat: 300 },
  { ...coffee, inventoryCount: -5, minimumStockAlert: 3 },
  { ...coffee, discountRate: 100 },
  { ...coffee, name: `${name} `.repeat(8), unitPrice: 98_765_432_100, discountFlat: 1, inventoryCount: 123_456 },
  { ...coffee, isDraft: true },
  { type: 'SERVICE', name: say('Repair', 'تعمیر') },
  { type: 'APPOINTMENT', name: say('Workshop', 'کارگاه'), unitPrice: 5 },
  {
    ...coffee,
    name: say('Mug', 'ماگ'),
    availableVariants: [variant(say('Green', 'سبز'), 14, 15), variant(say('White', 'سفید'), -2)],
  },
];

/**
 * Keeps the stepper's text in state, because the stepper takes its value from outside. The text is
 * checked again on each render, so the error follows the typing.
 */
function Stock(props: { initial: string; hasLabel?: boolean }) {
  // Read on mount only; a later change of initial has no effect.
  const [stock, setStock] = useState(props.initial);
  return <StockStepper {...props} value={stock} onChangeText={setStock} hasError={checkErrors(stock)} />;
}

export default function ItemsSection() {
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
      <Group name="ItemListCard">
        {items.map((item, index) => (
          <ItemListCard key={index} itemData={item} handleItemSelect={() => ToastIt(item.name)} />
        ))}
      </Group>
      <Group name="StockStepper">
        <Stock initial="2.5" />
        <Stock initial="" hasLabel />
      </Group>
      <Group name="VatAccountForm">
        <VatAccountForm onSaved={(rate) => ToastIt(String(rate))} />
      </Group>
    </ScrollView>
  );
}
