import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { KeyboardAwareScrollView } from '@/core/platform/window/keyboard';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CustomFieldsCard } from '@/features/customers/customFields/CustomFieldsCard';
import { canSave } from '@/features/customers/form/contactRules';
import type { FormPartProps } from '@/features/customers/form/formSection';
import { useCrmGroups } from '@/features/customers/shared/crmGroups';
import {
  useCustomerCustomFields,
  valuesOfFields,
  withFieldValue,
} from '@/features/customers/shared/customFieldQueries';
import { useCustomerTypes } from '@/features/customers/shared/useCustomerTypes';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TitledCard } from '@/ui/cards/TitledCard';
import { ListSheet } from '@/ui/dialogs/ListSheet';
import { SingleImageUploader } from '@/ui/files/SingleImageUploader';
import { storedFileAddress } from '@/ui/files/storedFiles';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Loading } from '@/ui/waiting/Loading';
import { AddressesCard } from './AddressesCard';
import { ContactInformationCard } from './ContactInformationCard';

interface ClientSheetProps extends FormPartProps {
  onClose: () => void;
  label: string;
  /** The person to be changed is on the way. */
  isLoading?: boolean;
  /** Also offers what else the server knows that colleagues can be. */
  withCategories?: boolean;
  isSaving: boolean;
  onSave: () => void;
}

/** The form for a person in a sheet over any screen. */
export const ClientSheet = observer(function ClientSheet({
  onClose,
  label,
  isLoading = false,
  withCategories = false,
  isSaving,
  onSave,
  ...form
}: ClientSheetProps) {
  const { t } = useTranslation();
  const { formState, updateFormState } = form;
  const { isEmployee, customFields, uploadedImageUrl } = formState;
  const { customerTypes, customerCategories, isLoading: isLoadingTypes, reload } = useCustomerTypes(withCategories);
  const { fields, isLoading: isLoadingCustomFields, error, refetch } = useCustomerCustomFields();
  const [isUploading, setIsUploading] = useState(false);
  useCrmGroups();
  return (
    <ListSheet onClose={onClose} label={label}>
      {isLoading ? (
        <Loading />
      ) : (
        <KeyboardAwareScrollView
          keyboardShouldPersistTaps="handled"
          style={{ flex: 1 }}
          contentContainerStyle={{ gap: 16, padding: 16 }}
        >
          <ContactInformationCard
            {...form}
            types={customerTypes}
            categories={withCategories && customerCategories.length > 0 ? customerCategories : undefined}
            isLoadingTypes={isLoadingTypes}
            onRetryTypes={reload}
          />
          {isEmployee ? null : (
            <>
              <AddressesCard {...form} />
              <CustomFieldsCard
                fields={fields.length > 0 ? valuesOfFields(fields, customFields) : []}
                handleCustomFieldChange={(fieldId, value) =>
                  updateFormState({ customFields: withFieldValue(fields, customFields, fieldId, value) })
                }
                isLoadingCustomFields={isLoadingCustomFields}
                onRetry={error ? () => void refetch() : undefined}
              />
            </>
          )}
          <TitledCard
            cardTitle={isEmployee ? t('UPLOAD_IMAGE') : t('UPLOAD_CUSTOMER_IMAGE')}
            icon={<SvgIcon name="image" size={20} color="white" />}
          >
            <SingleImageUploader
              hasCamera
              mediaCategory="customer-avatar"
              url={uploadedImageUrl && storedFileAddress(uploadedImageUrl)}
              setUrl={(url) => updateFormState({ uploadedImageUrl: url })}
              setMediaId={(id) => updateFormState({ avatarUrl: id })}
              isUploading={isUploading}
              setIsUploading={setIsUploading}
            />
          </TitledCard>
        </KeyboardAwareScrollView>
      )}
      {isLoading || isLoadingTypes ? null : (
        <View style={{ padding: 16 }}>
          <PrimaryButton
            title={t('save')}
            deactive={!canSave(formState) || isUploading}
            isLoading={isSaving}
            onPress={onSave}
          />
        </View>
      )}
    </ListSheet>
  );
});
