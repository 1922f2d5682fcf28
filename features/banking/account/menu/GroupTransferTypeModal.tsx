import { useTranslation } from '@/core/translations/LanguageProvider';
import { TypeChoiceModal } from '@/ui/dialogs/TypeChoice';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

interface GroupTransferTypeModalProps {
  onModalClose: () => void;
  navigation: Pick<AppNavigation, 'navigate'>;
}

const types = [
  {
    title: 'PAYA',
    icon: 'bank-transfer-external',
    to: { screen: 'GroupTransferAmountsScreen', params: { type: 'PAYA' } },
  },
  {
    title: 'DEPOSIT_TRANSFER',
    icon: 'bank-transfer',
    to: { screen: 'GroupTransferAmountsScreen', params: { type: 'INTERNAL' } },
  },
  {
    title: 'PAYA_FILE',
    icon: 'bank-transfer-external',
    to: { screen: 'GroupTransferFileScreen', params: { type: 'PAYA_FILE' } },
  },
  {
    title: 'DEPOSIT_TRANSFER_FILE',
    icon: 'bank-transfer',
    to: { screen: 'GroupTransferFileScreen', params: { type: 'INTERNAL_FILE' } },
  },
] as const;

/** Asks in which way a group transfer goes, and whether its rows are written or come in a file. */
export const GroupTransferTypeModal = whileOpen(function GroupTransferTypeModal({
  onModalClose,
  navigation,
}: GroupTransferTypeModalProps) {
  const { t } = useTranslation();
  return (
    <TypeChoiceModal
      onClose={onModalClose}
      title={t('GROUP_TRANSFER')}
      description={t('CHOOSE_GROUP_TRANSFER_TYPE')}
      options={types.map(({ title, icon, to }) => ({
        title: t(title),
        icon,
        onPress: () => {
          navigation.navigate('BankingStack', to);
          onModalClose();
        },
      }))}
    />
  );
});
