import { useState } from 'react';
import type { PaymentLinkProperty } from '@/api/gateway';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { RemovableGroup } from '@/features/gateway/links/writing/RemovableGroup';
import { AddButton } from '@/ui/buttons/AddButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { ModalPage } from '@/ui/pages/frames/ModalPage';

interface PaymentLinkPropertiesModalProps {
  isModalVisible: boolean;
  onModalClose: () => void;
  properties: readonly PaymentLinkProperty[];
  /** Receives the list when the user saves it, as it was typed. */
  setProperties: (properties: PaymentLinkProperty[]) => void;
}

/** What payers are told besides, for a page that shows the rest of a link. */
export function PaymentLinkPropertiesModal({
  isModalVisible,
  onModalClose,
  properties,
  setProperties,
}: PaymentLinkPropertiesModalProps) {
  const { t } = useTranslation();
  const [list, setList] = useState([...properties]);
  const change = (place: number, field: Partial<PaymentLinkProperty>) =>
    setList(list.map((property, index) => (index === place ? { ...property, ...field } : property)));
  const handleSave = () => {
    setProperties(list);
    onModalClose();
  };
  return isModalVisible ? (
    <ModalPage
      onClose={onModalClose}
      title={t('PAYMENT_FORM_PROPERTIES')}
      footer={<PrimaryButton title={t('SAVE')} onPress={handleSave} />}
    >
      {list.map(({ title, value }, place) => (
        <RemovableGroup key={place} name={title} onRemove={() => setList(list.filter((_, index) => index !== place))}>
          <FloatingLabelInput
            placeholder={t('PROPERTY_TITLE')}
            value={title}
            onChangeText={(text) => change(place, { title: text })}
          />
          <FloatingLabelInput
            placeholder={t('PROPERTY_VALUE')}
            value={value}
            onChangeText={(text) => change(place, { value: text })}
          />
        </RemovableGroup>
      ))}
      <AddButton title={t('ADD_NEW_PROPERTY')} onPress={() => setList([...list, { title: '', value: '' }])} />
    </ModalPage>
  ) : null;
}
