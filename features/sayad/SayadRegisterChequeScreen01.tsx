import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useStepInput } from '@/features/banking/shared/orders/drafts';
import { RIAL } from '@/ui/amounts/businessCurrency';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { moneyError } from '@/ui/amounts/moneyError';
import { DateField } from '@/ui/dates/DateField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import type { SayadRoutes } from './sayadRoutes';
import { SayadIdField } from './shared/SayadIdField';
import { isWholeSayadId } from './shared/sayadIds';
import { SayadStep } from './shared/SayadStep';

const emptyCheque = { sayadId: '', amount: '', dueDate: null as number | null, description: '' };

/** The first step of registering a cheque: what is written on it. */
export default observer(function SayadRegisterChequeScreen01() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<SayadRoutes>>();
  const [{ sayadId, amount, dueDate, description }, change] = useStepInput('REGISTER_SAYAD', 1, emptyCheque);
  const error = moneyError(amount, { currency: RIAL });
  const isWhole = isWholeSayadId(sayadId) && amount !== '' && !error && dueDate !== null && description !== '';
  return (
    <SayadStep
      title="REGISTER_SAYAD"
      heading={t('CHEQUE_INFO')}
      description={t('CHEQUE_INFO_DESCRIPTION')}
      steps={3}
      isNextOff={!isWhole}
      onNext={() => {
        if (!isWhole) return;
        navigation.navigate('SayadRegisterChequeScreen02', { chequeInfo: { sayadId, amount, description, dueDate } });
      }}
    >
      <SayadIdField value={sayadId} onChange={(id) => change({ sayadId: id })} />
      <FormattedAmountInput
        value={amount}
        onChangeText={(typed) => change({ amount: typed })}
        placeholder={t('CHEQUE_AMOUNT')}
        required
        currency={RIAL}
        hasError={error !== undefined}
        errorText={error && t(error)}
      />
      <DateField
        title={t('CHEQUE_DUE_DATE')}
        required
        value={dueDate}
        setDatePicked={(day) => change({ dueDate: day })}
      />
      <FloatingLabelInput
        value={description}
        onChangeText={(text) => change({ description: text })}
        placeholder={t('CHEQUE_DESCRIPTION')}
        required
        multiline
        numberOfLines={3}
      />
    </SayadStep>
  );
});
