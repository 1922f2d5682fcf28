import type { StatementBean } from '@/api/bankDeposits';
import { t } from '@/core/translations/LanguageProvider';
import { rialText } from '@/ui/amounts/RialAmountText';
import { convertBankDateToMiliseconds } from '@/ui/dates/bankDates';
import { shareMessage } from '@/ui/files/shareMessage';
import { numbersInOrder } from '@/ui/look/leftToRight';
import { persianBankDate } from './BankDateText';

/** Stands in a line's description between the bank's text and the user's note. */
const NOTE_MARK = ' +++ ';

/** Takes a line's description apart. Without a note, `note` is undefined. */
export function splitDescription(description = ''): { bankText: string; note?: string } {
  const [bankText, note] = description.split(NOTE_MARK);
  return { bankText, note };
}

/** A note as the bank takes it; an empty one removes the note that is there. */
export const writeNote = (note: string) => (note ? NOTE_MARK + note : '');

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
