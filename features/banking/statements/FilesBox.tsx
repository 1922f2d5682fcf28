import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { AttachmentUploader } from '@/ui/files/AttachmentUploader';
import { FilePreview } from '@/ui/files/FilePreview';
import { openAttachment } from '@/ui/files/openAttachment';
import { storedFileAddress } from '@/ui/files/storedFiles';
import { RetryRow } from '@/ui/lists/RetryRow';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { EditableBox } from './EditableBox';
import type { useLineFiles } from './useLineFiles';

/** The files that the business keeps with a line of a statement. */
export const FilesBox = observer(function FilesBox({
  files: { addresses, isLoading, reload, edit, changeEdit, startEdit, isSaving, handleSaveAttachments },
}: {
  files: ReturnType<typeof useLineFiles>;
}) {
  const { t } = useTranslation();
  return (
    <EditableBox
      title={t('attachments')}
      isEditing={edit !== undefined}
      isSaving={isSaving}
      onEdit={addresses && businessStore.hasAuthority('UPDATE_COMPANY_SETTINGS') ? startEdit : undefined}
      onSave={handleSaveAttachments}
    >
      {edit ? (
        <AttachmentUploader
          attachments={edit.added}
          setAttachments={(added) => changeEdit({ added })}
          currentAttachments={edit.kept}
          setCurrentAttachments={(kept) => changeEdit({ kept })}
          attachmentTitle={t('STATEMENT_ATTACHMENTS')}
          uploadTitle={t('UPLOAD_STATEMENT_ATTACHMENTS')}
          // Blocked while saving, as changes would be lost.
          style={isSaving && { pointerEvents: 'none', opacity: 0.5 }}
        />
      ) : isLoading ? (
        <Loading small />
      ) : addresses ? (
        <StoredFiles addresses={addresses.map(storedFileAddress)} />
      ) : (
        <RetryRow text={t('problem')} onRetry={reload} />
      )}
    </EditableBox>
  );
});

function StoredFiles({ addresses }: { addresses: string[] }) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  if (!addresses.length) return <AppText>{t('ADD_ATTACHMENTS_FOR_THIS_TRANSACTION')}</AppText>;
  return addresses.map((address, index) => (
    <View
      // The same file can be listed twice.
      key={`${index} ${address}`}
      style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}
    >
      <FilePreview picture={address} size={40} iconSize={22} />
      <IconButton
        icon="eye"
        label={`${t('viewFile')} ${index + 1}`}
        onPress={() => openAttachment(navigation, address, addresses)}
      />
    </View>
  ));
}
