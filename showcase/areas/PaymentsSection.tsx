/*
 * Shows the attachment picker and a row for each cheque status. The picked files live in this
 * component and return to the picker as a prop. The status rows call the shared helpers for icon,
 * colour and chip style, so a change in those helpers shows here at once.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { t } from '@/core/translations/LanguageProvider';
import {
  getCheckStatusChipStyle,
  getCheckStatusColor,
  getCheckStatusIcon,
} from '@/features/treasury/shared/checkStatus';
import { Group } from '@/showcase/Group';
import { PaymentAttachmentsPicker } from '@/showcase/parked/payments/PaymentAttachmentsPicker';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';

/**
 * Each string serves as the key of its row, the argument of the helpers and the translation key,
 * so it must be unique and spelled as they expect.
 */
const statuses = ['RECEIVED', 'ISSUED', 'DELIVERED', 'SENT_TO_BANK', 'CLEARED', 'BOUNCED', 'CANCELLED'];

/** Pieces of payments and cheques that no screen shows. */
export default function PaymentsSection() {
  const [attachments, setAttachments] = useState<PickedFile[]>([]);
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
      <Group name="PaymentAttachmentsPicker">
        <PaymentAttachmentsPicker attachments={attachments} setAttachments={setAttachments} />
      </Group>
      <Group name="checkStatus">
        {statuses.map((status) => {
          // Styles the chip alone; the icon beside it gets its colour from a separate helper.
          const { color, backgroundColor } = getCheckStatusChipStyle(status);
          return (
            <View key={status} style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
              <AppIcon name={getCheckStatusIcon(status)} size={20} ink={getCheckStatusColor(status)} />
              <AppText style={{ paddingHorizontal: 8, borderRadius: 8, color, backgroundColor }}>{t(status)}</AppText>
            </View>
          );
        })}
      </Group>
    </ScrollView>
  );
}
