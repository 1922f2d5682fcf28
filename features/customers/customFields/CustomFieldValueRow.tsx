import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { customFieldTypes } from '@/features/customers/shared/customFieldQueries';
import { IconButton } from '@/ui/buttons/IconButton';
import { CustomFieldValueInput, type CustomFieldValueProps } from './CustomFieldValueInput';

interface CustomFieldValueRowProps extends CustomFieldValueProps {
  /** Asks for the field to be deleted for everybody. */
  handleDeleteField: (fieldId: string) => void;
}

/** The value of a field, beside what deletes the field. */
export const CustomFieldValueRow = observer(function CustomFieldValueRow({
  handleDeleteField,
  ...props
}: CustomFieldValueRowProps) {
  const { t } = useTranslation();
  const { fieldId, name, type } = props.field;
  if (!fieldId || !customFieldTypes.includes(type)) return null;
  return (
    <View style={{ flexDirection: 'row', alignItems: 'flex-start', gap: 8 }}>
      <View style={{ flex: 1 }}>
        <CustomFieldValueInput {...props} />
      </View>
      {businessStore.hasAuthority('DELETE_ALL_CUSTOMER') ? (
        <IconButton
          icon="delete"
          size={20}
          color="white"
          label={`${t('DELETE_CUSTOM_FIELD')} ${name}`}
          onPress={() => handleDeleteField(fieldId)}
          style={{
            width: 48,
            height: 48,
            margin: 0,
            marginTop: 16,
            borderRadius: 10,
            backgroundColor: preferencesStore.NEWCOLORS.errorRed,
          }}
        />
      ) : null}
    </View>
  );
});
