import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CUSTOM_UNIT, FALLBACK_UNITS_RESPONSE } from '@/features/items/shared/units';
import { useItemUnits, useResolveItemUnit } from '@/features/items/shared/useItemUnits';
import { SelectField } from '@/ui/choices/SelectField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import type { FormPartProps } from './formSection';

/** What the item is measured in: a unit of the list, or a word of the user's own. */
export const UnitField = observer(function UnitField({
  formState: { unit, customUnit },
  updateFormState,
}: FormPartProps) {
  const { t } = useTranslation();
  const { data: units = FALLBACK_UNITS_RESPONSE } = useItemUnits();
  const resolveUnit = useResolveItemUnit();
  const codes = units.items.map(({ code }) => code);
  return (
    <>
      <SelectField
        selectorTitle={t('UNIT_OF_MEASUREMENT')}
        searchable
        searchPlaceholder={t('SEARCH_UNIT')}
        items={[...codes.map((code) => resolveUnit(code) || code), CUSTOM_UNIT]}
        defaultValueByIndex={[...codes, CUSTOM_UNIT].indexOf(unit)}
        handleSelect={(_, index) =>
          updateFormState(index < codes.length ? { unit: codes[index], customUnit: '' } : { unit: CUSTOM_UNIT })
        }
      />
      {unit === CUSTOM_UNIT ? (
        <FloatingLabelInput
          required
          placeholder={t('CUSTOM_UNIT')}
          value={customUnit}
          onChangeText={(text) => updateFormState({ customUnit: text })}
        />
      ) : null}
    </>
  );
});
