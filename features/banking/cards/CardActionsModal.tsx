import { useTranslation } from '@/core/translations/LanguageProvider';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';

interface CardActionsModalProps {
  isModalVisible: boolean;
  onModalClose: () => void;
  /** The card is blocked for good. */
  isHot: boolean;
  onRequestCard: () => void;
  onDisable: () => void;
  onBlock: () => void;
}

/** What can be done with a card, besides changing its PINs. */
export function CardActionsModal({
  isModalVisible,
  onModalClose,
  isHot,
  onRequestCard,
  onDisable,
  onBlock,
}: CardActionsModalProps) {
  const { t } = useTranslation();
  return (
    <ActionSheet
      isModalVisible={isModalVisible}
      onModalClose={onModalClose}
      title={t('CARD_MANAGEMENT')}
      modalHeight="30%"
      actions={[
        { label: t('REQUEST_CARD'), onPress: onRequestCard },
        !isHot && { label: t('DISABLE_CARD_TEMPORARILY'), onPress: onDisable },
        { label: t('BLOCK_CARD'), onPress: onBlock, isDangerous: true },
      ]}
    />
  );
}
