/*
 * Offers a sheet with two links, one to the incomes and one to the expenses. Each link names a
 * stack and the screen to open inside it, and the props that open and close the sheet are passed
 * through unchanged.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { LinkSheet } from '@/features/home/prompts/LinkSheet';
import type { PromptModalProps } from '@/features/home/prompts/PromptSheet';

/** The two lists of money that comes and goes without an invoice. */
export const IncomeExpenseModal = observer(function IncomeExpenseModal(props: PromptModalProps) {
  const { t } = useTranslation();
  return (
    <LinkSheet
      {...props}
      title={t('INCOME_EXPENSE_MANAGEMENT')}
      links={[
        { text: t('incomes'), leadsTo: ['AddIncomeStack', { screen: 'IncomeScreen' }] },
        { text: t('expenses'), leadsTo: ['AddExpenseStack', { screen: 'ExpensesScreen' }] },
      ]}
    />
  );
});
