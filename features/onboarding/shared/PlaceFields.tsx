/*
 * Two linked fields whose value is held outside as a pair of names, while cities are asked for by
 * the province's code. Each render looks the name up among the loaded provinces.
 */
import { useTranslation } from '@/core/translations/LanguageProvider';
import { LoadedSelectField } from '@/ui/lists/LoadedSelectField';
import { useCitiesOf, useProvinces } from './placeQueries';

interface Place {
  province: string;
  city: string;
}

interface PlaceFieldsProps extends Place {
  /** Another province comes without a city. */
  onChange: (place: Place) => void;
}

/** A province, and then one of its cities, both by their names. */
export function PlaceFields({ province, city, onChange }: PlaceFieldsProps) {
  const { t } = useTranslation();
  const provinces = useProvinces();
  // Undefined while the provinces load or when none has this name; the city query then stays off
  // and its field hidden.
  const code = provinces.data?.find(({ name }) => name === province)?.code;
  const cities = useCitiesOf(code);
  // Choosing the same province again is ignored, as it would empty the city.
  return (
    <>
      <LoadedSelectField
        title={t('PROVINCE')}
        required
        list={provinces}
        defaultValue={province}
        onChoose={({ name }) => name === province || onChange({ province: name, city: '' })}
      />
      {code ? (
        <LoadedSelectField
          title={t('CITY')}
          required
          list={cities}
          defaultValue={city}
          onChoose={({ name }) => onChange({ province, city: name })}
        />
      ) : null}
    </>
  );
}
