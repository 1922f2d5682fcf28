import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Customer } from '@/api/customers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FieldButton } from '@/ui/buttons/FieldButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { ClientPickerModal } from './ClientPickerModal';

interface PersonFilterFieldProps {
  /** Shown while nobody is chosen; already translated. */
  title: string;
  /** Whom the list is narrowed to; empty for everybody. */
  customerId: string;
  name: string;
  deactive?: boolean;
  onChange: (person: Pick<Customer, '_id' | 'customerDisplayName'>) => void;
}

/** Narrows a list to one person, until the cross beside the name takes them away. */
export const PersonFilterField = observer(function PersonFilterField({
  title,
  customerId,
  name,
  deactive,
  onChange,
}: PersonFilterFieldProps) {
  const { t } = useTranslation();
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 16 }}>
      <FieldButton
        title={name || title}
        icon="client-search"
        onPress={() => !deactive && setIsChoosing(true)}
        style={{ flex: 1 }}
      />
      {customerId ? (
        <IconButton
          icon="close-circle"
          size={20}
          ink={preferencesStore.NEWCOLORS.errorRed}
          label={`${t('clear')}, ${name}`}
          onPress={() => !deactive && onChange({ _id: '', customerDisplayName: '' })}
        />
      ) : null}
      {isChoosing ? (
        <ClientPickerModal hideCreate setIsModalVisible={setIsChoosing} setSelectedCustomer={onChange} />
      ) : null}
    </View>
  );
});
