/*
 * Draws a row that opens a dialog when pressed, and keeps whether it is open.
 */
import { useState, type ComponentType } from 'react';
import { EntryRow, type EntryRowProps } from '@/ui/buttons/EntryRow';
import type { SettingsDialogProps } from './SettingsDialog';

interface DialogSettingProps extends Omit<EntryRowProps, 'onPress'> {
  /**
   * Without it the row gets no press handler; a dialog already open stays.
   */
  isEditable: boolean;
  /**
   * Mounted only while open, so its own state starts afresh each time.
   */
  Dialog: ComponentType<SettingsDialogProps>;
}

/** A setting that is chosen in a dialog. */
export function DialogSetting({ isEditable, Dialog, ...row }: DialogSettingProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <EntryRow {...row} onPress={isEditable ? () => setIsOpen(true) : undefined} />
      {isOpen ? <Dialog onModalClose={() => setIsOpen(false)} /> : null}
    </>
  );
}
