import type { ComponentProps } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { PdfView } from '@/core/platform/files/PdfView';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

/** The pages of a PDF file. A browser without a viewer says that the file must be downloaded to be read. */
export const PdfPages = observer(function PdfPages(props: Omit<ComponentProps<typeof PdfView>, 'children' | 'style'>) {
  const { t } = useTranslation();
  return (
    <PdfView {...props} style={{ backgroundColor: preferencesStore.NEWCOLORS.lightGreen }}>
      <View style={{ flex: 1, justifyContent: 'center', padding: 16 }}>
        <AppText style={{ textAlign: 'center', color: Palette.neutralDarkest }}>{t('PDF_NOT_SHOWN')}</AppText>
      </View>
    </PdfView>
  );
});
