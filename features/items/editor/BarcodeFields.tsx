import type { Barcode } from '@/api/items';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { leftToRightProps, leftToRightStyle } from '@/ui/look/leftToRight';

interface BarcodeFieldsProps {
  barcode: Barcode;
  onChange: (barcode: Barcode) => void;
  onScan: () => void;
}

/** A barcode that is scanned or typed. A typed change keeps the kind of the last scan. */
export function BarcodeFields({ barcode, onChange, onScan }: BarcodeFieldsProps) {
  const { t } = useTranslation();
  return (
    <>
      <IconTitleButton icon="barcode" title={t('SCAN')} onPress={onScan} style={{ marginTop: 16 }} />
      <FloatingLabelInput
        {...leftToRightProps}
        // For scanners on a keyboard with Persian digits.
        enDigits
        placeholder={t('BARCODE')}
        value={barcode.data}
        onChangeText={(data) => onChange({ ...barcode, data })}
        style={leftToRightStyle}
      />
    </>
  );
}
