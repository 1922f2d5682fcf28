import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BusinessRoutes } from '@/features/business/businessRoutes';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { DateField } from '@/ui/dates/DateField';
import { endOfDay, startOfDay } from '@/ui/dates/dates';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { newBusiness } from './createBusiness';
import { useLeaveSteps } from './useLeaveSteps';

/** A year includes its first and last day as a whole. */
const edges = { fromDate: startOfDay, toDate: endOfDay };
type DateName = keyof typeof edges;

/** The first financial year of a new business. */
export default function BusinessListAddBusinessSecondScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<BusinessRoutes>>();
  const { params } = useRoute<RouteProp<BusinessRoutes, 'BusinessListAddBusinessSecondScreen'>>();
  const { businessName = '', industry = '', isFromModal } = params ?? {};
  const [businessDetails, setBusinessDetails] = useState(() => newBusiness(businessName, industry));
  const [hasAccounting, setHasAccounting] = useState(false);

  const { accountingSetting } = businessDetails;
  const { financialYear } = accountingSetting;
  const changeYear = (change: Partial<typeof financialYear>) =>
    setBusinessDetails({
      ...businessDetails,
      accountingSetting: { ...accountingSetting, financialYear: { ...financialYear, ...change } },
    });

  const dateField = (name: DateName, title: string) => (
    <DateField
      required
      title={title}
      deactive={!hasAccounting}
      value={financialYear[name]}
      setDatePicked={(date) => changeYear({ [name]: date && edges[name](date) })}
    />
  );

  return (
    <StepFrame
      title={t('BUSINESS_CREATE')}
      onCancel={useLeaveSteps(isFromModal)}
      heading={t('ACCOUNTING_SETTINGS')}
      description={t('CHOOSE_ACCOUNTING_SETTINGS')}
      step={2}
      steps={3}
      isBackOff={!businessDetails.name}
      onBack={navigation.goBack}
      isNextOff={!businessDetails.name}
      onNext={() => navigation.navigate('BusinessListAddBusinessThirdScreen', { businessDetails, isFromModal })}
    >
      <SwitchRow
        title={t('FINANCIAL_YEAR')}
        value={hasAccounting}
        onValueChange={setHasAccounting}
        valueText={t(hasAccounting ? 'HAVE_ACCOUNTING' : 'DONT_HAVE_ACCOUNTING')}
        helperText={t('FINANCIAL_YEAR_SWITCH_HELPER')}
      />
      {dateField('fromDate', t('FINANCIAL_YEAR_START'))}
      {dateField('toDate', t('FINANCIAL_YEAR_END'))}
      <FloatingLabelInput
        required
        placeholder={t('title')}
        value={financialYear.title}
        onChangeText={(title) => changeYear({ title })}
      />
    </StepFrame>
  );
}
