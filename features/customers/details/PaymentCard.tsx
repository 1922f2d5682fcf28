import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { Payment } from '@/api/payments';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { IconButton } from '@/ui/buttons/IconButton';
import { Panel } from '@/ui/cards/Panel';
import { DateText } from '@/ui/dates/DateText';
import { FilePreview } from '@/ui/files/FilePreview';
import { paymentAttachmentUrls, storedFileAddress } from '@/ui/files/storedFiles';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';

interface PaymentCardProps {
  payment: Payment;
  /** An attachment is being deleted, of this payment or of another one. */
  isDeleting: boolean;
  /** Shows the picture at this address. */
  onOpen: (address: string) => void;
  /** Left out where the user may not delete them. */
  onDelete?: (attachment: string) => Promise<void>;
}

/** One payment of a customer, with the pictures of its receipt. */
export const PaymentCard = observer(function PaymentCard({
  payment: { date, createDate, method, amount, attachments },
  isDeleting,
  onOpen,
  onDelete,
}: PaymentCardProps) {
  const { t } = useTranslation();
  const { major, minor, errorRed } = preferencesStore.NEWCOLORS;
  const onBar = { color: major };
  const files = paymentAttachmentUrls(attachments);
  return (
    <Panel style={{ padding: 0, overflow: 'hidden' }}>
      <View
        style={{
          minHeight: 40,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 8,
          paddingHorizontal: 12,
          backgroundColor: minor,
        }}
      >
        <View style={{ flex: 1 }}>
          <DateText value={date ?? createDate} style={onBar} />
        </View>
        <AppText numberOfLines={1} style={[{ flexShrink: 1 }, onBar]}>
          {t(method)}
        </AppText>
        <AppIcon name="payment-methods" size={20} isReverse />
      </View>
      <View style={{ gap: 8, padding: 12 }}>
        <CurrencyText style={{ fontSize: 18, fontWeight: '700' }}>{amount}</CurrencyText>
        {isDeleting && files.length ? (
          <Loading height={44} />
        ) : (
          files.map((attachment, index) => {
            const address = storedFileAddress(attachment);
            const name = `${t('ATTACHMENT')} ${index + 1}`;
            return (
              <View key={attachment} style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
                <Pressable
                  accessibilityRole="button"
                  accessibilityLabel={name}
                  onPress={() => onOpen(address)}
                  style={{ minWidth: 44, minHeight: 44, justifyContent: 'center' }}
                >
                  <FilePreview picture={address} size={40} iconSize={20} />
                </Pressable>
                {onDelete ? (
                  <IconButton
                    icon="delete-circle"
                    ink={errorRed}
                    label={`${t('delete')} ${name}`}
                    onPress={() => onDelete(attachment)}
                  />
                ) : null}
              </View>
            );
          })
        )}
      </View>
    </Panel>
  );
});
