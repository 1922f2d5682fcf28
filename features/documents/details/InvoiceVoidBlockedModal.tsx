import { View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';

interface InvoiceVoidBlockedModalProps {
  onModalClose: () => void;
  /** What can be done without deleting the payments; already translated. */
  wayOut?: string;
  style?: StyleProp<ViewStyle>;
}

/** Says why a document with payments can't be given up. */
export const InvoiceVoidBlockedModal = whileOpen(function InvoiceVoidBlockedModal({
  onModalClose,
  wayOut,
  style,
}: InvoiceVoidBlockedModalProps) {
  const { t } = useTranslation();
  const { border } = preferencesStore.NEWCOLORS;
  return (
    <ModalWindow animationType="fade" label={t('VOID_ALERT_PAYMENT_ERROR')} onClose={onModalClose}>
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.2)' }}>
        <DialogCard style={[{ width: '90%', alignItems: 'center', padding: 24 }, style]}>
          <AppIcon name="alert-circle" size={45} />
          <View style={{ width: '100%', height: 1, marginVertical: 16, backgroundColor: border }} />
          <View style={{ gap: 8, marginBottom: 24 }}>
            <AppText style={{ fontSize: 14, textAlign: 'center' }}>{t('VOID_ALERT_PAYMENT_ERROR')}</AppText>
            {wayOut ? <AppText style={{ fontSize: 14, textAlign: 'center' }}>{wayOut}</AppText> : null}
          </View>
          <SecondaryButton title={t('GOT_IT')} onPress={onModalClose} />
        </DialogCard>
      </View>
    </ModalWindow>
  );
});
