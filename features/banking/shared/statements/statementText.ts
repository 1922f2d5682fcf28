import type { StatementBean } from '@/api/bankDeposits';
import { t } from '@/core/translations/LanguageProvider';
import { rialText } from '@/ui/amounts/RialAmountText';
import { convertBankDateToMiliseconds } from '@/ui/dates/bankDates';
import { shareMessage } from '@/ui/files/shareMessage';
import { numbersInOrder } from '@/ui/look/leftToRight';
import { persianBankDate } from './BankDateText';
import { splitDescription } from './statementNote';

/** Hands a line of a statement to others: what the bank says of it, without the note. */
export function shareStatement({ description, date, transferAmount }: StatementBean): void {
  void shareMessage(
    [
      `${t('DESCRIPTION')}:`,
      numbersInOrder(splitDescription(description).bankText),
      `${t('DATE')}:`,
      persianBankDate(convertBankDateToMiliseconds(date)),
      t('STATEMENT_AMOUNT'),
      rialText(Math.abs(transferAmount)),
    ].join('\n'),
  );
}
