/*
 * Lists the five steps of an expense or income as rows, each with a digest of what the entry
 * holds. The entry and its kind come from the expense context, and the kind supplies the routes,
 * so the same rows serve both. Nothing is changed here: a press only navigates to the step. Being
 * an observer, it redraws when observable data that it reads changes.
 */
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { voucherLineCodeForDisplay } from '@/features/accounting/shared/voucherLines';
import { accountLinesOf, hasAmount, type DefaultLines } from '@/features/expenses/entry/expenseBody';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import { expenseFigures } from '@/features/expenses/entry/expenseFigures';
import { useExpenseNavigation } from '@/features/expenses/useExpenseNavigation';
import { countsInRials } from '@/ui/amounts/businessCurrency';
import { checkErrors } from '@/ui/amounts/checks';
import { pictureCount } from '@/ui/files/pictureCount';
import { FieldBtn } from './FieldBtn';

/** What each step holds so far, and the way there. `isOff` while what is entered must stay as it is. */
export const SummaryRows = observer(function SummaryRows({
  defaultLines,
  isOff,
}: {
  /**
   * Its `defaultFrom` also tells whether the accounts of a new entry have arrived.
   */
  defaultLines: DefaultLines;
  isOff: boolean;
}) {
  const { t } = useTranslation();
  const { kind, expenseInfo: entry } = useExpense();
  const navigation = useExpenseNavigation();
  // Spread into each row, so that all of them are switched off together.
  const wayTo = (step: 'info' | 'bookkeeping' | 'calculations' | 'labels' | 'attachments') => ({
    deactive: isOff,
    onPress: () => navigation.navigate(kind.routes[step]),
  });
  const { from, to } = accountLinesOf(entry, defaultLines);
  // One side isn't enough: the row is done only when both accounts are set.
  const hasAccounts = Boolean(from.accountSlug && to.accountSlug);
  // Until this holds, missing accounts may just not have arrived, so the title doesn't call them
  // required yet.
  const isLoaded = Boolean(entry._id ?? defaultLines.defaultFrom);
  // Decides between a reckoned amount and the raw text. Something typed that fails the check is
  // shown as it was typed, and an empty amount shows nothing.
  const isNumber = entry.expenseItems.length > 0 || (entry.amount !== '' && !checkErrors(entry.amount));
  const labels = entry.labels.map(({ name }) => name);
  // Counts saved and newly added pictures together: 2 saved and 1 new make 3.
  const pictures = entry.attachments.length + entry.newAttachments.length;
  return (
    <>
      <FieldBtn
        {...wayTo('info')}
        fieldTitle={`${t('BASIC_INFO')} (${t('REQUIRED')})`}
        fieldDescription={entry.name}
        iconName="info"
        isDone={entry.name !== ''}
      />
      <FieldBtn
        {...wayTo('bookkeeping')}
        fieldTitle={t('BOOKKEEPING_ACCOUNTS') + (isLoaded && !hasAccounts ? ` (${t('REQUIRED')})` : '')}
        fieldDescription={
          from.selectedAccountTitle && to.selectedAccountTitle
            ? `${t('CODE')} ${voucherLineCodeForDisplay(to)} - ${t(to.selectedAccountTitle)}`
            : ''
        }
        iconName="info"
        isDone={hasAccounts}
      />
      <FieldBtn
        {...wayTo('calculations')}
        fieldTitle={t('CALCULATIONS')}
        fieldDescription={isNumber ? expenseFigures(entry, [], countsInRials()).amount : entry.amount}
        isCurrency={isNumber}
        iconName="accounting"
        isDone={hasAmount(entry)}
      />
      <FieldBtn
        {...wayTo('labels')}
        fieldTitle={t('label')}
        fieldDescription={labels.join(' - ')}
        iconName="label"
        isDone={labels.length > 0}
      />
      <FieldBtn
        {...wayTo('attachments')}
        fieldTitle={t(kind.texts.attachmentRow)}
        fieldDescription={pictures ? pictureCount(pictures) : ''}
        iconName="image"
        isDone={pictures > 0}
      />
    </>
  );
});
