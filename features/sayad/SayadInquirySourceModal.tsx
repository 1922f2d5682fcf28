import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { SayadChequeInfo } from '@/api/sayad';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { InlineToast } from '@/ui/toasts/InlineToast';
import { Loading } from '@/ui/waiting/Loading';
import type { SayadRoutes } from './sayadRoutes';
import { useChequeInquiry } from './shared/useChequeInquiry';

interface SayadInquirySourceModalProps {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
  sayadId: string;
}

const sources = [
  ['I_ISSUED_THE_CHEQUE', 'issuer'],
  ['I_RECEIVED_THE_CHEQUE', 'holder'],
] as const;

/** Asks what the user's part in a cheque is, and looks it up. Closing it doesn't take the question back. */
export const SayadInquirySourceModal = observer(function SayadInquirySourceModal({
  isModalVisible,
  setIsModalVisible,
  sayadId,
}: SayadInquirySourceModalProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<SayadRoutes>>();
  const { border, minor } = preferencesStore.NEWCOLORS;
  const [message, setMessage] = useState('');
  const { isBusy, inquire } = useChequeInquiry();
  const close = () => {
    setMessage('');
    setIsModalVisible(false);
  };
  const open = useLatestCallback((chequeInfo: SayadChequeInfo, asked: string) => {
    // The user has typed another number meanwhile.
    if (asked !== sayadId) return;
    navigation.navigate('SayadInquiryScreen02', { chequeInfo });
    close();
  });
  const fail = useLatestCallback((failure: string) => {
    if (isModalVisible) setMessage(failure);
  });
  const title = t('SAYAD_CHECK_INQUIRY_SOURCE');
  return (
    <BottomSheetModal
      isModalVisible={isModalVisible}
      onModalClose={close}
      hasCloseBtn
      modalHeight="30%"
      label={title}
      style={{ padding: 0, paddingTop: 61 }}
    >
      <AppText
        accessibilityRole="header"
        style={{ paddingHorizontal: 16, paddingBottom: 16, fontSize: 16, fontWeight: '900', color: minor }}
      >
        {title}
      </AppText>
      {isBusy ? (
        <Loading height={80} />
      ) : (
        sources.map(([label, source]) => (
          <Pressable
            key={source}
            accessibilityRole="button"
            onPress={() => inquire(sayadId, source, (chequeInfo) => open(chequeInfo, sayadId), fail)}
            style={({ pressed }) => ({
              height: 48,
              justifyContent: 'center',
              paddingHorizontal: 16,
              borderTopWidth: 1,
              borderColor: border,
              opacity: pressed ? 0.3 : 1,
            })}
          >
            <AppText style={{ fontSize: 14 }}>{t(label)}</AppText>
          </Pressable>
        ))
      )}
      {/* Room for the message, which would otherwise cover the choices. */}
      {message ? <View style={{ height: 76 }} /> : null}
      <InlineToast message={message} type="alert" bottom={10} onHide={() => setMessage('')} />
    </BottomSheetModal>
  );
});
