import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';

interface ReportExportBarProps {
  onPdf: () => void;
  /** Not every report has a spreadsheet. */
  onExcel?: () => void;
  isBusy?: boolean;
}

/** The ways to hand on a report, below it. */
export const ReportExportBar = observer(function ReportExportBar({ onPdf, onExcel, isBusy }: ReportExportBarProps) {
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
      {isBusy ? <Loading small /> : null}
      {!isBusy && onExcel ? button('excel-file', t('EXCEL'), onExcel) : null}
      {isBusy ? null : button('pdf-export', t('PDF'), onPdf)}
    </View>
  );
});
