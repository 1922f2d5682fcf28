import { useState } from 'react';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { useBankSignIn } from '@/features/banking/shared/connection/useBankSignIn';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { leftToRightText } from '@/ui/look/leftToRight';
import { useConnectBusiness } from './useConnectBusiness';

/**
 * Has a manager connect their own account in the place of a colleague's, which is ended only once theirs is there. For an
 * observing screen; `reload` loads the business's connections again.
 */
export function useConnectOwn(reload: () => void) {
  const [isAsking, setIsAsking] = useState(false);
  const { handleSignedIn, connectDialogs } = useConnectBusiness(reload);
  const { handleLoginWithOauth, signInDialogs } = useBankSignIn(handleSignedIn);
  const customer = leftToRightText(businessStore.selectedBankDetailsObj.cif ?? '');
  const close = () => setIsAsking(false);
  return {
    connectOwn: () => setIsAsking(true),
    connectOwnDialogs: (
      <>
        <ConfirmModal
          isModalVisible={isAsking}
          onModalClose={close}
          alertTitle={t('REPLACE_CONNECTED_CUSTOMER')}
          modalMessage={`${t('CONNECTED_BY_COLLEAGUE')}: ${customer}\n\n${t('REPLACE_CONNECTED_CUSTOMER_ALERT')}`}
          cancelButtonText={t('cancel')}
          actionButtonText={t('REPLACE')}
          handleConfirm={() => {
            close();
            void handleLoginWithOauth();
          }}
        />
        {connectDialogs}
        {signInDialogs}
      </>
    ),
  };
}
