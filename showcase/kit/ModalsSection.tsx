/*
 * Lists the app's dialogs, sheets and full-screen modals with a button to open each. The modals
 * table maps a name to a function that draws that modal from a visibility flag and a close
 * callback; ModalsSection keeps the open name and calls every function on each render. Change news
 * goes another way: its buttons pass a prepared item to changeNews.tell, and the ChangeNewsDialog
 * at the end is mounted without being given that item here.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { ChangeName } from '@/core/request/openChanges';
import { t } from '@/core/translations/LanguageProvider';
import { bankNews } from '@/features/banking/shared/orders/bankNews';
import { say } from '@/showcase/Group';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { ChoiceRow } from '@/ui/dialogs/ChoiceRow';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { SettingsDialog } from '@/ui/dialogs/SettingsDialog';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { ExportDownloadModal } from '@/ui/files/ExportDownloadModal';
import { WebViewModal } from '@/ui/pages/frames/WebViewModal';
import { changeNews, type News } from '@/ui/news/changeNews';
import { ChangeNewsDialog } from '@/ui/news/ChangeNewsDialog';
import { BarcodeScannerModal } from '@/ui/pictures/BarcodeScannerModal';
import { AppText } from '@/ui/text/AppText';

/**
 * The key is at once the button's title, the React key and the value kept in open, so a new entry
 * needs just a new name. These are called as plain functions and not rendered as components, so
 * state of their own would have to live in a component they return. Entries that pass
 * isModalVisible on stay mounted while closed; the others return null.
 */
const modals: Record<string, (isModalVisible: boolean, onModalClose: () => void) => ReactNode> = {
  sheet: (isModalVisible, onModalClose) => (
    <BottomSheetModal hasCloseBtn {...{ isModalVisible, onModalClose }}>
      <AppText style={{ fontSize: 16, fontWeight: '900' }}>{say('New label', 'برچسب تازه')}</AppText>
      <FloatingLabelInput placeholder={say('Name', 'نام')} />
      <FloatingLabelInput placeholder={say('Note', 'یادداشت')} multiline numberOfLines={4} />
      <PrimaryButton title={say('Save', 'ذخیره')} onPress={onModalClose} style={{ marginVertical: 24 }} />
    </BottomSheetModal>
  ),
  // The content brings its own ScrollView, which is why hasOwnScroll is set. Thirty lines of
  // height 40 make 1200, well over the sheet's 300, so there is something to scroll.
  fixedSheet: (isModalVisible, onModalClose) => (
    <BottomSheetModal
      enableBackBtn
      fixedHeight
      hasOwnScroll
      modalHeight={300}
      style={{ padding: 16 }}
      {...{ isModalVisible, onModalClose }}
    >
      <ScrollView tabIndex={0}>
        {Array.from({ length: 30 }, (_, index) => (
          <AppText key={index} style={{ lineHeight: 40 }}>
            {index + 1}
          </AppText>
        ))}
      </ScrollView>
    </BottomSheetModal>
  ),
  // Sets neither hasCloseBtn nor enableBackBtn, unlike the two sheets above, and offers its own
  // button that calls onModalClose. The height is given as a percentage here, not as a number.
  mandatorySheet: (isModalVisible, onModalClose) => (
    <BottomSheetModal modalHeight="24%" {...{ isModalVisible, onModalClose }}>
      <PrimaryButton title={say('Got it', 'متوجه شدم')} onPress={onModalClose} />
    </BottomSheetModal>
  ),
  // ActionSheet takes no visibility flag here, so it is mounted just while open. The three actions
  // cover an ordinary one, a busy one without an icon and a dangerous one; their handlers do
  // nothing.
  actions: (isModalVisible, onModalClose) =>
    isModalVisible ? (
      <ActionSheet
        title={say('Invoice 1402', 'فاکتور 1402')}
        actions={[
          { label: say('Edit', 'ویرایش'), icon: 'edit', onPress: () => undefined },
          { label: say('Send to the tax office', 'ارسال به سامانه مودیان'), onPress: () => undefined, isBusy: true },
          { label: say('Delete', 'حذف'), icon: 'delete', onPress: () => undefined, isDangerous: true },
        ]}
        onClose={onModalClose}
      />
    ) : null,
  // The state before the actions are known: the list is empty and isLoading is set.
  actionsLoading: (isModalVisible, onModalClose) =>
    isModalVisible ? (
      <ActionSheet title={say('Invoice', 'فاکتور')} actions={[]} isLoading onClose={onModalClose} />
    ) : null,
  // The choice is fixed at "1" and pressing a row changes nothing. Save and Cancel both just close
  // the dialog.
  setting: (isModalVisible, onModalClose) =>
    isModalVisible ? (
      <SettingsDialog title={say('Decimal places', 'تعداد اعشار')} onClose={onModalClose}>
        <View accessibilityRole="radiogroup">
          {['0', '1', '2'].map((label) => (
            <ChoiceRow
              key={label}
              label={label}
              isChosen={label === '1'}
              barColour={preferencesStore.NEWCOLORS.primary}
              onPress={() => undefined}
            />
          ))}
        </View>
        <DialogButtons onSave={onModalClose} onCancel={onModalClose} isSaving={false} />
      </SettingsDialog>
    ) : null,
  // Confirming and cancelling end the same way, through onModalClose, as there is no invoice
  // behind it.
  confirm: (isModalVisible, onModalClose) => (
    <ConfirmModal
      alertTitle={say('Delete the invoice', 'حذف فاکتور')}
      modalMessage={say('It will be gone for good. Go on?', 'این فاکتور برای همیشه حذف می‌شود. ادامه می‌دهید؟')}
      cancelButtonText={say('Cancel', 'انصراف')}
      actionButtonText={say('Delete', 'حذف')}
      handleConfirm={onModalClose}
      {...{ isModalVisible, onModalClose }}
    />
  ),
  // Stays in its loading state for as long as it is open, and gets no handleConfirm, so closing is
  // left to onModalClose.
  confirmLoading: (isModalVisible, onModalClose) => (
    <ConfirmModal
      isLoading
      modalMessage={say('Sending…', 'در حال ارسال…')}
      cancelButtonText={say('Cancel', 'انصراف')}
      actionButtonText={say('Send', 'ارسال')}
      {...{ isModalVisible, onModalClose }}
    />
  ),
  // Leaves out the title and the cancel text, so it shows the dialog with a message and a single
  // named action, in a colour of its own.
  notice: (isModalVisible, onModalClose) => (
    <ConfirmModal
      modalMessage={say('We have your request.', 'درخواست شما ثبت شد.')}
      actionButtonText={say('Got it', 'متوجه شدم')}
      confirmBg="#4DA900"
      handleConfirm={onModalClose}
      {...{ isModalVisible, onModalClose }}
    />
  ),
  // Never finishes by itself: isExporting is fixed, and the next entry shows the finished state
  // with an address to download from.
  exporting: (isModalVisible, onModalClose) => (
    <ExportDownloadModal
      modalTitle={say('Customers', 'خروجی مشتریان')}
      isExporting
      exportUrl=""
      {...{ isModalVisible, onModalClose }}
    />
  ),
  exported: (isModalVisible, onModalClose) => (
    <ExportDownloadModal
      modalTitle={say('Customers', 'خروجی مشتریان')}
      isExporting={false}
      exportUrl="https://localhost/customers.xlsx"
      {...{ isModalVisible, onModalClose }}
    />
  ),
  // Loads the showcase's own origin in the frame. The address is built on every render, even while
  // the modal is closed, so drawing this section needs window.location to exist.
  webPage: (isModalVisible, onModalClose) => (
    <WebViewModal title="SEARCH" url={`${window.location.origin}/`} {...{ isModalVisible, onModalClose }} />
  ),
  scanner: (isModalVisible, onModalClose) => <BarcodeScannerModal {...{ isModalVisible, onModalClose }} />,
};

