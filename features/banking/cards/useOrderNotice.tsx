import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

interface OrderNoticeProps {
  onClose: () => void;
  title: string;
  message: string;
}

const OrderNotice = observer(function OrderNotice({ onClose, title, message }: OrderNoticeProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const leave = () => {
    onClose();
    navigation.navigate('Tabs', { screen: 'BankStack' });
  };
  return (
    <ConfirmModal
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

/** Tells what the bank has taken on, and leads back to its tab. The notice must be drawn. Both texts are already translated. */
export function useOrderNotice(title: string, message: string) {
  const [isVisible, setIsVisible] = useState(false);
  return {
    showNotice: () => setIsVisible(true),
    notice: isVisible ? <OrderNotice onClose={() => setIsVisible(false)} title={title} message={message} /> : null,
  };
}
