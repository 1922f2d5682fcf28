/*
 * Lets the user pick an amount and a repayment plan, and passes the choice to the second step once
 * the terms are accepted. The amount is state here, and the plans are worked out from it at each
 * render, so a new amount replaces the cards below. A card's button stores the choice in
 * pendingRequest and opens the dialog; confirming navigates with what was stored, while closing
 * leaves the user here with the amount unchanged.
 */
import { useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CoinPicture } from '@/features/account/shared/CoinPicture';
import type { LoanRequestParams, LoanRoutes } from '@/features/home/LoanStack';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { LoanAmountPicker } from './LoanAmountPicker';
import { LoanPanel, spreadRow } from './LoanPanel';
import { LoanPlanCard } from './LoanPlanCard';
import { LOAN_AMOUNTS, loanPlansOf, type LoanPlanOption } from './loanPlans';
import { LoanTermsDialog } from './LoanTermsDialog';
import { SAMPLE_COIN_BALANCE } from './sampleLoans';

/** First step of a request: how much, and in how many installments it is paid back. */
export default observer(function RequestLoanStep1Screen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<LoanRoutes>>();
  const { params } = useRoute<RouteProp<LoanRoutes, 'RequestLoanStep1Screen'>>();
  // The loan types tab passes the balance; if the route is opened without parameters, the sample
  // constant stands in, so there is a number to compare with requiredCoins.
  const availableCoins = params?.availableCoins || SAMPLE_COIN_BALANCE;
  // Starting on the first amount means that one pill is selected and its plans are listed from the
  // first render. This relies on LOAN_AMOUNTS not being empty.
  const [selectedAmount, setSelectedAmount] = useState(LOAN_AMOUNTS[0]);
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  // A ref is enough because nothing drawn depends on it; the dialog flag causes the render. It
  // keeps its value after a cancel, and the next request overwrites it.
  const pendingRequest = useRef<LoanRequestParams>(undefined);

  // Takes selectedAmount and the plan from the same render, so the amount sent on belongs to the
  // totals the user saw on the card.
  const request = ({ months, requiredCoins, totalRepayment }: LoanPlanOption) => {
    pendingRequest.current = { selectedAmount, selectedMonths: months, requiredCoins, totalRepayment, availableCoins };
    setIsDialogOpen(true);
  };
  // Closing comes first because this screen stays mounted under the next one in the stack: with
  // the flag still set, the dialog would be there on the way back. The check also narrows the
  // ref's type, which allows undefined.
  const handleConfirm = () => {
    setIsDialogOpen(false);
    if (pendingRequest.current) navigation.navigate('RequestLoanStep2Screen', pendingRequest.current);
  };

  // Having exactly the coins needed is enough: with 100 available, a plan that needs 100 is
  // affordable and one that needs 101 is not.
  return (
    <ScreenContainer navigation={navigation} title={t('REQUEST_LOAN')} style={{ gap: 16 }}>
      <LoanPanel style={spreadRow}>
        <AppText>{t('AVAILABLE_COINS')}</AppText>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
          <CurrencyText noCurrency style={{ fontSize: 16, fontWeight: '900' }}>
            {availableCoins}
          </CurrencyText>
          <CoinPicture />
        </View>
      </LoanPanel>
      <AppText style={{ fontSize: 14, fontWeight: '700' }}>{t('SELECT_LOAN_AMOUNT')}</AppText>
      <LoanAmountPicker selectedAmount={selectedAmount} onSelect={setSelectedAmount} />
      <AppText style={{ fontSize: 14, fontWeight: '700' }}>{t('SELECT_LOAN_INSTALLMENTS')}</AppText>
      {loanPlansOf(selectedAmount).map((plan) => (
        <LoanPlanCard
          key={plan.months}
          plan={plan}
          isAffordable={availableCoins >= plan.requiredCoins}
          onRequest={() => request(plan)}
        />
      ))}
      {isDialogOpen ? <LoanTermsDialog onClose={() => setIsDialogOpen(false)} handleConfirm={handleConfirm} /> : null}
    </ScreenContainer>
  );
});
