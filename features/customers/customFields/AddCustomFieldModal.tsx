import { useState } from 'react';
import { View } from 'react-native';
import type { CustomField, CustomFieldType } from '@/api/customers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { customFieldTypes } from '@/features/customers/shared/customFields';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { SelectField } from '@/ui/choices/SelectField';
import { SettingsDialog } from '@/ui/dialogs/SettingsDialog';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';

interface AddCustomFieldModalProps {
  visible: boolean;
  onClose: () => void;
  /** Tells whether the dialog has done its work. */
  onCreateField: (field: Pick<CustomField, 'name' | 'type'>) => Promise<boolean>;
  isSaving: boolean;
}

/** Asks for a new field of the business's people. */
export function AddCustomFieldModal({ visible, ...props }: AddCustomFieldModalProps) {
  const { t } = useTranslation();
  return (
    <SettingsDialog isModalVisible={visible} onModalClose={props.onClose} closesOutside title={t('ADD_CUSTOM_FIELD')}>
      {/* A hidden dialog holds nothing, so each opening starts anew. */}
      <NewField {...props} />
    </SettingsDialog>
  );
}

function NewField({ onClose, onCreateField, isSaving }: Omit<AddCustomFieldModalProps, 'visible'>) {
  const { t } = useTranslation();
  const [typed, setTyped] = useState('');
  const [type, setType] = useState<CustomFieldType>('TEXT');
  const name = typed.trim();
  const create = async () => {
    if (await onCreateField({ name, type })) onClose();
  };
  return (
    <>
      <SelectField
        selectorTitle={t('FIELD_TYPE')}
        items={customFieldTypes}
        defaultValueByIndex={customFieldTypes.indexOf(type)}
        handleSelect={(_, index) => setType(customFieldTypes[index])}
      />
      <FloatingLabelInput isFocusedByParent placeholder={t('title')} value={typed} onChangeText={setTyped} />
      <View style={{ flexDirection: 'row', gap: 16 }}>
        <View style={{ flex: 1 }}>
          <SecondaryButton title={t('CANCEL')} deactive={isSaving} onPress={onClose} />
        </View>
        <View style={{ flex: 1 }}>
          <PrimaryButton title={t('CREATE')} deactive={!name} isLoading={isSaving} onPress={() => void create()} />
        </View>
      </View>
    </>
  );
}
