import { copyText } from '@/core/platform/copyText';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { ToastIt } from '@/ui/toasts/toasts';

interface CopyButtonProps {
  /** What a screen reader says is copied, already translated. */
  title: string;
  value: string;
  /** Any colour, for a ground of one's own. */
  ink?: string;
}

/** Copies a number of the bank's as it is. */
export function CopyButton({ title, value, ink }: CopyButtonProps) {
  const { t } = useTranslation();
  const handleCopy = async () => {
    if (await copyText(value)) ToastIt(t('COPIED'));
  };
  return (
    <IconButton icon="copy" size={20} ink={ink} label={`${t('COPY')} ${title}`} onPress={() => void handleCopy()} />
  );
}
