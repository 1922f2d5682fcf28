import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

interface OrderNoticeProps {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
  /** Both already translated. */
  title: string;
  message: string;
}

/** Tells what the bank has taken on, and leads back to its tab. */
export const OrderNotice = observer(function OrderNotice({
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
