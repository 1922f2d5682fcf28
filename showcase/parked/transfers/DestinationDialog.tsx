/*
 * Frames any form for a destination in a dialog and owns its saving. The whole result of
 * useSaveDestination goes to renderForm, so form and dialog share one state, and the dialog is
 * busy while the form saves.
 */
import type { ReactNode } from 'react';
import type { DestinationType } from '@/api/bankTransfers';
import { useSaveDestination } from '@/features/transfers/destinations/useSaveDestination';
import { SettingsDialog } from '@/ui/dialogs/SettingsDialog';

export interface DestinationModalProps {
  type: DestinationType;
  setIsModalVisible: (isVisible: boolean) => void;
  /** Runs after it was saved. */
  handlePullToRefresh?: () => void;
}

interface DestinationDialogProps extends Pick<DestinationModalProps, 'handlePullToRefresh'> {
  /** Already translated. */
  title: string;
  close: () => void;
  renderForm: (saving: ReturnType<typeof useSaveDestination>) => ReactNode;
}

/** Holds the form of a destination, and closes once that is saved. */
export function DestinationDialog({ handlePullToRefresh, title, close, renderForm }: DestinationDialogProps) {
  const saving = useSaveDestination({
    // Closes first, so the refresh runs with the dialog already dismissed.
    onSaved: () => {
      close();
      handlePullToRefresh?.();
    },
  });
  return (
    <SettingsDialog onClose={close} title={title} hasCloseBtn isBusy={saving.isSaving}>
      {renderForm(saving)}
    </SettingsDialog>
  );
}
