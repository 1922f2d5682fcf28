import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import type { NumberedDocument } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import type { IconName } from '@/ui/icons/AppIcon';
import { leftToRightProps, leftToRightStyle, leftToRightText } from '@/ui/look/leftToRight';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';
import {
  documentPrefixes,
  getDocumentSettingInitialValues,
  isStartingNumber,
  saveNumbering,
  type NumberingForm,
} from './documentNumbering';
import { SheetSetting } from '@/ui/dialogs/SheetSetting';

interface NumberingSettingProps {
  kind: NumberedDocument;
  icon: IconName;
  title: string;
  isEditable: boolean;
}

/** How the documents of one kind are numbered. */
export const NumberingSetting = observer(function NumberingSetting({ kind, ...row }: NumberingSettingProps) {
  const { t } = useTranslation();
  const storedPrefix = businessStore.selectedBusinessSettings[documentPrefixes[kind].field];
  const stored = getDocumentSettingInitialValues(kind);
  const [typed, setTyped] = useState<Partial<NumberingForm>>({});
  const form = { prefix: storedPrefix, ...stored, ...typed };
  const change = (values: Partial<NumberingForm>) => setTyped({ ...typed, ...values });
  const hasNumberError = form.enabled && !isStartingNumber(form.startingNumber);

  const save = async () => {
    const { startingNumber: _number, ...others } = typed;
    const { isSaved, problem } = await saveNumbering(kind, form.enabled ? typed : others);
    if (isSaved) ToastIt(t('prefixChangeSuccess'));
    if (problem) ToastItAlert(t(problem));
    else setTyped({});
  };

  return (
    <SheetSetting
      {...row}
      sheetTitle={`${t('DOCUMENT_NUMBERS')}: ${row.title}`}
      value={leftToRightText(storedPrefix + (stored.enabled ? stored.startingNumber : ''))}
      isComplete={Boolean(form.prefix.trim()) && !hasNumberError}
      onSave={save}
    >
      <FloatingLabelInput
        {...leftToRightProps}
        style={leftToRightStyle}
        placeholder={t('NUMBER_PREFIX')}
        value={form.prefix}
        onChangeText={(prefix) => change({ prefix })}
      />
      <SwitchRow
        title={t('SET_STARTING_NUMBER')}
        helperText={t('STARTING_NUMBER_HELPER')}
        value={form.enabled}
        onValueChange={(enabled) => change({ enabled })}
      />
      <FloatingLabelInput
        keyboardType="number-pad"
        disabled={!form.enabled}
        placeholder={t('STARTING_NUMBER')}
        value={form.enabled ? form.startingNumber : stored.startingNumber}
        onChangeText={(startingNumber) => change({ startingNumber })}
        hasError={hasNumberError}
        errorText={t('largeNumberError')}
      />
    </SheetSetting>
  );
});
