import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CustomFieldValue } from '@/api/customers';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { Card } from '@/ui/cards/Card';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { RetryRow } from '@/ui/lists/RetryRow';
import { useMadeRow } from '@/ui/lists/useMadeRow';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { Loading } from '@/ui/waiting/Loading';
import { AddCustomFieldModal } from './AddCustomFieldModal';
import { CustomFieldValueInput, type CustomFieldValueProps } from './CustomFieldValueInput';
import { ManageCustomFieldsModal } from './ManageCustomFieldsModal';
import { useCustomFieldChanges } from './useCustomFieldChanges';

interface CustomFieldsCardProps extends Pick<CustomFieldValueProps, 'handleCustomFieldChange'> {
  fields: readonly CustomFieldValue[];
  isLoadingCustomFields: boolean;
  /** Loads the fields again, where that has failed. */
  onRetry?: () => void;
}

/** The values of the fields that the business has added, and the way to add and delete such fields. */
export const CustomFieldsCard = observer(function CustomFieldsCard({
  fields,
  handleCustomFieldChange,
  isLoadingCustomFields,
  onRetry,
}: CustomFieldsCardProps) {
  const { t } = useTranslation();
  const { createField, isCreating } = useCustomFieldChanges();
  const [dialog, setDialog] = useState<'add' | 'manage'>();
  const close = () => setDialog(undefined);
  const made = useMadeRow(fields.map(({ fieldId }) => fieldId));
  if (isLoadingCustomFields) return <Loading height={112} />;
  return (
    <Card>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 10 }}>
        <SvgIcon name="custom-field" size={20} />
        <Heading size={14} style={{ flex: 1 }}>
          {t('customFields')}
        </Heading>
        {fields.length > 0 && businessStore.hasAuthority('DELETE_ALL_CUSTOMER') ? (
          <IconButton icon="edit" label={t('EDIT_CUSTOM_FIELDS')} onPress={() => setDialog('manage')} />
        ) : null}
        <IconButton icon="plus-circle-mono" label={t('createCustomField')} onPress={() => setDialog('add')} />
      </View>
      <View style={{ paddingHorizontal: 10, paddingBottom: 16 }}>
        {onRetry ? <RetryRow text={t('CUSTOM_FIELDS_NOT_LOADED')} onRetry={onRetry} /> : null}
        {fields.map((field) => (
          <View key={field.fieldId} ref={field.fieldId === made.madeId ? made.ref : undefined}>
            <CustomFieldValueInput field={field} handleCustomFieldChange={handleCustomFieldChange} />
          </View>
        ))}
        {fields.length === 0 && !onRetry ? (
          <AppText style={{ marginTop: 8, textAlign: 'center' }}>{t('CHOOSE_PLUS_ADD_CUSTOM_FIELD')}</AppText>
        ) : null}
      </View>
      <AddCustomFieldModal
        visible={dialog === 'add'}
        onClose={close}
        onCreateField={(field) => {
          made.expect();
          return createField(field);
        }}
        isSaving={isCreating}
      />
      {dialog === 'manage' ? <ManageCustomFieldsModal onModalClose={close} fields={fields} /> : null}
    </Card>
  );
});
