import { useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { AddBusinessPage, useLeaveSteps } from '@/features/business/components/AddBusinessPage';
import { CreateBusinessForm } from '@/features/business/shared/CreateBusinessForm';
import type { BusinessStackParams } from '@/features/business/stacks/businessRoutes';

/** Creates a further business at once, from its name and kind. */
export default function BusinessListAddBusinessFirstScreen() {
  const { t } = useTranslation();
  const { params } = useRoute<RouteProp<BusinessStackParams, 'BusinessListAddBusinessFirstScreen'>>();
  const leave = useLeaveSteps(params?.isFromModal);
  return (
    <AddBusinessPage isFromModal={params?.isFromModal}>
      <CreateBusinessForm
        needsIndustryList
        heading={t('BASIC_INFO')}
        containerStyle={{ padding: 0 }}
        onSuccess={leave}
      />
    </AddBusinessPage>
  );
}
