import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BusinessStackParams } from '@/features/business/businessRoutes';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AddBusinessPage } from './AddBusinessPage';
import { newBusiness, useCreateBusiness } from './createBusiness';
import { StepFooter } from './StepFooter';
import { StepHeading } from './StepHeading';

/** How to reach the new business, and its creation from everything the steps gathered. */
export default function BusinessListAddBusinessThirdScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<BusinessStackParams, 'BusinessListAddBusinessThirdScreen'>>();
  const [form, setForm] = useState(() => params?.businessDetails ?? newBusiness('', ''));
  const { isCreating, createBusiness } = useCreateBusiness({ onSuccess: () => navigation.navigate('Tabs') });

  const onChangeText = (field: 'mobile' | 'phone' | 'address') => (text: string) => setForm({ ...form, [field]: text });

  return (
    <AddBusinessPage
      isFromModal={params?.isFromModal}
      footer={
        <StepFooter
          step={3}
          title={t('APPLY')}
          isBackOff={!form.name}
          isBusy={isCreating}
          onBack={navigation.goBack}
          onNext={() => void createBusiness(form)}
        />
      }
    >
      <StepHeading title={t('ADDITIONAL_INFO')} description={t('ENTER_YOUR_BUSINESS_ADDITIONAL_INFO')} />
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
    </AddBusinessPage>
  );
}
