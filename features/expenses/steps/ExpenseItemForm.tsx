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
import { useMissingField } from '@/ui/fields/useMissingField';
import { VatRateField } from './VatRateField';

const blank: Omit<SplitItemDraft, 'totalAmount'> & { totalAmount: string } = {
  title: '',
  totalAmount: '',
  vatAccCode: '',
};

/** The first field that a part still needs. */
function missingIn({ title, totalAmount }: typeof blank) {
  if (title === '') return 'title';
  return Number(totalAmount) > 0 && !moneyError(totalAmount) ? undefined : 'totalAmount';
}

/** The part of a split amount that stands in the fields, and has not been added yet. For observers. */
export function useTypedPart() {
  const { vatList, isVatListLoading, hasVatListFailed } = useExpense();
  const { formState, updateFormState, setFormState } = useFormState(blank);
  const { pointAt, errorOf } = useMissingField<'title' | 'totalAmount'>();
  // The field shows the first rate until the user chooses one.
  const part = { ...formState, vatAccCode: formState.vatAccCode || (vatList[0]?.accCode ?? '') };
  const missing = missingIn(part);
  const clear = () => {
    pointAt();
    setFormState(blank);
  };
  return {
    part,
    isEmpty: part.title === '' && part.totalAmount === '',
    isComplete: missing === undefined,
    /** False until the rates are loaded, as the part's VAT would be lost. */
    canBeAdded: !isVatListLoading && !hasVatListFailed,
    errorOf,
    change: (changes: Partial<typeof blank>) => {
      pointAt();
      updateFormState(changes);
    },
    clear,
    /** Gives the part and empties the fields. If the part isn't complete, it stays, and the missing field is marked. */
    take: (): SplitItemDraft | undefined => {
      if (missing) pointAt(missing);
      else clear();
      return missing ? undefined : part;
    },
  };
}

interface ExpenseItemFormProps extends ReturnType<typeof useTypedPart> {
  onAdd: () => void;
}

/** Writes one part of a split amount. */
export const ExpenseItemForm = observer(function ExpenseItemForm({
  part,
  isComplete,
  canBeAdded,
  errorOf,
  change,
  onAdd,
}: ExpenseItemFormProps) {
  const { t } = useTranslation();
  const { vatList } = useExpense();
  const { title, totalAmount } = part;
  const account = vatAccountOfItem(part, vatList);
  const error = moneyError(totalAmount);
  return (
    <FieldGroup style={{ paddingTop: 0 }}>
      <FloatingLabelInput
        required
        placeholder={t('title')}
        value={title}
        onChangeText={(text) => change({ title: text })}
        {...errorOf('title')}
      />
      <AmountInput
        required
        keyboardType="decimal-pad"
        placeholder={t('amountTaxInc')}
        value={totalAmount}
        onChangeText={(text) => change({ totalAmount: text })}
        {...errorOf('totalAmount')}
        {...(error && { hasError: true, errorText: t(error) })}
      />
      <VatRateField account={account} setVatAccCode={(vatAccCode) => change({ vatAccCode })} />
      <GreyRow
        title={t('ITEM_TAX_AMOUNT')}
        value={vatWithin(totalAmount, account?.vatRate)}
        valueType="currency"
        containerStyle={{ marginTop: 16 }}
      />
      <IconTitleButton
        icon="plus-square-o"
        title={t('ADD_ROW')}
        disabled={!isComplete || !canBeAdded}
        onPress={onAdd}
        style={{ marginTop: 16 }}
      />
    </FieldGroup>
  );
});
