import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

interface SayadActionModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
}

const actions = [
  ['REGISTER_SAYAD', 'SayadRegisterChequeScreen01'],
  ['TRANSFER_SAYAD', 'SayadTransferScreen01'],
  ['ACCEPT_REJECT_SAYAD', 'SayadAcceptRejectScreen01'],
  ['INQUIRY_SAYAD', 'SayadInquiryScreen01'],
  ['RETURN_SAYAD', 'SayadReturnScreen01'],
] as const;

/** What can be done in the central registry of cheques. */
export const SayadActionModal = whileOpen(function SayadActionModal({ setIsModalVisible }: SayadActionModalProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  return (
    <ActionSheet
      onClose={() => setIsModalVisible(false)}
      modalHeight="30%"
      title={t('SAYAD_CHECK')}
      actions={actions.map(([label, screen]) => ({
        label: t(label),
        onPress: () => navigation.navigate('BankingStack', { screen }),
      }))}
    />
  );
});
