import { observer } from 'mobx-react-lite';
import { userAccountStore } from '@/core/stores/userAccount';
import { formatDate, type DateValue } from '@/ui/dates/dates';
import { drawText, type AppTextProps } from '@/ui/text/AppText';

/** Day and time of a transaction, in Persian and the Jalali calendar. What is shared of a transaction has it so too. */
export const persianBankDate = (value: DateValue) => formatDate(value, 'dddd D MMMM YYYY  HH:mm', { language: 'fa' });

interface BankDateTextProps extends Omit<AppTextProps, 'children'> {
  /** Epoch milliseconds, as `convertBankDateToMiliseconds` gives them. */
  value: number | '' | null | undefined;
}

/** When something happened at the bank. Without a date there is nothing to see. */
export const BankDateText = observer(function BankDateText({ value, ...props }: BankDateTextProps) {
  const { isPersian, language } = userAccountStore;
  const text = value ? (isPersian ? persianBankDate(value) : formatDate(value, 'MMM DD YYYY', { language })) : '';
  return text ? drawText({ ...props, children: text }) : null;
});
