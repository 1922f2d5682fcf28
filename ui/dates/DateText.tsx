import { observer } from 'mobx-react-lite';
import { userAccountStore } from '@/core/stores/userAccount';
import { drawText, type AppTextProps } from '@/ui/text/AppText';
import { displayDate, type DateValue } from './dates';

interface DateTextProps extends Omit<AppTextProps, 'children'> {
  value?: DateValue;
  showTime?: boolean;
}

/** A date in the calendar of the interface's language. Without a date there is nothing to see. */
export const DateText = observer(function DateText({ value, showTime, ...props }: DateTextProps) {
  const text = displayDate(value, userAccountStore.language, showTime);
  return text ? drawText({ ...props, children: text }) : null;
});
