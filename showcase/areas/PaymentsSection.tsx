import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { CheckPickerModal } from '@/features/payments/shared/CheckPickerModal';
import {
  getCheckStatusChipStyle,
  getCheckStatusColor,
  getCheckStatusIcon,
} from '@/features/payments/shared/checkStatus';
import { PaymentAttachmentsPicker } from '@/features/payments/shared/PaymentAttachmentsPicker';
import { Group, say } from '@/showcase/Group';
import { startSession } from '@/showcase/startSession';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { ToastIt } from '@/ui/toasts/toasts';

const statuses = ['RECEIVED', 'ISSUED', 'DELIVERED', 'SENT_TO_BANK', 'CLEARED', 'BOUNCED', 'CANCELLED'];

/** Pieces of payments and cheques that no screen shows yet. */
export default observer(function PaymentsSection() {
  const [attachments, setAttachments] = useState<PickedFile[]>([]);
  const [isChoosing, setIsChoosing] = useState(false);
  useEffect(() => void startSession(), []);
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
      <Group name="PaymentAttachmentsPicker">
        <PaymentAttachmentsPicker attachments={attachments} setAttachments={setAttachments} />
      </Group>
      <Group name="checkStatus">
        {statuses.map((status) => {
          const { color, backgroundColor } = getCheckStatusChipStyle(status);
          return (
            <View key={status} style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
              <AppIcon name={getCheckStatusIcon(status)} size={20} ink={getCheckStatusColor(status)} />
              <AppText style={{ paddingHorizontal: 8, borderRadius: 8, color, backgroundColor }}>{t(status)}</AppText>
            </View>
          );
        })}
      </Group>
      {businessStore.selectedBusinessId ? (
        <Group name="CheckPickerModal">
          <SecondaryButton title={say('All cheques', 'همه چک‌ها')} onPress={() => setIsChoosing(true)} />
          {isChoosing ? (
            <CheckPickerModal
              isModalVisible
              setIsModalVisible={setIsChoosing}
              instantSelect
              onCheckSelected={({ name }) => ToastIt(name)}
            />
          ) : null}
        </Group>
      ) : null}
    </ScrollView>
  );
});
