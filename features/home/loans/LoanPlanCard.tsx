/*
 * Shows one way to repay a loan: the number of installments beside the request button, then the
 * total to repay and the coins needed. The figures arrive ready in the plan, and the first request
 * step decides isAffordable by comparing coins. A press on the button runs onRequest, which in
 * that step opens the terms dialog before anything moves on.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CoinPicture } from '@/features/account/shared/CoinPicture';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Palette } from '@/ui/look/Palette';
import { successColour } from '@/ui/look/successColour';
import { AppText } from '@/ui/text/AppText';
import { LoanPanel, spreadRow } from './LoanPanel';
import { ANNUAL_PROFIT, type LoanPlanOption } from './loanPlans';

interface LoanPlanCardProps {
  plan: LoanPlanOption;
  /** The user has the coins that the plan needs. */
  isAffordable: boolean;
  /**
   * Takes no argument: the parent binds the plan in its closure, so each card's callback already
   * knows which plan it stands for.
   */
  onRequest: () => void;
}

/** What it means to pay a loan back in so many months. */
export const LoanPlanCard = observer(function LoanPlanCard({ plan, isAffordable, onRequest }: LoanPlanCardProps) {
  const { t } = useTranslation();
  // months also picks the wording: 1 takes the INSTALLMENT label, while another count, such as 12,
  // takes SEVERAL_INSTALLMENTS.
  const { months, requiredCoins, totalRepayment } = plan;
  // isAffordable is shown twice and has to agree in both: it sets the button's deactive flag, and
  // it colours the required coins with the success or the error colour.
  return (
    <LoanPanel>
      <View style={{ flexDirection: 'row', alignItems: 'center' }}>
        <View style={{ flex: 1, gap: 4 }}>
          <AppText style={{ fontSize: 14, fontWeight: '700' }}>
            {`${months} ${months === 1 ? t('INSTALLMENT') : t('SEVERAL_INSTALLMENTS')}`}
          </AppText>
          <AppText>{ANNUAL_PROFIT}</AppText>
        </View>
        <View style={{ width: '50%' }}>
          <PrimaryButton title={t('REQUEST')} deactive={!isAffordable} onPress={onRequest} />
        </View>
      </View>
      <View style={spreadRow}>
        <AppText>{t('TOTAL_INSTALLMENT')}</AppText>
        <CurrencyText style={{ fontWeight: '700' }}>{totalRepayment}</CurrencyText>
      </View>
      <View style={spreadRow}>
        <AppText>{t('REQUIRED_COINS')}</AppText>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
          <CurrencyText noCurrency style={{ fontWeight: '700', color: isAffordable ? successColour() : Palette.error }}>
            {requiredCoins}
          </CurrencyText>
          <CoinPicture size={16} />
        </View>
      </View>
    </LoanPanel>
  );
});
