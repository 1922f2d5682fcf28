import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { pickDocument } from '@/core/platform/files/pickDocument';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { UploadBox } from '@/ui/files/UploadBox';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';

interface CsvFilePickerProps {
  file: PickedFile | undefined;
  setFile: (file: PickedFile | undefined) => void;
  /** Already translated. */
  attachmentTitle: string;
  containerStyle?: StyleProp<ViewStyle>;
}

const isCsv = (fileName: string) => fileName.slice(fileName.lastIndexOf('.') + 1).toLowerCase() === 'csv';

/** Takes one CSV file. Only its name is looked at: what is in it is read by others. */
export const CsvFilePicker = observer(function CsvFilePicker({
  file,
  setFile,
  attachmentTitle,
  containerStyle,
}: CsvFilePickerProps) {
  const { t } = useTranslation();
  const handleFileSelect = async () => {
    try {
      const picked = await pickDocument();
      if (!picked) return;
      // In a browser the address says nothing of the name.
      const fileName = picked.fileName || picked.uri;
      if (isCsv(fileName)) setFile({ uri: picked.uri, fileName, type: 'text/csv' });
      else ToastItAlert(t('PLEASE_SELECT_CSV_FILE'));
    } catch {
      ToastItAlert(t('CANT_UPLOAD'));
    }
  };
  return (
    <UploadBox
      title={attachmentTitle}
      hint={t('CSV_UPLOAD_LIMITATION_DESC')}
      onPress={() => void handleFileSelect()}
      style={containerStyle}
      content={
        <View style={{ alignItems: 'center', gap: 8, maxWidth: '100%', paddingHorizontal: 48 }}>
          <AppIcon name="attachment" size={32} style={!file && { opacity: 0.3 }} />
          <AppText numberOfLines={1} style={{ fontSize: 14 }}>
            {file?.fileName ?? t('TAP_TO_SELECT_CSV')}
          </AppText>
        </View>
      }
    >
      {file ? (
        <View style={{ position: 'absolute', top: 4, end: 4 }}>
          <IconButton icon="close-circle-red" label={t('remove')} onPress={() => setFile(undefined)} />
        </View>
      ) : null}
    </UploadBox>
  );
});
