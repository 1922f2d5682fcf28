import type { TerminalSettings } from '@/api/gateway';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { rialText } from '@/ui/amounts/RialAmountText';
import { GreyRow } from '@/ui/cards/GreyRow';

const amounts = [
  ['SHARED_IPG_MIN_AMOUNT', 'sharedIPGMinAmount'],
  ['SHARED_IPG_MONTHLY_PAYMENT_AMOUNT', 'sharedIPGMonthlyPaymentAmount'],
  ['SHARED_IPG_DAILY_PAYMENT_AMOUNT', 'sharedIPGDailyPaymentAmount'],
  ['SHARED_IPG_TRANSACTION_MIN_FEE', 'sharedIPGTransactionMinFee'],
  ['SHARED_IPG_TRANSACTION_MAX_FEE', 'sharedIPGTransactionMaxFee'],
] as const satisfies [TextKey, keyof TerminalSettings][];

/** What payments through the shared gateway may come to, and what they cost. */
export function LimitRows({ limits }: { limits: TerminalSettings }) {
  const { t } = useTranslation();
  const { sharedIPGTransactionFeePercent: percent } = limits;
  return (
    <>
      {amounts.map(([title, field]) => (
        <GreyRow key={field} title={t(title)} value={limits[field] === undefined ? '-' : rialText(limits[field])} />
      ))}
      <GreyRow title={t('SHARED_IPG_TRANSACTION_FEE_PERCENT')} value={percent === undefined ? '-' : `${percent}%`} />
    </>
  );
}
