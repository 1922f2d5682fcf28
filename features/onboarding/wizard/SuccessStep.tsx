/*
 * Tells the applicant that the request has been submitted and leaves the way on to `onDone`. The
 * wizard shows it as its last step, and the preview screen shows it in a window that `onDone` has
 * to close.
 */
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import { AppText } from '@/ui/text/AppText';

/** The whole request has been sent. */
export function SuccessStep({ onDone }: { onDone: () => void }) {
  const { t } = useTranslation();
  // The message has the alert role, so that a screen reader can announce it when it appears.
  return (
    <ScreenFrame style={{ padding: 16 }}>
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24 }}>
        <AppIcon name="check-circle" size={64} ink={preferencesStore.NEWCOLORS.primaryDark} />
        <AppText accessibilityRole="alert" style={{ fontSize: 16, lineHeight: 28, textAlign: 'center' }}>
          {t('YOUR_REQUEST_HAS_BEEN_SUBMITTED_AND_WE_WILL_NOTIFY_YOU')}
        </AppText>
      </View>
      <PrimaryButton title={t('GOT_IT')} onPress={onDone} />
    </ScreenFrame>
  );
}
