import type { ReactNode } from 'react';
import { View } from 'react-native';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { AppText } from '@/ui/text/AppText';

interface CreateSheetProps {
  /** Already translated. */
  title: string;
  isModalVisible: boolean;
  onModalClose: () => void;
  children: ReactNode;
}

/** Holds the form for a new record over the page that needs one. */
export function CreateSheet({ title, isModalVisible, onModalClose, children }: CreateSheetProps) {
  return (
    <BottomSheetModal
      isModalVisible={isModalVisible}
      onModalClose={onModalClose}
      hasCloseBtn
      modalHeight="25%"
      label={title}
      style={{ padding: 16, paddingTop: 24 }}
    >
      <AppText accessibilityRole="header" numberOfLines={1} style={{ marginEnd: 40, fontSize: 16, fontWeight: '700' }}>
        {title}
      </AppText>
      <View style={{ paddingBottom: 24 }}>{children}</View>
    </BottomSheetModal>
  );
}
