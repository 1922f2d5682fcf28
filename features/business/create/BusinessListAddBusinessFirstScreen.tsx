import { useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BusinessRoutes } from '@/features/business/businessRoutes';
import { CreateBusinessForm } from '@/features/business/shared/CreateBusinessForm';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import { useLeaveSteps } from './useLeaveSteps';

/** Creates a further business at once, from its name and kind. */
export default function BusinessListAddBusinessFirstScreen() {
  const { t } = useTranslation();
  const { params } = useRoute<RouteProp<BusinessRoutes, 'BusinessListAddBusinessFirstScreen'>>();
  const leave = useLeaveSteps(params?.isFromModal);
  return (
    <StepFrame title={t('BUSINESS_CREATE')} onCancel={leave}>
      <CreateBusinessForm
        needsIndustryList
        heading={t('BASIC_INFO')}
        containerStyle={{ padding: 0 }}
        onSuccess={leave}
      />
    </StepFrame>
  );
}
