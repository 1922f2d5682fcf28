import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { ModalPage } from './ModalPage';

interface FormModalPageProps
  extends
    Omit<ComponentProps<typeof ModalPage>, 'footer'>,
    Pick<ComponentProps<typeof DialogButtons>, 'onSave' | 'saveTitle' | 'isSaving' | 'deactive'> {}

/** A page over the screen whose form or choice is saved, or dropped, by two buttons below it. */
export function FormModalPage({ onSave, saveTitle, isSaving, deactive, ...page }: FormModalPageProps) {
  const buttons = { onSave, saveTitle, isSaving, deactive };
  // Closing would not stop what runs, and would hide what comes of it.
  const close = isSaving ? () => undefined : page.onClose;
  return (
    <ModalPage
      {...page}
      onClose={close}
      footer={
        <View style={{ flex: 1 }}>
          <DialogButtons {...buttons} isHeld={isSaving} onCancel={close} />
        </View>
      }
    />
  );
}
