/*
 * Puts the barcode fields into a collapsible section and writes each change back to the form state
 * as a whole barcode object. Scanning is left to the parent through a callback.
 */
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CollapsibleSection } from '@/ui/cards/CollapsibleSection';
import { AppText } from '@/ui/text/AppText';
import { BarcodeFields } from './BarcodeFields';
import type { FormSectionProps } from './formSection';

interface ItemBarcodeSectionProps extends FormSectionProps {
  handleBarcodeScanning: () => void;
}

/** The barcode of a product. Variants have their own. */
export function ItemBarcodeSection({
  isExpanded,
  onToggle,
  formState: { type, availableVariants, barcode },
  updateFormState,
  handleBarcodeScanning,
}: ItemBarcodeSectionProps) {
  const { t } = useTranslation();
  // One variant is enough to hide the section, since each variant card then has barcode fields of
  // its own. The form's barcode value stays untouched.
  if (type !== 'PRODUCT' || availableVariants.length > 0) return null;
  return (
    <CollapsibleSection title={t('BARCODE')} icon="barcode" isExpanded={isExpanded} onToggle={onToggle}>
      <AppText style={{ fontSize: 12 }}>{t('SCAN_BARCODE_DESCRIPTION')}</AppText>
      <BarcodeFields
        barcode={barcode}
        onChange={(changed) => updateFormState({ barcode: changed })}
        onScan={handleBarcodeScanning}
      />
    </CollapsibleSection>
  );
}
