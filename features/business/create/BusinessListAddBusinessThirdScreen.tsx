import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BusinessRoutes } from '@/features/business/businessRoutes';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { newBusiness, useCreateBusiness } from './createBusiness';
import { useLeaveSteps } from './useLeaveSteps';

/** How to reach the new business, and its creation from everything the steps gathered. */
export default function BusinessListAddBusinessThirdScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<BusinessRoutes, 'BusinessListAddBusinessThirdScreen'>>();
  const [form, setForm] = useState(() => params?.businessDetails ?? newBusiness('', ''));
  const { isCreating, createBusiness } = useCreateBusiness({ onSuccess: () => navigation.navigate('Tabs') });

  const onChangeText = (field: 'mobile' | 'phone' | 'address') => (text: string) => setForm({ ...form, [field]: text });

  return (
    <StepFrame
      title={t('BUSINESS_CREATE')}
      onCancel={useLeaveSteps(params?.isFromModal)}
      heading={t('ADDITIONAL_INFO')}
      description={t('ENTER_YOUR_BUSINESS_ADDITIONAL_INFO')}
      step={3}
      steps={3}
      isBackOff={!form.name}
      onBack={navigation.goBack}
      nextTitle={t('APPLY')}
      isBusy={isCreating}
      onNext={() => void createBusiness(form)}
    >
      <FloatingLabelInput
        placeholder={t('mobileNumber')}
        keyboardType="phone-pad"
        value={form.mobile}
        onChangeText={onChangeText('mobile')}
      />
      <FloatingLabelInput
        placeholder={t('phoneNumber')}
        keyboardType="phone-pad"
        value={form.phone}
        onChangeText={onChangeText('phone')}
      />
      <FloatingLabelInput placeholder={t('address')} value={form.address} onChangeText={onChangeText('address')} />
    </StepFrame>
  );
}
