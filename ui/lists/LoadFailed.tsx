import { View } from 'react-native';
import { t } from '@/core/translations/LanguageProvider';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { EmptyList } from './EmptyList';

interface LoadFailedProps {
  /** Why, as a text key or a text of the server. */
  failure?: string;
  onRetry?: () => void;
  /** What holds it keeps the room at both sides free already. */
  isInset?: boolean;
}

/** Stands in the place of what could not be loaded. */
export function LoadFailed({ failure = 'problem', onRetry, isInset }: LoadFailedProps) {
  return (
    <View style={{ paddingVertical: 16, paddingHorizontal: isInset ? 0 : 16, gap: 16 }}>
      <EmptyList title={t(failure)} />
      {onRetry ? <SecondaryButton title={t('RETRY')} onPress={onRetry} /> : null}
    </View>
  );
}
