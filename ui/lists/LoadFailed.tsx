import { View } from 'react-native';
import { t } from '@/core/translations/LanguageProvider';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { EmptyList } from './EmptyList';

interface LoadFailedProps {
  /** Why, as a text key or a text of the server. */
  failure?: string;
  onRetry?: () => void;
}

/** Stands in the place of what could not be loaded. */
export function LoadFailed({ failure = 'problem', onRetry }: LoadFailedProps) {
  return (
    <View style={{ padding: 16, gap: 16 }}>
      <EmptyList title={t(failure)} />
      {onRetry ? <SecondaryButton title={t('RETRY')} onPress={onRetry} /> : null}
    </View>
  );
}
