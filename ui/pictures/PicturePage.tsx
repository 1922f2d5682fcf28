import { t } from '@/core/translations/LanguageProvider';
import { Picture } from '@/ui/look/Picture';
import { isImageAttachment, isImageUrl } from './fileNames';

/** One picture fitted into the space there is; nothing for a file of another kind. */
export function PicturePage({ address }: { address: string }) {
  const isPicture = address.length > 4 && (isImageUrl(address) || isImageAttachment(address));
  if (!isPicture) return null;
  return <Picture accessibilityLabel={t('ATTACHMENT')} source={address} contentFit="contain" style={{ flex: 1 }} />;
}
