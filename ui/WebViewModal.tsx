import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/app/stores/preferences';
import { t } from '@/app/translations/LanguageProvider';
import { AppText } from './AppText';
import { IconButton } from './IconButton';
import { InAppWebPage } from './InAppWebPage';
import { ModalWindow } from './ModalWindow';
import { Palette } from './Palette';
import { useInsets } from './useInsets';

interface WebViewModalProps {
  isModalVisible: boolean;
  onModalClose: () => void;
  /** Empty shows the header alone. */
  url: string;
  /** A text key, or a text of its own. */
  title: string;
}

/** A page of the website over the whole screen. */
export const WebViewModal = observer(function WebViewModal({
  isModalVisible,
  onModalClose,
  url,
  title,
}: WebViewModalProps) {
  const { NEWCOLORS } = preferencesStore;
  const { top, bottom } = useInsets();
  return (
    <ModalWindow isModalVisible={isModalVisible} animationType="slide" label={t(title)} onBack={onModalClose}>
      <View style={{ flex: 1, paddingTop: top, paddingBottom: bottom, backgroundColor: Palette.neutralDarkest }}>
        <View
          style={{
            height: 58,
            flexDirection: 'row',
            alignItems: 'center',
            paddingHorizontal: 8,
            backgroundColor: NEWCOLORS.neutralBody,
          }}
        >
          <View style={{ width: 40 }} />
          <AppText
            accessibilityRole="header"
            numberOfLines={2}
            style={{ flex: 1, fontSize: 16, fontWeight: '900', textAlign: 'center' }}
          >
            {t(title)}
          </AppText>
          <IconButton icon="close-circle" color={NEWCOLORS.minor} label={t('CLOSE')} onPress={onModalClose} />
        </View>
        {url ? <InAppWebPage key={url} url={url} label={t(title)} height="90%" isUncached /> : null}
      </View>
    </ModalWindow>
  );
});
