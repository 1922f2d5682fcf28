import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useFormState } from '@/core/useFormState';
import { expenseAmountError } from '@/features/expenses/entry/expenseBody';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import { expenseFigures, vatAccountOf } from '@/features/expenses/entry/expenseFigures';
import { AmountInput } from '@/ui/amounts/AmountInput';
import { countsInRials } from '@/ui/amounts/businessCurrency';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { AppText } from '@/ui/text/AppText';
import { ExpenseFormLayout, stepOf } from './ExpenseFormLayout';
import { ExpenseItem } from './ExpenseItem';
import { ExpenseItemForm, useTypedPart } from './ExpenseItemForm';
import { VatRateField } from './VatRateField';

/** How much it was, in one sum or in parts, and the VAT in it. */
export const ExpenseCalculationsScreen = stepOf(
  observer(function ExpenseCalculationsForm() {
    const { t } = useTranslation();
    const { kind, expenseInfo, vatList, isVatListLoading, hasVatListFailed } = useExpense();
    const [isSplit, setIsSplit] = useState(expenseInfo.expenseItems.length > 0);
    const [expenseItems, setExpenseItems] = useState(expenseInfo.expenseItems);
    const typed = useTypedPart();
    const { formState, updateFormState } = useFormState({
      amount: expenseInfo.amount,
      vatAccCode: expenseInfo.vatAccCode,
    });
    const { amount } = formState;
    const single = { ...expenseInfo, ...formState, expenseItems: [] };
    const error = expenseAmountError(single);
    const figures = expenseFigures(
      isSplit ? { ...single, amount: '0', expenseItems } : single,
      vatList,
      countsInRials(),
    );
    const tax = isVatListLoading || hasVatListFailed ? undefined : figures.tax;

    const isSplitOff = typed.isEmpty ? expenseItems.length === 0 : !typed.canBeAdded;

    /** All parts with the one in the fields; nothing when that isn't complete. */
    const addPart = () => {
      const part = typed.take();
      const all = part && [...expenseItems, part];
      if (all) setExpenseItems(all);
      return all;
    };
    const takeParts = () => {
      const all = typed.isEmpty ? expenseItems : addPart();
      return all && { expenseItems: all };
    };

    return (
      <ExpenseFormLayout
        heading={kind.texts.calculations}
        description={kind.texts.calculationsDescription}
        isBtnDeactive={isSplit ? isSplitOff : amount === '' || error !== undefined}
        input={{ ...formState, expenseItems: isSplit ? expenseItems : [] }}
        fields={() => (isSplit ? takeParts() : { ...formState, expenseItems: [] })}
        next="labels"
        footer={
          <Totals
            rows={
              isSplit
                ? [
                    [kind.texts.total, figures.amount],
                    ['totalVatAmount', tax],
                  ]
                : [['TOTAL_TAX_AMOUNT', tax]]
            }
          />
        }
      >
        <SwitchRow
          title={t(kind.texts.split)}
          valueText={t(isSplit ? 'YES' : 'NO')}
          helperText={t(kind.texts.splitHelper)}
          value={isSplit}
          onValueChange={(isOn) => {
            setIsSplit(isOn);
            typed.clear();
          }}
        />
        {isSplit ? (
          <>
            <ExpenseItemForm {...typed} onAdd={addPart} />
            {expenseItems.map((item, index) => (
              <ExpenseItem
                // oxlint-disable-next-line react/no-array-index-key -- parts have no ids, and may read the same
                key={index}
                itemData={item}
                index={index}
                vat={figures.parts[index].vat}
                setExpenseItems={setExpenseItems}
              />
            ))}
          </>
        ) : (
          <>
            <AmountInput
              required
              keyboardType="decimal-pad"
              placeholder={t('amountTaxInc')}
              value={amount}
              onChangeText={(text) => updateFormState({ amount: text })}
              hasError={error !== undefined}
              errorText={error && t(error)}
            />
            <VatRateField
              account={vatAccountOf(single, vatList)}
              setVatAccCode={(vatAccCode) => updateFormState({ vatAccCode })}
            />
          </>
        )}
      </ExpenseFormLayout>
    );
  }),
);

/** Leaves out what isn't known yet, such as the VAT while its rates are loading. */
const Totals = observer(function Totals({ rows }: { rows: [label: TextKey, amount: number | undefined][] }) {
  const { t } = useTranslation();
  return (
    <View
      style={{
        gap: 4,
        paddingHorizontal: 16,
        paddingVertical: 12,
        borderTopWidth: 1,
        borderColor: preferencesStore.NEWCOLORS.border,
      }}
    >
      {rows.map(([label, amount]) => (
        <View key={label} style={{ flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 4 }}>
          <AppText>{t(label)}</AppText>
          {amount === undefined ? (
            <AppText>…</AppText>
          ) : (
            <CurrencyText style={{ fontWeight: '700' }}>{amount}</CurrencyText>
          )}
        </View>
      ))}
    </View>
  );
});
