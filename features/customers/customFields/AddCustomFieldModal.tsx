import { useState } from 'react';
import type { CustomField } from '@/api/customers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { customFieldTypes } from '@/features/customers/shared/customFieldQueries';
import { SelectField } from '@/ui/choices/SelectField';
import { NameDialog } from '@/ui/fields/NameDialog';

interface AddCustomFieldModalProps {
  visible: boolean;
  onClose: () => void;
  /** Tells whether the dialog has done its work. */
  onCreateField: (field: Pick<CustomField, 'name' | 'type'>) => Promise<boolean>;
  isSaving: boolean;
}

/** Asks for a new field of the business's people. */
export function AddCustomFieldModal({ visible, onClose, onCreateField, isSaving }: AddCustomFieldModalProps) {
  const { t } = useTranslation();
  const [type, setType] = useState(customFieldTypes[0]);
  return visible ? (
    <NameDialog
      onClose={() => {
        setType(customFieldTypes[0]);
        onClose();
      }}
      title={t('ADD_CUSTOM_FIELD')}
      fieldTitle={t('title')}
      actionTitle={t('CREATE')}
      onCreate={(name) => onCreateField({ name, type })}
      isSaving={isSaving}
    >
      <SelectField
        selectorTitle={t('FIELD_TYPE')}
        items={customFieldTypes}
        defaultValueByIndex={customFieldTypes.indexOf(type)}
        handleSelect={(_, index) => setType(customFieldTypes[index])}
      />
    </NameDialog>
  ) : null;
}
