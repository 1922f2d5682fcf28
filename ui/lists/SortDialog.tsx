import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CompactDropdown } from '@/ui/choices/CompactDropdown';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { SettingsDialog, type SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { AppText } from '@/ui/text/AppText';

interface Sorting<Field extends string> {
  sortBy: Field;
  order: 'desc' | 'asc';
}

export interface SortDialogProps<
  Field extends string,
  Filters extends Sorting<Field> = Sorting<Field>,
> extends SettingsDialogProps {
  /** Already translated. */
  title: string;
  /** What a list can be sorted by. Its name is its text key. */
  fields: Readonly<Record<string, Field>>;
  /** What the dialog starts from. It never changes them. */
  filters: Filters;
  /** Receives them with the order that was chosen; hiding the dialog is up to whoever opened it. */
  handleFilter: (filters: Filters) => void;
}

const orders = { desc: 'desc', asc: 'asc' } as const;

/** Chooses by what a list is sorted, and which way. */
export const SortDialog = whileOpen(function SortDialog<Field extends string, Filters extends Sorting<Field>>({
  title,
  fields,
  filters,
  handleFilter,
  ...dialog
}: SortDialogProps<Field, Filters>) {
  const { t } = useTranslation();
  const [sorting, setSorting] = useState<Sorting<Field>>(filters);
  const row = <Value extends string>(
    label: string,
    choices: Readonly<Record<string, Value>>,
    value: Value,
    choose: (value: Value) => void,
  ) => (
    <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 }}>
      <AppText aria-hidden style={{ fontSize: 14 }}>
        {label}
      </AppText>
      <CompactDropdown
        hasBorder
        label={label}
        items={Object.keys(choices)}
        defaultValueByIndex={Object.values(choices).indexOf(value)}
        handleSelect={(choice) => choose(choices[choice])}
      />
    </View>
  );
  return (
    <SettingsDialog onClose={dialog.onModalClose} title={title}>
      {row(t('sortBy'), fields, sorting.sortBy, (sortBy) => setSorting({ ...sorting, sortBy }))}
      {row(t('SORT_ORDER'), orders, sorting.order, (order) => setSorting({ ...sorting, order }))}
      <DialogButtons
        saveTitle={t('apply')}
        onSave={() => handleFilter({ ...filters, sortBy: sorting.sortBy, order: sorting.order })}
        onCancel={dialog.onModalClose}
        isSaving={false}
      />
    </SettingsDialog>
  );
});
