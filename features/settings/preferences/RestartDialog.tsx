import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { restartApp } from '@/core/platform/window/restart';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Line } from '@/ui/cards/Line';
import { DialogFrame } from '@/ui/dialogs/DialogFrame';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';

/** Stays until the app starts again: its pages are laid out for the other direction. */
export const RestartDialog = observer(function RestartDialog() {
  const { t } = useTranslation();
  const [isRestarting, setIsRestarting] = useState(false);
  const restart = () => {
    setIsRestarting(true);
    restartApp();
  };
  return (
    <DialogFrame label={t('SHOULD_RESTART_DESCRIPTION')} onClose={() => undefined} style={{ padding: 24, gap: 16 }}>
      <View style={{ alignItems: 'center' }}>
        <AppIcon name="alert-circle" size={40} />
      </View>
      <Line />
      <AppText style={{ fontSize: 14, textAlign: 'center' }}>{t('SHOULD_RESTART_DESCRIPTION')}</AppText>
      <PrimaryButton title={t('RESTART')} isLoading={isRestarting} onPress={restart} />
    </DialogFrame>
  );
});
