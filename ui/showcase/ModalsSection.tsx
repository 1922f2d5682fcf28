/*
 * Lists a button for each sample dialog and opens the one whose button was pressed. The samples
 * are drawing functions in a record, and its keys serve as button titles, React keys and the value
 * of the `open` state. Visibility flows down as a flag, and each dialog reports back through
 * `onModalClose`, which clears that state.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, TextInput, View } from 'react-native';
import { AppText } from '../AppText';
import { BarcodeScannerModal } from '../BarcodeScannerModal';
import { BottomSheetModal } from '../BottomSheetModal';
import { ConfirmModal } from '../ConfirmModal';
import { ExportDownloadModal } from '../ExportDownloadModal';
import { PrimaryButton } from '../PrimaryButton';
import { SecondaryButton } from '../SecondaryButton';
import { WebViewModal } from '../WebViewModal';

/**
 * Each function is called on every render of the section, also while its dialog is closed, so it
 * must cope with `isModalVisible` being false and must not use hooks of its own.
 */
const modals: Record<string, (isModalVisible: boolean, onModalClose: () => void) => ReactNode> = {
  sheet: (isModalVisible, onModalClose) => (
    <BottomSheetModal hasCloseBtn {...{ isModalVisible, onModalClose }}>
      <AppText style={{ fontSize: 16, fontWeight: '900', marginBottom: 16 }}>برگهٔ پایینی — Bottom sheet</AppText>
      <TextInput aria-label="field" style={{ height: 44, borderWidth: 1 }} />
    </BottomSheetModal>
  ),
  // Thirty rows with a line height of 40 make about 1200, far more than the sheet's 300, so the
  // content has to scroll inside it. `tabIndex` lets the keyboard reach the scroll view in a
  // browser.
  fixedSheet: (isModalVisible, onModalClose) => (
    <BottomSheetModal
      enableBackBtn
      fixedHeight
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
  // Gets neither `hasCloseBtn` nor `enableBackBtn`; its own button calls `onModalClose` instead.
  mandatorySheet: (isModalVisible, onModalClose) => (
    <BottomSheetModal modalHeight="24%" {...{ isModalVisible, onModalClose }}>
      <PrimaryButton title="OK" onPress={onModalClose} />
    </BottomSheetModal>
  ),
  // Confirming only closes the dialog; nothing is deleted.
  confirm: (isModalVisible, onModalClose) => (
    <ConfirmModal
      alertTitle="حذف فاکتور"
      modalMessage="این فاکتور برای همیشه حذف می‌شود. ادامه می‌دهید؟"
      cancelButtonText="انصراف"
      actionButtonText="حذف"
      handleConfirm={onModalClose}
      {...{ isModalVisible, onModalClose }}
    />
  ),
  // Stays in the loading state for as long as it is open, as `isLoading` is constant, and has no
  // confirm handler.
  confirmLoading: (isModalVisible, onModalClose) => (
    <ConfirmModal
      isLoading
      modalMessage="Sending…"
      cancelButtonText="Cancel"
      actionButtonText="Send"
      {...{ isModalVisible, onModalClose }}
    />
  ),
  // Passes no `cancelButtonText`, unlike the two samples above, and gives the action button its
  // own colour.
  notice: (isModalVisible, onModalClose) => (
    <ConfirmModal
      modalMessage="درخواست شما ثبت شد."
      actionButtonText="متوجه شدم"
      confirmBg="#4DA900"
      handleConfirm={onModalClose}
      {...{ isModalVisible, onModalClose }}
    />
  ),
  exporting: (isModalVisible, onModalClose) => (
    <ExportDownloadModal modalTitle="خروجی مشتریان" isExporting exportUrl="" {...{ isModalVisible, onModalClose }} />
  ),
  exported: (isModalVisible, onModalClose) => (
    <ExportDownloadModal
      modalTitle="Customers"
      isExporting={false}
      exportUrl="https://localhost/customers.xlsx"
      {...{ isModalVisible, onModalClose }}
    />
  ),
  // Needs a browser's `window.location`. The address is built even while the dialog is closed, so
  // without that object the whole section would fail to draw.
  webPage: (isModalVisible, onModalClose) => (
    <WebViewModal title="SEARCH" url={`${window.location.origin}/`} {...{ isModalVisible, onModalClose }} />
  ),
  // No handler for a read code is passed; the sample only opens and closes.
  scanner: (isModalVisible, onModalClose) => <BarcodeScannerModal {...{ isModalVisible, onModalClose }} />,
};

export function ModalsSection() {
  // The name of the open dialog; the empty text matches no key, so all are closed. After a press
  // on "confirm" only that entry gets true, hence two can't be open at once.
  const [open, setOpen] = useState('');
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 8 }}>
      {Object.entries(modals).map(([name, draw]) => (
        <View key={name}>
          <SecondaryButton title={name} onPress={() => setOpen(name)} />
          {draw(open === name, () => setOpen(''))}
        </View>
      ))}
    </ScrollView>
  );
}
