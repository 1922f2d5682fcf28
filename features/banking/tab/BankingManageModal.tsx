import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

interface BankingManageModalProps {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
  /** Opens the question whether to disconnect the account. */
  setShowAlertModal: (isVisible: boolean) => void;
  handleBankLogout: () => void;
}

/** Who else sees the bank account, and the two ways out of it. */
export const BankingManageModal = observer(function BankingManageModal({
  isModalVisible,
  setIsModalVisible,
  setShowAlertModal,
  handleBankLogout,
}: BankingManageModalProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const isOwner = businessStore.selectedBankDetailsObj.isAdmin === true;
  return (
    <ActionSheet
      isVisible={isModalVisible}
      onClose={() => setIsModalVisible(false)}
      modalHeight="30%"
      title={t('MANAGE_MY_BANK')}
      actions={[
        isOwner && {
          label: t('ACCESS_MANAGEMENT'),
          icon: 'access-management',
          onPress: () => navigation.navigate('BankingStack', { screen: 'AccountAccessManagementScreen' }),
        },
        isOwner && {
          label: t('DISCONNECT_BANK_ACCOUNT'),
          icon: 'bank-off',
          isDangerous: true,
          onPress: () => setShowAlertModal(true),
        },
        { label: t('LOGOUT_BANK'), icon: 'logout', isDangerous: true, onPress: handleBankLogout },
      ]}
    />
  );
});
