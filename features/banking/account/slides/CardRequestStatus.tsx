import { observer } from 'mobx-react-lite';
import type { CardOrderState } from '@/api/bankCards';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { forState } from '@/core/forState';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';

interface CardRequestStatusProps {
  status: CardOrderState;
  onClose: () => void;
  onRequestAgain: () => void;
}

/** Whether there will be a card. */
const isGoodNews: Record<CardOrderState, boolean> = {
  IN_PROGRESS: true,
  ISSUED: true,
  DELIVERED: true,
  REJECTED: false,
};

/** Says how far the request of a card is. One that has failed can be made again. */
export const CardRequestStatus = observer(function CardRequestStatus({
  status,
  onClose,
  onRequestAgain,
}: CardRequestStatusProps) {
  const { t } = useTranslation();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const isGood = forState(isGoodNews, status);
  return (
    <ConfirmModal
      onModalClose={onClose}
      alertTitle={t('CHECK_CARD_STATUS')}
      modalMessage={t(`REQUEST_${status}`)}
      cancelButtonText={isGood ? undefined : t('CLOSE')}
      actionButtonText={isGood ? t('GOT_IT') : t('REQUEST_CARD')}
      handleConfirm={isGood ? onClose : onRequestAgain}
      confirmBg={minor}
      titleStyle={{ color: major }}
    />
  );
});
