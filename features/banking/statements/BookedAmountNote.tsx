import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import type { StatementBean } from '@/api/bankDeposits';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { moneyEntriesQuery } from '@/features/accounting/shared/vouchers/moneyEntries';
import { ofStatementLine } from '@/features/accounting/shared/vouchers/references';
import { bankAccountOf } from '@/features/registers/bankAccountOf';
import { useRegister } from '@/features/registers/registers';
import { countsInRials } from '@/ui/amounts/businessCurrency';
import { rialText } from '@/ui/amounts/RialAmountText';
import { AppText } from '@/ui/text/AppText';

interface BookedAmountNoteProps {
  statementData: Pick<StatementBean, 'statementId' | 'transferAmount'>;
  depositNumber: string;
}

/**
 * Says so where what enters a line in the books moves the deposit's account there by another amount than the bank did: a
 * gateway keeps its fee, and the expense that was tied to the line may have been paid from the cash box.
 */
export const BookedAmountNote = observer(function BookedAmountNote({
  statementData: { statementId, transferAmount },
  depositNumber,
}: BookedAmountNoteProps) {
  const { t } = useTranslation();
  const { data: entries = [] } = useQuery({
    ...moneyEntriesQuery(businessStore.selectedBusinessId, ofStatementLine(statementId)),
    enabled: businessStore.hasAuthority('GET_REPORTS'),
  });
  // One voucher for several lines, such as wages and their fees, can't be compared with any of them.
  const isComparable =
    entries.length > 0 &&
    countsInRials() &&
    entries.every(
      ({ references = [] }) => references.filter(({ module }) => module === 'NEOBANK_TRANSACTION').length <= 1,
    );
  const { records = [] } = useRegister('BANK', isComparable);
  const account = bankAccountOf(records, depositNumber);
  if (!isComparable || !account) return null;
  const booked = entries
    .flatMap(({ voucherItems }) => voucherItems)
    .filter(({ accountSlug2 }) => accountSlug2 === String(account.accCode))
    .reduce((sum, { debitAmount, creditAmount }) => sum + (debitAmount ?? 0) - (creditAmount ?? 0), 0);
  if (booked === transferAmount) return null;
  return (
    <AppText style={{ fontSize: 12 }}>
      {t('BOOKED_OTHERWISE')} {rialText(booked)}
    </AppText>
  );
});
