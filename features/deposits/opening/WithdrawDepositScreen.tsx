import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { DepositBean } from '@/api/bankDeposits';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useStepDeposit } from '@/features/banking/shared/deposits/chosenDeposit';
import { DepositPicker } from '@/features/banking/shared/deposits/DepositPicker';
import { useStepInput } from '@/features/banking/shared/orders/drafts';
import type { DepositRoutes } from '@/features/deposits/depositRoutes';
import { RIAL, withCurrency } from '@/ui/amounts/businessCurrency';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { moneyError } from '@/ui/amounts/moneyError';
import { noteUnderField } from '@/ui/fields/noteUnderField';
import { Palette } from '@/ui/look/Palette';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { OpeningStep } from './OpeningStep';

/** The amount stays undefined until the user types, so that no error shows before. */
const nothingTyped: { typed?: string } = {};

/** The second step to a further deposit: what it is opened with, and from where. */
export default observer(function WithdrawDepositScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<DepositRoutes>>();
  const { params } = useRoute<RouteProp<DepositRoutes, 'WithdrawDepositScreen'>>();
  const minimum = params.selectedDepositToOpen.minimumApplicableAmount;
  const [{ typed }, change] = useStepInput('CREATE_PELORA_DEPOSIT', 2, nothingTyped);
  const [depositToPayFrom, setDepositToPayFrom] = useStepDeposit('CREATE_PELORA_DEPOSIT', 2);
  const openingAmount = typed ?? '';
  const error = moneyError(openingAmount, { currency: RIAL });
  const isWrong = error !== undefined || Number(openingAmount) < minimum;

  const isShort = ({ balance }: DepositBean) => openingAmount !== '' && balance < Number(openingAmount);

  const handleSelect = (deposit: DepositBean) => {
    if (isShort(deposit)) ToastItAlert(t('INSUFFICIENT_BALANCE_IN_DEPOSIT'));
    else setDepositToPayFrom(deposit);
  };
  const handleNext = () => {
    if (!depositToPayFrom) return;
    if (isShort(depositToPayFrom)) ToastItAlert(t('INSUFFICIENT_BALANCE_FOR_OPENING_AMOUNT'));
    else navigation.navigate('SignatureDepositScreen', { ...params, openingAmount, depositToPayFrom });
  };

  return (
    <OpeningStep step={2} hasFlatlist isNextOff={isWrong || !depositToPayFrom?.depositNumber} onNext={handleNext}>
      <DepositPicker
        header={
          <View style={{ marginBottom: 16 }}>
            <FormattedAmountInput
              placeholder={t('DEPOSIT_OPENING_AMOUNT')}
              required
              value={openingAmount}
              onChangeText={(text) => change({ typed: text })}
              currency={RIAL}
              hideToman
              hasError={typed !== undefined && isWrong}
              errorText={error && t(error)}
              keyboardType="decimal-pad"
              autoComplete="off"
              autoCorrect={false}
            />
            <AppText style={[noteUnderField, { color: Palette.neutral }]}>
              {`${t('MINIMUM')} ${withCurrency(minimum, RIAL)}`}
            </AppText>
          </View>
        }
        heading={t('SELECT_DEPOSIT_TO_PAY_FROM')}
        description={t('SELECT_DEPOSIT_TO_PAY_FROM_DESCRIPTION')}
        chosen={depositToPayFrom}
        isUnavailable={isShort}
        onPress={handleSelect}
      />
    </OpeningStep>
  );
});
