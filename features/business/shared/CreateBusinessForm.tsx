import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { SelectField } from '@/ui/choices/SelectField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { Loading } from '@/ui/waiting/Loading';
import { newBusiness, useCreateBusiness } from '@/features/business/create/createBusiness';
import { useIndustryList } from '@/features/business/create/useIndustryList';

export interface CreateBusinessFormProps {
  onSuccess?: (companyId: string) => void;
  onError?: (error: unknown) => void;
  containerStyle?: StyleProp<ViewStyle>;
  /** Takes the free height of its parent. */
  shouldGrow?: boolean;
  /** Leaves the introduction out, as users who open the side menu know what a business is. */
  isFromSidemenu?: boolean;
  /** Stands above the fields in place of the introduction. */
  heading?: string;
  /** Creates nothing until there are kinds of business to choose from. */
  needsIndustryList?: boolean;
}

/** A name and a kind: all it takes to start a business. Stands in for a screen that needs one. */
export const CreateBusinessForm = observer(function CreateBusinessForm({
  onSuccess,
  onError,
  containerStyle,
  shouldGrow = true,
  isFromSidemenu = false,
  heading,
  needsIndustryList = false,
}: CreateBusinessFormProps) {
  const { t } = useTranslation();
  const { industryList, isLoading, reload } = useIndustryList();
  const { isCreating, createBusiness } = useCreateBusiness({ onSuccess, onError });
  const [name, setName] = useState('');
  const [industry, setIndustry] = useState('');

  const handleCreateBusiness = () => {
    if (name) void createBusiness(newBusiness(name, industry || 'OTHER'));
  };

  return (
    <View
      style={[
        { padding: 16, backgroundColor: preferencesStore.NEWCOLORS.major },
        shouldGrow && { flexGrow: 1 },
        containerStyle,
      ]}
    >
      {isLoading ? (
        <Loading />
      ) : (
        <>
          {heading ? <Heading style={{ textAlign: 'center' }}>{heading}</Heading> : null}
          {heading || isFromSidemenu ? null : (
            <AppText style={{ fontSize: 14 }}>{t('FIRST_BUSINESS_CREATE_DESCRIPTION')}</AppText>
          )}
          <FloatingLabelInput required placeholder={t('businessName')} value={name} onChangeText={setName} />
          <SelectField
            selectorTitle={t('BUSINESS_TYPE')}
            items={industryList}
            defaultValueByIndex={industryList.indexOf(industry)}
            handleSelect={setIndustry}
          />
          {needsIndustryList && industryList.length === 0 ? (
            <SecondaryButton title={t('RETRY')} onPress={reload} style={{ marginTop: 32 }} />
          ) : (
            <PrimaryButton
              title={t('APPLY')}
              deactive={!name}
              isLoading={isCreating}
              onPress={handleCreateBusiness}
              style={{ marginTop: 32 }}
            />
          )}
        </>
      )}
    </View>
  );
});
