import { useMemo } from 'react';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ItemForm } from '@/features/items/shared/itemForm';
import { CUSTOM_UNIT, FALLBACK_UNITS_RESPONSE } from '@/features/items/shared/units/units';
import { useItemUnits, useResolveItemUnit } from '@/features/items/shared/units/useItemUnits';
import { SelectField } from '@/ui/choices/SelectField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import type { FormPartProps } from './formSection';

type UnitFieldProps = Pick<ItemForm, 'unit' | 'customUnit'> & Pick<FormPartProps, 'updateFormState'>;

/** What the item is measured in: a unit of the list, or a word of the user's own. */
export const UnitField = observer(function UnitField({ unit, customUnit, updateFormState }: UnitFieldProps) {
  const { t } = useTranslation();
  const { data: units = FALLBACK_UNITS_RESPONSE } = useItemUnits();
  const resolveUnit = useResolveItemUnit();
  const codes = useMemo(() => [...units.items.map(({ code }) => code), CUSTOM_UNIT], [units]);
  const names = useMemo(() => codes.map((code) => resolveUnit(code) || code), [codes, resolveUnit]);
  return (
    <>
      <SelectField
        selectorTitle={t('UNIT_OF_MEASUREMENT')}
        searchable
        searchPlaceholder={t('SEARCH_UNIT')}
        items={names}
        defaultValueByIndex={codes.indexOf(unit)}
        handleSelect={(_, index) =>
          updateFormState({ unit: codes[index], customUnit: codes[index] === CUSTOM_UNIT ? customUnit : '' })
        }
        onClear={() => updateFormState({ unit: '', customUnit: '' })}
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
