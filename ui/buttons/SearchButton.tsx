import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from './IconButton';

/** The magnifier at the end of a field. */
export function SearchButton({ onPress, size = 18 }: { onPress: (() => void) | undefined; size?: number }) {
  return <IconButton icon="search" label={t('SEARCH')} size={size} onPress={() => onPress?.()} />;
}
