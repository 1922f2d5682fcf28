import { useEffect } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { askForMicrophone } from '@/core/platform/microphone';
import { useAdTraceScreenTracking } from '@/core/telemetry';
import { t, useTranslation } from '@/core/translations/LanguageProvider';
import { SupportChatPage } from '@/features/account/shared/SupportChatPage';
import type { SupportStackRoutes } from '@/features/support/SupportStack';
import { IconButton } from '@/ui/buttons/IconButton';
import { Palette } from '@/ui/look/Palette';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { SupportInvitation } from './SupportInvitation';

/** The chat with the support team, which can be invited into the business from here. */
export default observer(function GoftinoScreen() {
  const translation = useTranslation();
  const navigation = useNavigation<StackNavigation<SupportStackRoutes>>();
  useAdTraceScreenTracking(process.env.EXPO_PUBLIC_SUPPORT_CHAT_SCREEN_TOKEN ?? '');
  useEffect(() => {
    void askForMicrophone({
      title: t('MICROPHONE_PERMISSION'),
      message: t('MICROPHONE_PERMISSION_DESCRIPTION'),
      buttonNeutral: t('ASK_ME_LATER'),
      buttonNegative: t('CANCEL'),
      buttonPositive: t('OK'),
    });
  }, []);
  return (
    <ScreenFrame>
      <View
        style={{
          minHeight: 58,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          paddingHorizontal: 8,
          backgroundColor: Palette.primary,
        }}
      >
        <IconButton
          icon={isRtl() ? 'arrow-right' : 'arrow-left'}
          color={Palette.neutralDarkest}
          label={translation.t('BACK')}
          onPress={() => navigation.popTo('SupportScreen')}
        />
        <SupportInvitation />
      </View>
      <SupportChatPage />
    </ScreenFrame>
  );
});
