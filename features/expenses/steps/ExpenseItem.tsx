import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { SplitItemDraft } from '@/features/expenses/entry/expenseEntry';
import { IconButton } from '@/ui/buttons/IconButton';
import { Card } from '@/ui/cards/Card';
import { GreyRow } from '@/ui/cards/GreyRow';
import { AppText } from '@/ui/text/AppText';

interface ExpenseItemProps {
  itemData: SplitItemDraft;
  index: number;
  vat: number;
  setExpenseItems: (change: (items: SplitItemDraft[]) => SplitItemDraft[]) => void;
}

/** One part of a split amount. */
export const ExpenseItem = observer(function ExpenseItem({ itemData, index, vat, setExpenseItems }: ExpenseItemProps) {
  const { t } = useTranslation();
  const { title, totalAmount } = itemData;
  const place = `#${index + 1}`;
  const remove = () => setExpenseItems((items) => items.filter((_item, other) => other !== index));
  return (
    <Card style={{ gap: 8, marginTop: 16, padding: 12 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
        <AppText style={{ fontSize: 14, fontWeight: '700' }}>{place}</AppText>
        <IconButton icon="delete" label={`${t('delete')} ${place}`} onPress={remove} />
      </View>
      <GreyRow title={t('title')} value={title} />
      <GreyRow title={t('amountTaxInc')} value={totalAmount} valueType="currency" />
      <GreyRow title={t('ITEM_TAX_AMOUNT')} value={vat} valueType="currency" />
    </Card>
  );
});
