import { AppText } from '@/ui/text/AppText';

/** Keeps the route for the balance sheet, to which nothing leads yet. */
export default function BalanceSheetScreen() {
  return <AppText>BalanceSheetScreen</AppText>;
}
