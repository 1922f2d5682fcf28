import { useEffect, useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { printPdf } from '@/core/platform/files/printPdf';
import { shareFile } from '@/core/platform/files/shareFile';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { PdfRoutes } from '@/features/documents/PdfStack';
import { getPdfPageCount } from '@/features/documents/rendering/singlePagePdf';
import { BackArrowButton } from '@/ui/buttons/BackArrowButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { PdfPages } from '@/ui/files/PdfPages';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { Loading } from '@/ui/waiting/Loading';

type Params = PdfRoutes['PdfPreview'];

const HEIGHT_STEP = 100;
const LAST_GROWING_HEIGHT = 2000;

/** Prints a page. A continuous one gets taller paper until it fits on one page, up to a limit. */
async function printPreview(params: Params): Promise<string> {
  const { selectedTemplate, templateWidth: width, templateHeight, shouldBeContinuous } = params;
  let height = templateHeight;
  let file = await printPdf(selectedTemplate, { width, height });
  if (!shouldBeContinuous) return file;
  while (height <= LAST_GROWING_HEIGHT && Number(await getPdfPageCount(file)) > 1) {
    height += HEIGHT_STEP;
    // If a height can't be printed, the last file stays.
    file = await printPdf(selectedTemplate, { width, height }).catch(() => file);
  }
  return file;
}

/** Any page of the app's own as a PDF file. */
export function PdfPreviewScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<PdfRoutes>>();
  const { params } = useRoute<RouteProp<PdfRoutes, 'PdfPreview'>>();
  const [file, setFile] = useState<string>();
  const [state, setState] = useState<'printing' | 'sharing' | 'idle'>('printing');

  useEffect(() => {
    let isCurrent = true;
    void printPreview(params)
      .catch(() => undefined)
      .then((printed) => {
        if (!isCurrent) return;
        setFile(printed);
        setState('idle');
      });
    return () => {
      isCurrent = false;
    };
  }, [params]);

  const share = async () => {
    if (!file) return;
    setState('sharing');
    await shareFile(file, 'document.pdf').catch(() => undefined);
    setState('idle');
  };
  if (state === 'printing') return <Loading />;
  return (
    <ScreenFrame>
      <View style={{ padding: 16, paddingBottom: 6 }}>
        <BackArrowButton navigation={navigation} />
      </View>
      <View style={{ flex: 1 }}>{file ? <PdfPages file={file} label={t('PREVIEW')} /> : null}</View>
      <View style={{ padding: 16 }}>
        {state === 'sharing' ? (
          <Loading small height={48} />
        ) : (
          <PrimaryButton title={t('sharePdf')} onPress={() => void share()} />
        )}
      </View>
    </ScreenFrame>
  );
}
