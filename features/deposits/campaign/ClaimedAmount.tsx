import { observer } from 'mobx-react-lite';
import type { ReferralStatus } from '@/api/bankServices';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { amountText } from '@/ui/amounts/businessCurrency';
import { AppText } from '@/ui/text/AppText';
import { countOf } from './farm';

/** What was paid so far: rials, told in tomans. */
export const ClaimedAmount = observer(function ClaimedAmount({
  claimedPrizesAmount,
}: Pick<ReferralStatus, 'claimedPrizesAmount'>) {
  const { t } = useTranslation();
  return (
    <AppText showText style={{ textAlign: 'center' }}>
      {`${t('YOUR_PREVIOUS_CLAIM_AMOUNT')} ${amountText(countOf(claimedPrizesAmount) / 10, '')} تومان`}
    </AppText>
  );
});
