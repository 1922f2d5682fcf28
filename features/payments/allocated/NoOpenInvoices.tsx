import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BalanceKind } from '@/features/balances/shared/peopleBalanceQueries';
import { AppText } from '@/ui/text/AppText';
import { allocationVariants } from './variants';

interface NoOpenInvoicesProps {
  variant: BalanceKind;
  /** What is owed by the books, as far as it is known: it can be more than what invoices ask for. */
  ledgerBalance?: number;
  /** What is paid now. */
  total: number;
}

/** What becomes of the money where no invoice can take it. */
export const NoOpenInvoices = observer(function NoOpenInvoices({
  variant,
  ledgerBalance = 0,
  total,
}: NoOpenInvoicesProps) {
  const { t } = useTranslation();
  const { settling, useOfAdvance } = allocationVariants[variant];
  const usualText = `${t('WEB_ALLOCATED_NO_OPEN_INVOICES_HINT')} ${t(useOfAdvance)}`;
  const textOfDebt = t(total > ledgerBalance ? 'PAYS_DEBT_WITHOUT_INVOICE' : settling);
  return <AppText style={{ textAlign: 'center' }}>{ledgerBalance > 0 ? textOfDebt : usualText}</AppText>;
});
