import { View } from 'react-native';
import { t } from '@/core/translations/LanguageProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { AppText } from '@/ui/text/AppText';

/** Says beside the rows of a list that some are missing or old, and gets them. */
export function RetryRow({ text, onRetry }: { text: string; onRetry?: () => void }) {
  return (
    <View
      role="alert"
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        minHeight: 48,
        paddingHorizontal: 16,
        paddingVertical: 4,
      }}
    >
      <AppText style={{ flex: 1 }}>{text}</AppText>
      {onRetry ? <TextButton title={t('RETRY')} titleStyle={{ fontWeight: '700' }} onPress={onRetry} /> : null}
    </View>
  );
}
