import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';

interface ClearButtonProps {
  /** What the field is called. */
  title: string | undefined;
  onPress: () => void;
}

/** The cross at the end of a field of 48, in the place of its icon: it takes away what was picked. */
export const ClearButton = ({ title = '', onPress }: ClearButtonProps) => (
  <IconButton
    icon="close"
    size={14}
    label={`${t('clear')} ${title}`}
    onPress={onPress}
    style={{ position: 'absolute', top: 4, end: 8 }}
  />
);
