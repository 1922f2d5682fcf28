import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { CustomField } from '@/api/customers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DeletionQuestion } from '@/features/customers/form/DeletionQuestion';
import { IconButton } from '@/ui/buttons/IconButton';
import { SettingsDialog, type SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { useCustomFieldChanges } from './useCustomFieldChanges';

interface ManageCustomFieldsModalProps extends SettingsDialogProps {
  fields: readonly CustomField[];
}

/** Deletes fields that the business has added. */
export const ManageCustomFieldsModal = whileOpen(function ManageCustomFieldsModal({
  onModalClose,
  fields,
}: ManageCustomFieldsModalProps) {
  const { t } = useTranslation();
  const { border, errorRed, neutralDarker } = preferencesStore.NEWCOLORS;
  const { deleteField, isDeleting } = useCustomFieldChanges();
  const [deletedId, setDeletedId] = useState<string>();
  const handleDeleteField = async (fieldId: string) => {
    setDeletedId(undefined);
    if (await deleteField(fieldId, true)) onModalClose();
  };
  return (
    <SettingsDialog onClose={onModalClose} title={t('customFields')} hasCloseBtn>
      {isDeleting ? (
        <Loading height={200} />
      ) : (
        <ScrollView style={{ height: 200, flexGrow: 0 }}>
          {fields.map(({ fieldId, name, type }) => (
            <View
              key={fieldId}
              style={{
                minHeight: 56,
                flexDirection: 'row',
                alignItems: 'center',
                borderBottomWidth: 1,
                borderColor: border,
              }}
            >
              <View style={{ flex: 1 }}>
                <AppText style={{ fontSize: 14 }}>{name}</AppText>
                <AppText style={{ fontSize: 12, color: neutralDarker }}>{t(type)}</AppText>
              </View>
              <IconButton
                icon="delete-circle"
                ink={errorRed}
                label={`${t('delete')} ${name}`}
                onPress={() => setDeletedId(fieldId)}
              />
            </View>
          ))}
        </ScrollView>
      )}
      {deletedId ? (
        <DeletionQuestion
          kind="field"
          onClose={() => setDeletedId(undefined)}
          onConfirm={() => void handleDeleteField(deletedId)}
          isLoading={false}
        />
      ) : null}
    </SettingsDialog>
  );
});
