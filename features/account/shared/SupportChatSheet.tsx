import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { BuildFlags } from '@/core/buildFlags';
import { WebPage } from '@/core/platform/WebPage';
import { settings } from '@/core/settings';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { useInsets } from '@/ui/look/useInsets';
import { HeaderNoTab } from '@/ui/pages/frames/HeaderNoTab';
import { readableEmail } from './contact';
import { chatUserScript } from './supportChatUser';

interface SupportChatSheetProps {
  isModalVisible: boolean;
  onModalClose: () => void;
}

/** The chat with the support team. Whoever shows it removes it when it closes, so that it always starts afresh. */
export const SupportChatSheet = observer(function SupportChatSheet({
  isModalVisible,
  onModalClose,
}: SupportChatSheetProps) {
  const { t } = useTranslation();
  const { neutralBody, major } = preferencesStore.NEWCOLORS;
  const { top, bottom } = useInsets();
  const [page] = useState(() =>
    BuildFlags.isPersianVersion
      ? { url: settings.goftinoUrl, firstScript: chatUserScript() }
      : { url: `${preferencesStore.crispUrl}&user_email=${encodeURIComponent(readableEmail(userAccountStore.email))}` },
  );
  return (
    <ModalWindow
      isModalVisible={isModalVisible}
      animationType="slide"
      label={t('CHAT_WITH_SUPPORT')}
      onBack={onModalClose}
    >
      <View style={{ height: top, backgroundColor: neutralBody }} />
      <HeaderNoTab
        title={t('CHAT_WITH_SUPPORT')}
        noBack
        hasSecondBtn
        secondBtnIcon="close-circle"
        secondBtnPress={onModalClose}
      />
      <View style={{ flex: 1, paddingBottom: bottom, backgroundColor: major }}>
        {/* The app holds the camera's permission too: no page but the chat's own may come near it. */}
        <WebPage {...page} label={t('CHAT_WITH_SUPPORT')} staysOnOrigin hasVoice style={{ flex: 1 }} />
      </View>
    </ModalWindow>
  );
});
