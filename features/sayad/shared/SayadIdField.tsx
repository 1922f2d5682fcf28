import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { useBarcodeScanner } from '@/ui/pictures/useBarcodeScanner';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { isWholeSayadId, sayadIdIn, withoutGroups } from './sayadIds';

interface SayadIdFieldProps {
  value: string;
  onChange: (sayadId: string) => void;
  /** Shows, once something was typed, that it isn't 16 digits. */
  isChecked?: boolean;
  /** Disabled while the number is being looked up. */
  isHeld?: boolean;
}

/** The number by which the registry knows a cheque, typed or read from the cheque's code. */
export const SayadIdField = observer(function SayadIdField({ value, onChange, isChecked, isHeld }: SayadIdFieldProps) {
  const { t } = useTranslation();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const { scan, scannerDialogs } = useBarcodeScanner();
  const [isTouched, setIsTouched] = useState(false);
  const change = (sayadId: string) => {
    setIsTouched(true);
    onChange(sayadId);
  };
  return (
    <View style={{ flexDirection: 'row', gap: 12, marginTop: 16 }}>
      <View style={{ flex: 1 }}>
        <FloatingLabelInput
          value={value}
          onChangeText={(text) => change(withoutGroups(text))}
          placeholder={t('SAYAD_ID')}
          required
          keyboardType="number-pad"
          autoComplete="off"
          autoCorrect={false}
          editable={!isHeld}
          hasError={isChecked && isTouched && !isWholeSayadId(value)}
          containerStyle={{ marginTop: 0 }}
        />
      </View>
      <IconButton
        icon="scan"
        label={t('SCAN')}
        ink={major}
        disabled={isHeld}
        onPress={() =>
          scan(({ data }) => {
            const sayadId = sayadIdIn(data);
            if (sayadId) change(sayadId);
            else ToastItAlert(t('SAYAD_ID_NOT_IN_CODE'));
          })
        }
        style={{ width: 48, height: 48, margin: 0, borderRadius: 10, backgroundColor: minor }}
      />
      {scannerDialogs}
    </View>
  );
});
