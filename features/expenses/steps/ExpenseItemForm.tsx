import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useFormState } from '@/core/useFormState';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import type { SplitItemDraft } from '@/features/expenses/entry/expenseEntry';
import { vatAccountOfItem } from '@/features/expenses/entry/expenseFigures';
import { vatWithin } from '@/features/figures/vat';
import { AmountInput } from '@/ui/amounts/AmountInput';
import { moneyError } from '@/ui/amounts/moneyError';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { FieldGroup } from '@/ui/cards/FieldGroup';
import { GreyRow } from '@/ui/cards/GreyRow';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { VatRateField } from './VatRateField';

const blank: Omit<SplitItemDraft, 'totalAmount'> & { totalAmount: string } = {
  title: '',
  totalAmount: '',
  vatAccCode: '',
};

/** Writes one part of a split amount. What is typed here redraws nothing else. */
export const ExpenseItemForm = observer(function ExpenseItemForm({ onAdd }: { onAdd: (item: SplitItemDraft) => void }) {
  const { t } = useTranslation();
  const { vatList, isVatListLoading, hasVatListFailed } = useExpense();
  const { formState, updateFormState, setFormState } = useFormState(blank);
  // It begins with the rate that the field shows.
  const item = { ...formState, vatAccCode: formState.vatAccCode || (vatList[0]?.accCode ?? '') };
  const { title, totalAmount } = item;
  const account = vatAccountOfItem(item, vatList);
  const error = moneyError(totalAmount);
  const isComplete = title !== '' && Number(totalAmount) > 0 && !error && !isVatListLoading && !hasVatListFailed;

  const handleAddRow = () => {
    onAdd(item);
    setFormState(blank);
  };

  return (
    <FieldGroup style={{ paddingTop: 0 }}>
      <FloatingLabelInput
        required
        placeholder={t('title')}
        value={title}
        onChangeText={(text) => updateFormState({ title: text })}
      />
      <AmountInput
        required
        keyboardType="decimal-pad"
        placeholder={t('amountTaxInc')}
        value={totalAmount}
        onChangeText={(text) => updateFormState({ totalAmount: text })}
        hasError={error !== undefined}
        errorText={error && t(error)}
      />
      <VatRateField account={account} setVatAccCode={(vatAccCode) => updateFormState({ vatAccCode })} />
      <GreyRow
        title={t('ITEM_TAX_AMOUNT')}
        value={vatWithin(totalAmount, account?.vatRate)}
        valueType="currency"
        containerStyle={{ marginTop: 16 }}
      />
      <IconTitleButton
        icon="plus-square-o"
        title={t('ADD_ROW')}
        disabled={!isComplete}
        onPress={handleAddRow}
        style={{ marginTop: 16 }}
      />
    </FieldGroup>
  );
});
