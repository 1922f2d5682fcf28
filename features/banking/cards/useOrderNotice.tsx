import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ToastIt } from '@/ui/toasts/toasts';

interface OrderNoticeProps {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
  title: string;
  message: string;
}

const OrderNotice = observer(function OrderNotice({
  isModalVisible,
  setIsModalVisible,
  title,
  message,
}: OrderNoticeProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const leave = () => {
    setIsModalVisible(false);
    navigation.navigate('Tabs', { screen: 'BankStack' });
  };
  return (
    <ConfirmModal
      isModalVisible={isModalVisible}
      onModalClose={leave}
      alertTitle={title}
      modalMessage={message}
      actionButtonText={t('GOT_IT')}
      handleConfirm={leave}
      confirmBg={minor}
      titleStyle={{ color: major }}
    />
  );
});

/**
 * Tells what the bank has taken on: by a notice that leads back to its tab, or by a toast if the user has gone elsewhere.
 * The notice must be drawn. Both texts are already translated.
 */
export function useOrderNotice(title: string, message: string) {
  const [isVisible, setIsVisible] = useState(false);
  return {
    tellOrder: (isHere: () => boolean) => {
      if (isHere()) setIsVisible(true);
      else ToastIt(message);
    },
    notice: <OrderNotice isModalVisible={isVisible} setIsModalVisible={setIsVisible} title={title} message={message} />,
  };
}
