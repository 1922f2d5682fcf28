import type { CustomFieldValue } from '@/api/customers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CustomFieldValueRow } from '@/features/customers/customFields/CustomFieldValueRow';
import { valuesOfFields, withFieldValue } from '@/features/customers/shared/customFieldQueries';
import { AddButton } from '@/ui/buttons/AddButton';
import { CollapsibleSection } from '@/ui/cards/CollapsibleSection';
import { RetryRow } from '@/ui/lists/RetryRow';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import type { FormSectionProps } from './formSection';

interface ClientCustomFieldsSectionProps extends FormSectionProps {
  /** The fields that the business has added; nothing when they aren't there. */
  customFieldsData: readonly CustomFieldValue[] | undefined;
  isFetchingCustomFields: boolean;
  /** Loads the fields again, where that has failed. */
  onRetry?: () => void;
  onOpenCreateModal: () => void;
  onOpenDeleteModal: (fieldId: string) => void;
}

/** What the business wants to know of people beside the rest. Without its fields, a person's own values still show. */
export function ClientCustomFieldsSection({
  isExpanded,
  onToggle,
  formState: { customFields },
  updateFormState,
  customFieldsData = [],
  isFetchingCustomFields,
  onRetry,
  onOpenCreateModal,
  onOpenDeleteModal,
}: ClientCustomFieldsSectionProps) {
  const { t } = useTranslation();
  return (
    <CollapsibleSection title={t('CUSTOM_FIELDS')} icon="options" isExpanded={isExpanded} onToggle={onToggle}>
      <AppText>{t('CUSTOM_FIELDS_DESCRIPTION')}</AppText>
      {isFetchingCustomFields ? (
        <Loading height={96} />
      ) : (
        <>
          {onRetry ? <RetryRow text={t('CUSTOM_FIELDS_NOT_LOADED')} onRetry={onRetry} /> : null}
          {valuesOfFields(customFieldsData, customFields).map((field) => (
            <CustomFieldValueRow
              key={field.fieldId}
              field={field}
              handleCustomFieldChange={(fieldId, value) =>
                updateFormState({ customFields: withFieldValue(customFieldsData, customFields, fieldId, value) })
              }
              handleDeleteField={onOpenDeleteModal}
            />
          ))}
          <AddButton title={t('ADD_CUSTOM_FIELD')} onPress={onOpenCreateModal} />
        </>
      )}
    </CollapsibleSection>
  );
}
