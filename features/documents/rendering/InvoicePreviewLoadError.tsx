/*
 * Shows a centred message that a document could not be loaded, with a retry button if the caller
 * can retry.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DarkButton } from '@/ui/buttons/DarkButton';
import { AppText } from '@/ui/text/AppText';

interface InvoicePreviewLoadErrorProps {
  /**
   * Without it there is no button, and `compact` hides the button even when it is given.
   */
  onRetry?: () => void;
  /** The text alone. */
  compact?: boolean;
  /**
   * Applied last, so it overrides the default layout, such as the padding of 16.
   */
  style?: StyleProp<ViewStyle>;
}

/** In the place of a document that the web app could not show. */
export function InvoicePreviewLoadError({ onRetry, compact = false, style }: InvoicePreviewLoadErrorProps) {
  const { t } = useTranslation();
  return (
    <View style={[{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 }, style]}>
      <AppText style={{ fontSize: 14, textAlign: 'center' }}>{t('INVOICE_PREVIEW_LOAD_ERROR')}</AppText>
      {onRetry && !compact ? <DarkButton title={t('RETRY')} onPress={onRetry} style={{ maxWidth: 200 }} /> : null}
    </View>
  );
}
