import { observer } from 'mobx-react-lite';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FileBox } from '@/ui/files/FileBox';
import { pickFile } from '@/ui/pictures/pickFile';
import { ToastItAlert } from '@/ui/toasts/toasts';

interface CsvFilePickerProps {
  file: PickedFile | undefined;
  setFile: (file: PickedFile | undefined) => void;
  /** Already translated. */
  attachmentTitle: string;
  containerStyle?: StyleProp<ViewStyle>;
}

const isCsv = (fileName: string) => fileName.slice(fileName.lastIndexOf('.') + 1).toLowerCase() === 'csv';

/** Takes one CSV file. Only its name is checked here; the bank reads its content. */
export const CsvFilePicker = observer(function CsvFilePicker({
  file,
  setFile,
  attachmentTitle,
  containerStyle,
}: CsvFilePickerProps) {
  const { t } = useTranslation();
  const handleFileSelect = async () => {
    try {
      const picked = await pickFile();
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
    <FileBox
      icon="attachment"
      title={attachmentTitle}
      hint={t('CSV_UPLOAD_LIMITATION_DESC')}
      fileName={file?.fileName}
      emptyText={t('TAP_TO_SELECT_CSV')}
      onPress={() => void handleFileSelect()}
      onRemove={() => setFile(undefined)}
      style={containerStyle}
    />
  );
});
