import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { deleteFile, downloadFile } from '@/core/platform/files/files';
import { PdfView } from '@/core/platform/files/PdfView';
import { isWebAddress } from '@/core/platform/openAddress';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';

/** The contract at a web address. Nobody should confirm what they couldn't read, so a failure says so. */
export function ContractView({ address }: { address: string }) {
  const [attempt, setAttempt] = useState(0);
  return <Pages key={attempt} address={address} onRetry={() => setAttempt(attempt + 1)} />;
}

const download = async (address: string) => {
  if (!isWebAddress(address)) throw new Error('no web address');
  return downloadFile(address, 'contract.pdf', 'application/pdf');
};

const Pages = observer(function Pages({ address, onRetry }: { address: string; onRetry: () => void }) {
  const { t } = useTranslation();
  const [file, setFile] = useState<string>();
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => {
    const copy = download(address);
    copy.then(setFile, () => setHasFailed(true));
    return () => void copy.then(deleteFile, () => undefined);
  }, [address]);

  if (hasFailed) return <LoadFailed onRetry={onRetry} />;
  if (!file) return <Loading />;
  return (
    <PdfView
      file={file}
      label={t('CONFIRM_CONTRACT_DRAFT')}
      onError={() => setHasFailed(true)}
      style={{ backgroundColor: preferencesStore.NEWCOLORS.lightGreen }}
    >
      <View style={{ flex: 1, justifyContent: 'center', padding: 16 }}>
        <AppText style={{ textAlign: 'center', color: Palette.neutralDarkest }}>{t('CONTRACT_NOT_SHOWN')}</AppText>
      </View>
    </PdfView>
  );
});
