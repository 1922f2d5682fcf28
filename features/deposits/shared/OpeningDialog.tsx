import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { useWindowDimensions } from 'react-native';
import { DialogFrame } from '@/ui/dialogs/DialogFrame';
import { MAX_WIDTH } from '@/ui/look/layout';

/** The props of each dialog in the opening of an account. */
export interface OpeningDialogProps {
  isModalVisible?: boolean;
  /** Only called with false. */
  setIsModalVisible: (isVisible: boolean) => void;
}

interface FrameProps {
  label: string;
  /** The system's back action. */
  onClose: () => void;
  /** Stands over the dimmed screen, outside the card. */
  banner?: ReactNode;
  children: ReactNode;
}

/** The card in which the way to an account tells or asks something. */
export const OpeningDialog = observer(function OpeningDialog({ ...frame }: FrameProps) {
  const { width, height } = useWindowDimensions();
  return (
    <DialogFrame
      {...frame}
      style={{
        alignSelf: 'center',
        width: Math.min(width * 0.9, MAX_WIDTH),
        minHeight: height * 0.2,
        justifyContent: 'space-between',
        gap: 16,
        padding: 16,
      }}
    />
  );
});
