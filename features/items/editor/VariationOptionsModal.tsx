import { useState } from 'react';
import { View } from 'react-native';
import type { ItemCategoryType } from '@/api/items';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SelectField } from '@/ui/choices/SelectField';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { ModalPage } from '@/ui/pages/frames/ModalPage';
import { AppText } from '@/ui/text/AppText';
import { DeleteSquare } from './DeleteSquare';
import type { VariationOption } from './variations';

interface VariationOptionsModalProps {
  onModalClose: () => void;
  itemType: ItemCategoryType;
  onSave: (option: VariationOption) => void;
}

/** The names are also the keys of their texts. */
const optionTypes = ['COLOR', 'SIZE', 'MATERIAL', 'STYLE', 'OTHER'];

/** There is always a free field for the next value. */
const withFreeField = (values: string[]) => (values.includes('') ? values : [...values, '']);

/** Asks in what the variants of an item differ, and how. */
export const VariationOptionsModal = whileOpen(function VariationOptionsModal({
  onModalClose,
  itemType,
  onSave,
}: VariationOptionsModalProps) {
  const { t } = useTranslation();
  const isService = itemType === 'SERVICE';
  const [optionType, setOptionType] = useState(isService ? 'OTHER' : '');
  const [ownName, setOwnName] = useState('');
  const [values, setValues] = useState(['']);
  const given = values.filter((value) => value.trim());

  const chooseType = (type: string) => {
    if (type === optionType) return;
    setOptionType(type);
    setOwnName('');
    setValues(['']);
  };
  const handleSave = () => {
    onSave({ name: optionType === 'OTHER' ? ownName : optionType, values: [...new Set(given)] });
    onModalClose();
  };

  return (
    <ModalPage
      onClose={onModalClose}
      title={t('ADD_VARIATION_OPTIONS')}
      footer={<PrimaryButton title={t('save')} deactive={!optionType || given.length === 0} onPress={handleSave} />}
    >
      {isService ? null : (
        <SelectField selectorTitle={t('OPTION_TYPE')} items={optionTypes} handleSelect={chooseType} />
      )}
      {optionType === 'OTHER' ? (
        <FloatingLabelInput
          placeholder={`${t('OPTION_NAME')} (${t('OPTIONAL')})`}
          value={ownName}
          onChangeText={setOwnName}
        />
      ) : null}
      {optionType ? (
        <>
          <AppText style={{ marginTop: 24, fontSize: 12 }}>{t('ENTER_AVAILABLE_VARIATIONS')}</AppText>
          {values.map((value, place) => {
            const isLast = place === values.length - 1;
            return (
              <View key={place} style={{ flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 16 }}>
                <FloatingLabelInput
                  placeholder={isLast && place > 0 ? t('ADD_ANOTHER_OPTION_VALUE') : t('OPTION_VALUE')}
                  value={value}
                  onChangeText={(text) =>
                    setValues(withFreeField(values.map((other, index) => (index === place ? text : other))))
                  }
                  containerStyle={{ flex: 1, marginTop: 0 }}
                />
                {isLast ? null : (
                  <DeleteSquare
                    label={`${t('delete')} ${value}`}
                    onPress={() => setValues(withFreeField(values.filter((_, index) => index !== place)))}
                  />
                )}
              </View>
            );
          })}
        </>
      ) : null}
    </ModalPage>
  );
});
