import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { SheetCell } from '@/core/platform/files/sheet';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { useReportOutput } from './useReportOutput';

interface ReportExportBarProps {
  /** What its files are called, without their endings. */
  name: string;
  sheetName?: string;
  /** Writes the document; nothing as long as that can't be done. */
  writeHtml?: () => string;
  /** Gives the spreadsheet, the headings first. Not every report has one. */
  writeRows?: () => SheetCell[][];
}

/** The ways to hand on a report, below it. */
export const ReportExportBar = observer(function ReportExportBar({
  name,
  sheetName = name,
  writeHtml,
  writeRows,
}: ReportExportBarProps) {
  const { isBusy, progress, createPDF, generateAndShareExcelFile } = useReportOutput();
  const { border, major } = preferencesStore.NEWCOLORS;
  const button = (icon: 'excel-file' | 'pdf-export', title: string, onPress: () => void) => (
    <View style={{ alignItems: 'center', gap: 4 }}>
      <IconButton
        icon={icon}
        label={title}
        onPress={onPress}
        style={{ margin: 0, borderWidth: 1, borderRadius: 22, borderColor: border }}
      />
      <AppText aria-hidden style={{ fontSize: 12 }}>
        {title}
      </AppText>
    </View>
  );
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        gap: 32,
        minHeight: 80,
        borderTopWidth: 1,
        borderColor: border,
        backgroundColor: major,
      }}
    >
      {isBusy || !writeHtml ? (
        // Not beside it: while a sign moves, the browser looks through the whole report at each frame.
        <View>{progress ? <AppText accessibilityRole="progressbar">{progress}</AppText> : <Loading small />}</View>
      ) : (
        <>
          {writeRows
            ? button(
                'excel-file',
                t('EXCEL'),
                () => void generateAndShareExcelFile({ title: name, rows: writeRows() }, sheetName),
              )
            : null}
          {button('pdf-export', t('PDF'), () => void createPDF(writeHtml(), name))}
        </>
      )}
    </View>
  );
});
