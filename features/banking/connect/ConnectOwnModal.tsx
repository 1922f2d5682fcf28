import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useBankSignIn } from '@/features/banking/shared/connection/useBankSignIn';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { leftToRightText } from '@/ui/look/leftToRight';
import { useConnectBusiness } from './useConnectBusiness';

interface ConnectOwnModalProps {
  isVisible: boolean;
  onClose: () => void;
  /** Loads the business's connections again. */
  reload: () => void;
}

/** Has a manager connect their own account in the place of a colleague's, which is ended only once theirs is there. */
export const ConnectOwnModal = observer(function ConnectOwnModal({ isVisible, onClose, reload }: ConnectOwnModalProps) {
  const { t } = useTranslation();
  const { handleSignedIn, connectDialogs } = useConnectBusiness(reload);
  const { handleLoginWithOauth, signInDialogs } = useBankSignIn(handleSignedIn);
  const customer = leftToRightText(businessStore.selectedBankDetailsObj.cif ?? '');
  return (
    <>
      <ConfirmModal
        isModalVisible={isVisible}
        onModalClose={onClose}
        alertTitle={t('REPLACE_CONNECTED_CUSTOMER')}
        modalMessage={`${t('CONNECTED_BY_COLLEAGUE')}: ${customer}\n\n${t('REPLACE_CONNECTED_CUSTOMER_ALERT')}`}
        cancelButtonText={t('cancel')}
        actionButtonText={t('REPLACE')}
        handleConfirm={() => {
          onClose();
          void handleLoginWithOauth();
        }}
      />
      {connectDialogs}
      {signInDialogs}
    </>
  );
});
