import { useTranslation } from '@/core/translations/LanguageProvider';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';

interface CardActionsModalProps {
  onClose: () => void;
  /** The card is blocked for good. */
  isHot: boolean;
  onRequestCard: () => void;
  onDisable: () => void;
  onBlock: () => void;
}

/** What can be done with a card, besides changing its PINs. */
export function CardActionsModal({ onClose, isHot, onRequestCard, onDisable, onBlock }: CardActionsModalProps) {
  const { t } = useTranslation();
  return (
    <ActionSheet
      onClose={onClose}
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
