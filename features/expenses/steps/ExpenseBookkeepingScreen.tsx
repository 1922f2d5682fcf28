import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { VoucherLineDraft } from '@/features/accounting/shared/voucherLines';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import { useDefaultLines } from '@/features/expenses/entry/useDefaultLines';
import { RetryRow } from '@/ui/lists/RetryRow';
import { AccountField } from './AccountField';
import { ExpenseFormLayout, stepOf } from './ExpenseFormLayout';

/** The account that the money came from, and the one that it went to. */
export const ExpenseBookkeepingScreen = stepOf(
  observer(function ExpenseBookkeepingForm() {
    const { t } = useTranslation();
    const { kind, expenseInfo, initialExpense } = useExpense();
    const { defaultFrom = {}, defaultTo = {}, hasFailed, reload } = useDefaultLines();
    const defaults = { fromVoucherItem: defaultFrom, toVoucherItem: defaultTo };
    const [chosen, setChosen] = useState({
      fromVoucherItem: expenseInfo.fromVoucherItem,
      toVoucherItem: expenseInfo.toVoucherItem,
    });
    const [customerId, setCustomerId] = useState(expenseInfo.customerId);

    /** The user's choice, or else the default in a new entry. */
    const lineOf = (side: keyof typeof chosen): VoucherLineDraft => {
      const isPrefilled = !expenseInfo._id && defaults[side].accountSlug;
      return isPrefilled && !chosen[side].selectedAccountTitle ? defaults[side] : chosen[side];
    };
    const lines = { fromVoucherItem: lineOf('fromVoucherItem'), toVoucherItem: lineOf('toVoucherItem') };

    const choose = (side: keyof typeof chosen) => (line: VoucherLineDraft, pickedCustomerId?: string) => {
      setChosen((before) => ({ ...before, [side]: line }));
      if (side !== kind.moneySide) return;
      // A customer who was picked with this account is dropped with it.
      setCustomerId((before) => pickedCustomerId ?? (before === initialExpense.customerId ? before : ''));
    };

    return (
      <ExpenseFormLayout
        heading="BOOKKEEPING_ACCOUNTS"
        description={kind.texts.accountsDescription}
        input={chosen}
        fields={() => ({ ...lines, customerId })}
        next="calculations"
      >
        {hasFailed ? <RetryRow text={t('DEFAULT_ACCOUNTS_NOT_LOADED')} onRetry={reload} /> : null}
        <AccountField
          side="from"
          line={lines.fromVoucherItem}
          setLine={choose('fromVoucherItem')}
          initialLine={defaults.fromVoucherItem}
        />
        <AccountField
          side="to"
          line={lines.toVoucherItem}
          setLine={choose('toVoucherItem')}
          initialLine={defaults.toVoucherItem}
        />
      </ExpenseFormLayout>
    );
  }),
);
