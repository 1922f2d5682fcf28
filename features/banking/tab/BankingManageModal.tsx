import { useNavigation } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { mayDisconnect } from './disconnectBank';

interface BankingManageModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  /** Opens the question whether to disconnect the account. */
  setShowAlertModal: (isVisible: boolean) => void;
  /** Begins to put the user's own account in the place of a colleague's. */
  onConnectOwn: () => void;
  handleBankLogout: () => void;
}

const isColleagues = () => businessStore.selectedBankDetailsObj.isAdmin === false;

/** Whether the sheet has anything to offer. For observers. */
export const canManageBank = () =>
  Boolean(businessStore.selectedBankToken) || (isColleagues() && mayDisconnect(businessStore.selectedBankDetailsObj));

/** Who else sees the bank account, and the ways out of it. */
export const BankingManageModal = whileOpen(function BankingManageModal({
  setIsModalVisible,
  setShowAlertModal,
  onConnectOwn,
  handleBankLogout,
}: BankingManageModalProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { selectedBankDetailsObj, selectedBankToken } = businessStore;
  const mayEnd = mayDisconnect(selectedBankDetailsObj);
  return (
    <ActionSheet
      onClose={() => setIsModalVisible(false)}
      modalHeight="30%"
      title={t('MANAGE_MY_BANK')}
      actions={[
        selectedBankDetailsObj.isAdmin &&
          businessStore.hasAuthority('UPDATE_COMPANY_SETTINGS') && {
            label: t('ACCESS_MANAGEMENT'),
            icon: 'access-management',
            onPress: () => navigation.navigate('BankingStack', { screen: 'AccountAccessManagementScreen' }),
          },
        isColleagues() && mayEnd && { label: t('CONNECT_OWN_INSTEAD'), icon: 'bank', onPress: onConnectOwn },
        mayEnd && {
          label: t('DISCONNECT_BANK_ACCOUNT'),
          icon: 'bank-off',
          isDangerous: true,
          onPress: () => setShowAlertModal(true),
        },
        selectedBankToken !== '' && {
          label: t('LOGOUT_BANK'),
          icon: 'logout',
          isDangerous: true,
          onPress: handleBankLogout,
        },
      ]}
    />
  );
});
