import type { ReactNode } from 'react';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { ChoiceRow } from '@/ui/dialogs/ChoiceRow';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { SettingsDialog, type SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { AppIcon } from '@/ui/icons/AppIcon';

interface CatalogChoiceModalProps extends SettingsDialogProps {
  title: string;
  /** Already translated. */
  choices: readonly { code: string; label: string }[];
  chosen?: string;
  onChoose: (code: string) => void;
  onSave: () => void;
  isSaving: boolean;
  /** Stands in the place of choices that couldn't be loaded. */
  children?: ReactNode;
}

/** Offers the few values of one setting. */
export const CatalogChoiceModal = whileOpen(function CatalogChoiceModal({
  title,
  choices,
  chosen,
  onChoose,
  onSave,
  isSaving,
  children,
  ...dialog
}: CatalogChoiceModalProps) {
  return (
    <SettingsDialog onClose={dialog.onModalClose} title={title}>
      <View accessibilityRole="radiogroup" accessibilityLabel={title}>
        {choices.map(({ code, label }) => (
          <ChoiceRow
            key={code}
            label={label}
            isChosen={code === chosen}
            onPress={() => onChoose(code)}
            barColour={preferencesStore.NEWCOLORS.primary}
            end={code === chosen ? <AppIcon name="check" size={20} isBlack /> : null}
          />
        ))}
      </View>
      {children}
      <DialogButtons isOutlined onSave={onSave} onCancel={dialog.onModalClose} isSaving={isSaving} />
    </SettingsDialog>
  );
});