/** The payment of so many bills, and the bank's answer to it, which names only some of them. */
const billsToPay = (count: number): ChangeName => ({
  kind: 'BANK',
  title: say('Pay bills', 'پرداخت قبض'),
  rows: Array.from({ length: count }, (_, index) => ({
    label: say(`Electricity, shop ${index + 1}`, `برق فروشگاه ${index + 1}`),
    value: say('1,250,000 rials', '1,250,000 ریال'),
    billId: String(index + 1),
  })),
});
/**
 * Bills 3, 7, 9 and 10 are absent. A payment of two bills is therefore answered in full, while one
 * of ten has four left without an answer. The ids are strings, like those billsToPay makes.
 */
const paidInPart = {
  success: true,
  data: { result: { responses: ['1', '2', '4', '5', '6', '8'].map((billId) => ({ response: { billId } })) } },
};

/**
 * The first item merely tells of a change; the other two also carry a next change. Ten bills on
 * both sides make the long case, and its message is left blank. The texts from t are taken once,
 * when the module loads.
 */
const news: Record<string, News> = {
  changeNews: { change: billsToPay(2), reply: paidInPart, message: t('BANK_DONE') },
  changeQuestion: { change: billsToPay(2), reply: paidInPart, message: t('EARLIER_DONE'), next: billsToPay(3) },
  longChangeQuestion: { change: billsToPay(10), reply: paidInPart, message: '', next: billsToPay(10) },
};

export function ModalsSection() {
  // The name of the open modal, or empty for none. Opening one therefore closes whichever was open
  // before.
  const [open, setOpen] = useState('');
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 8 }}>
      {Object.entries(modals).map(([name, draw]) => (
        <View key={name}>
          <SecondaryButton title={name} onPress={() => setOpen(name)} />
          {draw(open === name, () => setOpen(''))}
        </View>
      ))}
      {Object.entries(news).map(([name, one]) => (
        <SecondaryButton key={name} title={name} onPress={() => changeNews.tell(one)} />
      ))}
      <ChangeNewsDialog {...bankNews} statementOf={() => ['Tabs']} />
    </ScrollView>
  );
}
