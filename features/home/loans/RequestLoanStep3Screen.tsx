/*
 * Shows the validation fee and a radio list of deposits, and takes the chosen deposit to the
 * fourth step. The choice is local state; setting it marks the card and releases the button in the
 * footer. The parameters gathered by the earlier steps go along, with the deposit and the fee
 * added.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { MyDepositCard } from '@/features/banking/shared/deposits/MyDepositCard';
import type { LoanRoutes } from '@/features/home/LoanStack';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { LoanPanel, spreadRow } from './LoanPanel';
import { LOAN_VALIDATION_FEE } from './loanPlans';
import { SAMPLE_FEE_DEPOSITS, type FeeDeposit } from './sampleLoans';

/** Third step of a request: which deposit the checks' fee will come from. Nothing is paid yet. */
export default observer(function RequestLoanStep3Screen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<LoanRoutes>>();
  const { params } = useRoute<RouteProp<LoanRoutes, 'RequestLoanStep3Screen'>>();
  // Undefined until a card is pressed, so no deposit is chosen in advance and the next button
  // stays deactive. The whole deposit is kept, not just its number, because it goes into the next
  // route's parameters.
  const [selectedDeposit, setSelectedDeposit] = useState<FeeDeposit>();
  // The two new fields follow the spread, so they win over fields of the same name in params. The
  // fee passed on is the constant that this screen shows.
  const handleNext = () =>
    navigation.navigate('RequestLoanStep4Screen', { ...params, selectedDeposit, validationFee: LOAN_VALIDATION_FEE });
  // Cards are matched by depositNumber, which is also their React key, so the numbers must be
  // unique. Before a choice the optional chaining gives undefined, which matches no number. A
  // press on another card replaces the choice, and nothing here clears it. The card comes from the
  // banking folder and takes isChosen and onPress, unlike the MyDepositCard beside this screen.
  return (
    <ScreenContainer
      navigation={navigation}
      title={t('PAY_VALIDATION_FEE')}
      style={{ gap: 16 }}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton title={t('NEXT')} deactive={!selectedDeposit} onPress={handleNext} />
        </View>
      }
    >
      <LoanPanel style={spreadRow}>
        <AppText>{t('VALIDATION_FEE')}</AppText>
        <RialAmountText style={{ fontSize: 16, fontWeight: '900' }}>{LOAN_VALIDATION_FEE}</RialAmountText>
      </LoanPanel>
      <AppText style={{ fontSize: 14, fontWeight: '700', textAlign: 'center' }}>
        {t('SELECT_DEPOSIT_TO_PAY_FROM')}
      </AppText>
      <AppText style={{ textAlign: 'center' }}>{t('SELECT_DEPOSIT_TO_PAY_FROM_DESCRIPTION')}</AppText>
      <View accessibilityRole="radiogroup" style={{ gap: 12 }}>
        {SAMPLE_FEE_DEPOSITS.map((deposit) => (
          <MyDepositCard
            key={deposit.depositNumber}
            deposit={deposit}
            isChosen={deposit.depositNumber === selectedDeposit?.depositNumber}
            onPress={() => setSelectedDeposit(deposit)}
          />
        ))}
      </View>
    </ScreenContainer>
  );
});
