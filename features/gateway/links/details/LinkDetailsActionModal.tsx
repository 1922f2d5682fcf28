import { useQueryClient } from '@tanstack/react-query';
import type { PaymentLink } from '@/api/gateway';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { linkKeys, useTogglePaymentLinkStatus } from '@/features/gateway/links/linkQueries';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { toastMutationCatchError, ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

interface LinkDetailsActionModalProps {
  linkData: PaymentLink;
  setIsModalVisible: (isVisible: boolean) => void;
  /** Shows the link as it is after a change. */
  fetchPaymentLinkDetails: () => Promise<unknown>;
}

/** Switches a link on or off, and nothing else of it. */
export const LinkDetailsActionModal = whileOpen(function LinkDetailsActionModal({
  linkData,
  setIsModalVisible,
  fetchPaymentLinkDetails,
}: LinkDetailsActionModalProps) {
  const { t } = useTranslation();
  const client = useQueryClient();
  const { id, terminalId, enabled } = linkData;
  const { mutateAsync: toggle } = useTogglePaymentLinkStatus(terminalId);
  const { isBusy, run } = useBusy();
  const handleToggleEnabled = () =>
    run(async () => {
      try {
        await toggle({ linkId: id, enabled: !enabled });
        // Set here too, in case the link can't be loaded again.
        client.setQueryData(linkKeys.one(id), { ...linkData, enabled: !enabled });
        await fetchPaymentLinkDetails();
        setIsModalVisible(false);
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
      }
    });
  return (
    <ActionSheet
      onClose={() => setIsModalVisible(false)}
      title={t('MANAGE_PAYMENT_LINK')}
      modalHeight="10%"
      actions={[
        {
          label: t(enabled ? 'DISABLE_LINK' : 'ENABLE_LINK'),
          onPress: () => void handleToggleEnabled(),
          isBusy,
          staysOpen: true,
        },
      ]}
    />
  );
});
