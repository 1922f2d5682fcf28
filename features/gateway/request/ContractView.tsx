import { useEffect, useState } from 'react';
import { deleteFile, downloadFile } from '@/core/platform/files/files';
import { isWebAddress } from '@/core/platform/openAddress';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PdfPages } from '@/ui/files/PdfPages';
import { LoadFailed } from '@/ui/lists/LoadFailed';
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

function Pages({ address, onRetry }: { address: string; onRetry: () => void }) {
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
  return <PdfPages file={file} label={t('CONFIRM_CONTRACT_DRAFT')} onError={() => setHasFailed(true)} />;
}
