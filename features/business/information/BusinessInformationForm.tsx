import { View } from 'react-native';
import { Loading } from '@/ui/waiting/Loading';
import { BusinessBasicInfoSection } from './BusinessBasicInfoSection';
import { BusinessContactSection } from './BusinessContactSection';
import { BusinessImagesSection } from './BusinessImagesSection';
import type { BusinessForm } from './useBusinessForm';

interface BusinessInformationFormProps {
  businessForm: BusinessForm;
  isLoadingBusiness: boolean;
}

/** The particulars of a business. Only its managers can change them. */
export function BusinessInformationForm({ businessForm, isLoadingBusiness }: BusinessInformationFormProps) {
  if (isLoadingBusiness) return <Loading />;
  return (
    <View style={{ gap: 32 }}>
      <BusinessBasicInfoSection {...businessForm} />
      <BusinessImagesSection {...businessForm} />
      <BusinessContactSection {...businessForm} />
    </View>
  );
}
