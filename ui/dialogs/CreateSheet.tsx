import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Heading } from '@/ui/text/Heading';
import { BottomSheetModal } from './BottomSheetModal';

interface CreateSheetProps {
  /** Already translated. */
  title: string;
  onClose: () => void;
  /** It saves, and stays open meanwhile. */
  isBusy: boolean;
  children: ReactNode;
}

/** Holds the form for a new record over the page that needs one. */
export function CreateSheet({ title, onClose, isBusy, children }: CreateSheetProps) {
  return (
    <BottomSheetModal
      onModalClose={onClose}
      isBusy={isBusy}
      hasCloseBtn
      modalHeight="25%"
      label={title}
      style={{ padding: 16, paddingTop: 24 }}
    >
      <Heading numberOfLines={1} style={{ marginEnd: 40 }}>
        {title}
      </Heading>
      <View style={{ paddingBottom: 24 }}>{children}</View>
    </BottomSheetModal>
  );
}
