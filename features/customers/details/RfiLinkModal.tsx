import { useState } from 'react';
import { View } from 'react-native';
import { getCustomerRfiLink } from '@/api/customers';
import { copyText } from '@/core/platform/copyText';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SettingsDialog, type SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { shareMessage } from '@/ui/files/shareMessage';
import { AppText } from '@/ui/text/AppText';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';

interface RfiLinkModalProps extends SettingsDialogProps {
  customerId: string;
  /** Awaited once there is a link. */
  fetchCustomerDetail?: () => Promise<void>;
}

const half = { flex: 1, width: 'auto' } as const;

/** Makes the link by which a customer fills in their own record, and hands it out. */
export const RfiLinkModal = whileOpen(function RfiLinkModal({
  customerId,
  fetchCustomerDetail,
  ...dialog
}: RfiLinkModalProps) {
  const { t } = useTranslation();
  const { rfiProjectLink, NEWCOLORS } = preferencesStore;
  const [link, setLink] = useState('');
  const { isBusy, run } = useBusy();

  const handleCreateRfiLink = async () => {
    if (!customerId) return;
    const reply = await getCustomerRfiLink(businessStore.selectedBusinessId, customerId);
    if (!reply?.success || !reply.cId) {
      ToastItAlert(t(reply?.message || 'problem'));
      return;
    }
    setLink(`${rfiProjectLink}/customer/${reply.cId}`);
    await fetchCustomerDetail?.();
  };
  const handleCopyRFILink = async () => {
    if (await copyText(link)) ToastIt(t('LINK_COPIED'));
  };

  return (
    <SettingsDialog onClose={dialog.onModalClose} hasCloseBtn isBusy={isBusy} title={t('REQEST_INFO_TITLE')}>
      <View style={{ padding: 12, borderStartWidth: 6, borderColor: NEWCOLORS.darkOrange }}>
        <AppText>{t('REQEST_INFO_DESCRIPTION')}</AppText>
      </View>
      {isBusy ? (
        <Loading height={48} />
      ) : link ? (
        <>
          <AppText style={{ textAlign: 'center' }}>{t('LINK_CREATED')}</AppText>
          <View style={{ flexDirection: 'row', gap: 16 }}>
            <IconTitleButton icon="copy" title={t('COPY')} style={half} onPress={() => void handleCopyRFILink()} />
            <IconTitleButton
              icon="share"
              title={t('SHARE')}
              style={half}
              onPress={() => void shareMessage(`${t('SHARE_RFI_TEXT')}\n  ${link}\n  `)}
            />
          </View>
        </>
      ) : (
        <PrimaryButton title={t('CREATE_RFI_LINK')} onPress={() => void run(handleCreateRfiLink)} />
      )}
    </SettingsDialog>
  );
});
