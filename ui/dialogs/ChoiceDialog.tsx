import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppText } from '@/ui/text/AppText';
import { PickerButtons } from './PickerButtons';
import { PickerDialog } from './PickerDialog';

export interface ChooserProps {
  isModalVisible: boolean;
  onModalClose: () => void;
  /** Called with the first day of what was chosen. */
  handleSelect: (day: number) => void;
}

interface ChoicesProps extends Omit<ChooserProps, 'isModalVisible'> {
  title: string;
  choices: { label: string; day: number }[];
  columns: number;
}

/** Offers a few words or numbers, of which one is chosen and then confirmed. */
export function ChoiceDialog({ isModalVisible, ...props }: ChoicesProps & ChooserProps) {
  return (
    <PickerDialog isVisible={isModalVisible} onClose={props.onModalClose} label={props.title}>
      <Choices {...props} />
    </PickerDialog>
  );
}

const Choices = observer(function Choices({ title, choices, columns, handleSelect, onModalClose }: ChoicesProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  const [chosen, setChosen] = useState<number>();
  return (
    <>
      <AppText style={{ fontSize: 16, fontWeight: '700', textAlign: 'center', marginVertical: 8 }}>{title}</AppText>
      <View
        accessibilityRole="radiogroup"
        style={{ width: '100%', maxWidth: 360, alignSelf: 'center', flexDirection: 'row', flexWrap: 'wrap' }}
      >
        {choices.map(({ label, day }) => (
          <Pressable
            key={day}
            accessibilityRole="radio"
            aria-checked={day === chosen}
            onPress={() => setChosen(day)}
            style={{ width: `${100 / columns}%`, padding: 3 }}
          >
            <View
              style={{
                minHeight: 40,
                alignItems: 'center',
                justifyContent: 'center',
                borderWidth: 1,
                borderRadius: 5,
                borderColor: day === chosen ? NEWCOLORS.primary : NEWCOLORS.neutralLight,
                backgroundColor: day === chosen ? NEWCOLORS.primary : undefined,
              }}
            >
              <AppText style={{ fontSize: 13, color: day === chosen ? 'white' : NEWCOLORS.minor }}>{label}</AppText>
            </View>
          </Pressable>
        ))}
      </View>
      <PickerButtons
        title={t('select')}
        isOff={chosen === undefined}
        onPress={() => handleSelect(chosen!)}
        onCancel={onModalClose}
      />
    </>
  );
});
