import { useTranslation } from '@/core/translations/LanguageProvider';
import { keyOfText } from '@/core/translations/keyOfText';
import { SelectField } from '@/ui/choices/SelectField';
import { isTypedDate } from '@/ui/dates/DateInput';
import { RequestDate } from './RequestDate';

interface Property {
  /** The text shown for the choice when it was made, in whichever language. */
  propertyType: string;
  rentExpirationDate: string;
}

interface PropertyFieldsProps extends Property {
  onChange: (changes: Partial<Property>) => void;
}

const propertyTypes = ['RENTAL', 'OWNED'] as const;

export const isRental = ({ propertyType }: Pick<Property, 'propertyType'>) =>
  keyOfText(propertyType, propertyTypes) === 'RENTAL';

/** Whether the premises are rented, and until when. */
export function PropertyFields({ propertyType, rentExpirationDate, onChange }: PropertyFieldsProps) {
  const { t } = useTranslation();
  return (
    <>
      <SelectField
        selectorTitle={t('PROPERTY_TYPE')}
        items={propertyTypes}
        defaultValue={keyOfText(propertyType, propertyTypes)}
        handleSelect={(_, index) =>
          onChange({
            propertyType: t(propertyTypes[index]),
            // An unfinished date is dropped, as its field may be hidden now.
            ...(!isTypedDate(rentExpirationDate) && { rentExpirationDate: '' }),
          })
        }
      />
      {isRental({ propertyType }) ? (
        <RequestDate
          title="RENT_EXPIRATION_DATE"
          value={rentExpirationDate}
          onChange={(date) => onChange({ rentExpirationDate: date })}
        />
      ) : null}
    </>
  );
}
