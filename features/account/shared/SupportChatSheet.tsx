import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { BuildFlags } from '@/app/buildFlags';
import { WebPage } from '@/app/platform/WebPage';
import { settings } from '@/app/settings';
import { preferencesStore } from '@/app/stores/preferences';
import { userAccountStore } from '@/app/stores/userAccount';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { HeaderNoTab } from '@/ui/HeaderNoTab';
import { ModalWindow } from '@/ui/ModalWindow';
import { useInsets } from '@/ui/useInsets';
import { chatUserScript } from '../helpers/supportChatUser';
import { readableEmail } from './contact';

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
