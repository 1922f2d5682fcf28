import { useTranslation } from '@/core/translations/LanguageProvider';
import { SelectField } from '@/ui/choices/SelectField';
import { RetryRow } from '@/ui/lists/RetryRow';
import { Loading } from '@/ui/waiting/Loading';
import { useCitiesOf, useProvinces } from './places';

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
  const code = provinces.data?.find(({ name }) => name === province)?.code;
  const cities = useCitiesOf(code);

  const select = (title: string, list: typeof provinces, chosen: string, choose: (name: string) => void) => {
    if (list.isPending) return <Loading small style={{ flex: 0, height: 48, marginTop: 16 }} />;
    if (!list.data) return <RetryRow text={`${title}: ${t(list.error.message)}`} onRetry={() => void list.refetch()} />;
    return (
      <SelectField
        selectorTitle={title}
        required
        items={list.data.map(({ name }) => name)}
        defaultValue={chosen}
        handleSelect={choose}
      />
    );
  };
  return (
    <>
      {select(t('PROVINCE'), provinces, province, (name) => onChange({ province: name, city: '' }))}
      {code ? select(t('CITY'), cities, city, (name) => onChange({ province, city: name })) : null}
    </>
  );
}
