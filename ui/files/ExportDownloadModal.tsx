import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { openAddress } from '@/core/platform/openAddress';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';

interface ExportDownloadModalProps {
  isModalVisible: boolean;
  onModalClose: () => void;
  modalTitle: string;
  /** The server is still preparing the file. */
  isExporting: boolean;
  /** Where the file lies; empty until the server has told. */
  exportUrl: string;
}

/** Waits for a file that the server prepares, then offers it. */
export const ExportDownloadModal = observer(function ExportDownloadModal({
  isModalVisible,
  onModalClose,
  modalTitle,
  isExporting,
  exportUrl,
}: ExportDownloadModalProps) {
  const { NEWCOLORS } = preferencesStore;
  return (
    <ModalWindow isModalVisible={isModalVisible} animationType="fade" label={modalTitle} onBack={onModalClose}>
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.2)' }}>
        <View
          style={{
            width: '90%',
            minHeight: '20%',
            padding: 20,
            gap: 20,
            borderRadius: 20,
            backgroundColor: NEWCOLORS.major,
            boxShadow: '0 4px 24px rgba(0, 0, 0, 0.3)',
          }}
        >
          <View style={{ position: 'absolute', top: 14, end: 14, zIndex: 1 }}>
            <IconButton icon="close" size={16} color={NEWCOLORS.minor} label={t('CLOSE')} onPress={onModalClose} />
          </View>
          <AppText
            accessibilityRole="header"
            style={{ marginEnd: 40, fontSize: 18, fontWeight: '900', color: NEWCOLORS.primary }}
          >
            {modalTitle}
          </AppText>
          {isExporting ? (
            <View style={{ height: 60 }}>
              <Loading />
            </View>
          ) : null}
          {!isExporting && exportUrl ? (
            <Pressable
              accessibilityRole="button"
              onPress={() => void openAddress(exportUrl)}
              style={({ pressed }) => ({
                minHeight: 48,
                flexDirection: 'row',
                alignItems: 'center',
                justifyContent: 'center',
                gap: 8,
                borderRadius: 10,
                backgroundColor: NEWCOLORS.primary,
                opacity: pressed ? 0.3 : 1,
              })}
            >
              <AppText style={{ fontSize: 16, fontWeight: '500', color: 'white' }}>{t('download')}</AppText>
              <SvgIcon name="download" size={16} color="white" />
            </Pressable>
          ) : null}
        </View>
      </View>
    </ModalWindow>
  );
});
