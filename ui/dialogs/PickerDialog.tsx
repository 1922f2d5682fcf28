import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { MAX_WIDTH } from '@/ui/look/layout';
import { DialogCard } from './DialogCard';
import { ModalWindow } from './ModalWindow';

interface PickerDialogProps {
  /** The system's back action. */
  onClose: () => void;
  /** What a screen reader calls the dialog. */
  label: string;
  children: ReactNode;
}

/** The card over a dimmed screen on which a day, a month or a year is picked. */
export const PickerDialog = observer(function PickerDialog({ onClose, label, children }: PickerDialogProps) {
  return (
    <ModalWindow onClose={onClose} animationType="fade" label={label}>
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.2)' }}>
        <DialogCard style={{ width: '95%', maxWidth: MAX_WIDTH, maxHeight: '95%' }}>
          <ScrollView style={{ flexGrow: 0 }} contentContainerStyle={{ padding: 12 }}>
            {children}
          </ScrollView>
        </DialogCard>
      </View>
    </ModalWindow>
  );
});
