import type { ReactNode } from 'react';
import { BottomSheetModal } from './BottomSheetModal';

interface ListSheetProps {
  onClose: () => void;
  /** It saves, and stays open meanwhile. */
  isBusy?: boolean;
  /** What a screen reader calls the sheet. */
  label: string;
  /** Something low stands at the top, beside the close button. */
  hasTopRow?: boolean;
  children: ReactNode;
}

/** The tall sheet for a list, which scrolls by itself from edge to edge. */
export const ListSheet = ({ onClose, hasTopRow = false, ...sheet }: ListSheetProps) => (
  <BottomSheetModal
    onModalClose={onClose}
    hasCloseBtn
    hasOwnScroll
    fixedHeight
    modalHeight="85%"
    style={{ padding: 0, paddingTop: hasTopRow ? 8 : 48 }}
    {...sheet}
  />
);
