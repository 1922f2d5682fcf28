import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useIndustryList } from '@/features/business/create/useIndustryList';
import { SelectField } from '@/ui/choices/SelectField';
import { RetryRow } from '@/ui/lists/RetryRow';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { SectionHeading } from './SectionHeading';
import type { BusinessForm } from './useBusinessForm';

/** The edited record, which every section of the form reads and changes. */
export type BusinessDetails = Pick<BusinessForm, 'businessDetails' | 'setBusinessDetails'>;

/** The name and the kind of a business. */
export const BusinessBasicInfoSection = observer(function BusinessBasicInfoSection({
  businessDetails,
  setBusinessDetails,
}: BusinessDetails) {
  const { t } = useTranslation();
  const { industryList, isLoading, reload } = useIndustryList();
  const isReadOnly = businessStore.role !== 'MANAGER';
  return (
    <View>
      <SectionHeading title={t('BASIC_INFO')} />
      <FloatingLabelInput
        required
        disabled={isReadOnly}
        placeholder={t('businessName')}
        value={businessDetails.name}
        onChangeText={(name) => setBusinessDetails((details) => ({ ...details, name }))}
      />
      <SelectField
        disabled={isReadOnly}
        selectorTitle={t('BUSINESS_TYPE')}
        items={industryList}
        defaultValue={businessDetails.industry || 'OTHER'}
        handleSelect={(industry) => setBusinessDetails((details) => ({ ...details, industry }))}
      />
      {industryList.length || isLoading ? null : <RetryRow text={t('LIST_NOT_RENEWED')} onRetry={reload} />}
    </View>
  );
});
