import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';

interface CardRequestStatusProps {
  /** A text key. */
  status: string;
  onClose: () => void;
  onRequestAgain: () => void;
}

/** Any other state means that the request has failed. */
const goodStates = new Set(['REQUEST_IN_PROGRESS', 'REQUEST_ISSUED', 'REQUEST_DELIVERED']);

/** Says how far the request of a card is. One that has failed can be made again. */
export const CardRequestStatus = observer(function CardRequestStatus({
  status,
  onClose,
  onRequestAgain,
}: CardRequestStatusProps) {
  const { t } = useTranslation();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const isGood = goodStates.has(status);
  return (
    <ConfirmModal
      isModalVisible
      onModalClose={onClose}
      alertTitle={t('CHECK_CARD_STATUS')}
      modalMessage={t(status)}
      cancelButtonText={isGood ? undefined : t('CLOSE')}
      actionButtonText={isGood ? t('GOT_IT') : t('REQUEST_CARD')}
      handleConfirm={isGood ? onClose : onRequestAgain}
      confirmBg={minor}
      titleStyle={{ color: major }}
    />
  );
});
