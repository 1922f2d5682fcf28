/*
 * Renders a showcase page whose buttons raise toasts in two ways. One goes through the shared
 * helpers and `toastStore`, so a call is enough and the page draws nothing for it. The other is an
 * `InlineToast` that the page renders itself from its `inline` state, filled by a button and reset
 * by the toast's own `onHide`. A sheet that holds the alert button again shows the same alert
 * raised while a modal covers the page.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Group, say } from '@/showcase/Group';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { InlineToast } from '@/ui/toasts/InlineToast';
import { ToastIt, ToastItAlert, toastStore } from '@/ui/toasts/toasts';

export function ToastsSection() {
  // Resetting this in `onHide` lets the same button work twice: setting a string that the state
  // already holds would give React no change to render.
  const [inline, setInline] = useState('');
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const succeed = () => ToastIt(say('The invoice has been saved', 'فاکتور ثبت شد'));
  // Used by the page's alert button and by the one in the sheet, so both places raise the same
  // message.
  const fail = () =>
    ToastItAlert(say('The amount is higher than the balance of the account', 'مبلغ واردشده از موجودی حساب بیشتر است'));
  return (
    <View style={{ flex: 1 }}>
      <ScrollView contentContainerStyle={{ padding: 16, paddingTop: 260, gap: 24 }}>
        <Group name="ToastIt, ToastItAlert">
          <PrimaryButton title={say('Success', 'موفق')} onPress={succeed} />
          <PrimaryButton title={say('Alert', 'هشدار')} onPress={fail} />
          <PrimaryButton
            title={say('Hint', 'راهنمایی')}
            onPress={() => toastStore.updateMessages(say('Choose a voucher first', 'ابتدا یک سند انتخاب کنید'), 'info')}
          />
          <SecondaryButton title={say('Over a sheet', 'روی برگه')} onPress={() => setIsSheetOpen(true)} />
        </Group>
        <Group name="InlineToast">
          <SecondaryButton
            title={say('Inside the page', 'درون صفحه')}
            onPress={() => setInline(say('The link has been copied', 'لینک کپی شد'))}
          />
        </Group>
      </ScrollView>
      <InlineToast message={inline} type="success" bottom={24} onHide={() => setInline('')} />
      <BottomSheetModal isModalVisible={isSheetOpen} onModalClose={() => setIsSheetOpen(false)} hasCloseBtn>
        <PrimaryButton title={say('Show a message', 'نمایش پیام')} onPress={fail} />
      </BottomSheetModal>
    </View>
  );
}
