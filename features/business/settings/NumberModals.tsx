import { useState } from 'react';
import { ScrollView } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { formatNumber } from '@/ui/amounts/formatNumber';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ChoiceRow } from '@/ui/dialogs/ChoiceRow';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { SettingsDialog, type SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';
import { useSettingsSave } from './useSettingsSave';

const NUMBER_FORMATS = [',.', '.,', ' .', ' ,'];
const DECIMAL_PLACES = ['0', '1', '2'];

/** A million as a business with this format writes it. */
export function getNumberFormat(code: string): string {
  const format = NUMBER_FORMATS.includes(code) ? code : NUMBER_FORMATS[0];
  return `${formatNumber(1_000_000, 0, format)}${format[1]}00`;
}

interface NumberModalProps extends SettingsDialogProps {
  title: string;
  field: 'currencyformat' | 'currencyDecimalPlaces';
  choices: readonly string[];
  /** What is chosen where nothing is stored. */
  fallback: string;
  renderText?: (choice: string) => string;
}

/** Chooses one of a few values for how amounts are written. */
const NumberModal = whileOpen(function NumberModal({
  field,
  choices,
  fallback,
  renderText = (choice) => choice,
  ...dialog
}: NumberModalProps) {
  const [chosen, setChosen] = useState(businessStore.selectedBusinessSettings[field] || fallback);
  const { isSaving, save } = useSettingsSave(dialog.onModalClose, 'problemSavingFormat');
  return (
    <SettingsDialog onClose={dialog.onModalClose} title={dialog.title}>
      <ScrollView accessibilityRole="radiogroup" accessibilityLabel={dialog.title} style={{ flexGrow: 0 }}>
        {choices.map((choice) => (
          <ChoiceRow
            key={choice}
            label={renderText(choice)}
            isChosen={choice === chosen}
            barColour={preferencesStore.NEWCOLORS.primary}
            onPress={() => setChosen(choice)}
            end={choice === chosen ? <SvgIcon name="check" size={24} ink={preferencesStore.NEWCOLORS.primary} /> : null}
          />
        ))}
      </ScrollView>
      <DialogButtons
        isOutlined
        onSave={() => save({ [field]: chosen })}
        onCancel={dialog.onModalClose}
        isSaving={isSaving}
      />
    </SettingsDialog>
  );
});

export function NumberFormatModal(dialog: SettingsDialogProps) {
  const { t } = useTranslation();
  return (
    <NumberModal
      {...dialog}
      title={t('numberFormat')}
      field="currencyformat"
      choices={NUMBER_FORMATS}
      fallback=".,"
      renderText={getNumberFormat}
    />
  );
}

export function DecimalPlacesModal(dialog: SettingsDialogProps) {
  const { t } = useTranslation();
  return (
    <NumberModal
      {...dialog}
      title={t('decimalPlaces')}
      field="currencyDecimalPlaces"
      choices={DECIMAL_PLACES}
      fallback="2"
    />
  );
}
