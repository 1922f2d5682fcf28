import { useEffect } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { bankSession } from '@/session/bankSession';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { lostReply } from './lostReply';

/** Says that money may have moved, and leads to the statement that shows whether it has. It stays until it is closed. */
export const LostReplyDialog = observer(function LostReplyDialog() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const { isVisible, source, close } = lostReply;
  const { selectedAccountDeposits, allDeposits } = bankSession.state;
  const depositData = [...selectedAccountDeposits, ...allDeposits].find(
    ({ depositNumber }) => depositNumber === source,
  );
  useEffect(() => close, [close]);
  const openStatement = () => {
    close();
    if (depositData) {
      navigation.navigate('BankingStack', { screen: 'DepositTransactionScreen', params: { depositData } });
    }
  };
  return (
    <ConfirmModal
      isModalVisible={isVisible}
      onModalClose={close}
      modalMessage={t('BANK_RESULT_UNKNOWN')}
      cancelButtonText={t('GOT_IT')}
      actionButtonText={depositData && t('DEPOSIT_STATEMENT')}
      confirmBg={minor}
      titleStyle={{ color: major }}
      handleConfirm={openStatement}
    />
  );
});
