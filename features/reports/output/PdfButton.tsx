import { observer } from 'mobx-react-lite';
import { t } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useReportOutput } from './useReportOutput';

interface PdfButtonProps {
  /** The document; nothing as long as it can't be written. */
  html: string | undefined;
  /** What its file is called, without the ending. */
  name: string;
}

/** Hands on a document that has no spreadsheet. */
export const PdfButton = observer(function PdfButton({ html, name }: PdfButtonProps) {
  const { isBusy, progress, createPDF } = useReportOutput();
  return (
    <PrimaryButton
      title={`${t('PDF')} ${progress}`.trim()}
      deactive={!html || isBusy}
      onPress={() => html && void createPDF(html, name)}
    />
  );
});
