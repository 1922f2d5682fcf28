import { useState, type ReactNode } from 'react';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { Heading } from '@/ui/text/Heading';
import { useBusy } from '@/ui/waiting/useBusy';
import { EntryRow, type EntryRowProps } from '@/ui/buttons/EntryRow';

interface SheetSettingProps extends Omit<EntryRowProps, 'onPress'> {
  isEditable: boolean;
  /** The heading of the sheet, where the row's title needs the group around it. */
  sheetTitle?: string;
  /** Whether what was typed can be saved. */
  isComplete: boolean;
  /** Saves and tells the outcome. The sheet closes either way. */
  onSave: () => Promise<void>;
  children: ReactNode;
}

/** A setting that is typed in a sheet of its own. The typed text stays until the screen closes. */
export function SheetSetting({ isEditable, sheetTitle, isComplete, onSave, children, ...row }: SheetSettingProps) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const { isBusy, run } = useBusy();
  const save = () =>
    void run(async () => {
      await onSave();
      setIsOpen(false);
    });
  return (
    <>
      <EntryRow {...row} onPress={isEditable ? () => setIsOpen(true) : undefined} />
      <BottomSheetModal
        hasCloseBtn
        isBusy={isBusy}
        modalHeight="20%"
        label={sheetTitle ?? row.title}
        isModalVisible={isOpen}
        onModalClose={() => setIsOpen(false)}
        style={{ padding: 24 }}
      >
        <Heading style={{ marginEnd: 32 }}>{sheetTitle ?? row.title}</Heading>
        {children}
        <PrimaryButton
          title={t('save')}
          onPress={save}
          deactive={!isComplete}
          isLoading={isBusy}
          style={{ marginVertical: 24 }}
        />
      </BottomSheetModal>
    </>
  );
}
