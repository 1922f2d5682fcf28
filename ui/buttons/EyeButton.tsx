import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from './IconButton';

interface EyeButtonProps {
  isSecure: boolean | undefined;
  onPress: () => void;
}

/** Shows and hides what is typed into a secret field. */
export function EyeButton({ isSecure, onPress }: EyeButtonProps) {
  return (
    <IconButton
      icon={isSecure ? 'eye' : 'eye-off'}
      label={t(isSecure ? 'showTyped' : 'hideTyped')}
      size={18}
      onPress={onPress}
    />
  );
}
