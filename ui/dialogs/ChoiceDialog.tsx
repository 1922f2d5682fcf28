/*
 * Shows a grid of choices in a dialog and hands over the day of the one picked. A press only
 * stores the day in local state; the confirm button then passes it to `handleSelect`, and
 * cancelling calls `onModalClose`. Confirming does not close the dialog, so that is left to the
 * owner.
 */
import { useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, ScrollView, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppText } from '@/ui/text/AppText';
import { PickerButtons } from './PickerButtons';
import { PickerDialog } from './PickerDialog';

export interface ChooserProps {
  onModalClose: () => void;
  /** Called with the first day of what was chosen. */
  handleSelect: (day: number) => void;
}

interface ChoiceDialogProps extends ChooserProps {
  title: string;
  /**
   * `day` is both the list key and the mark of the chosen cell, so it must be unique among the
   * choices.
   */
  choices: { label: string; day: number }[];
  columns: number;
  /** The place of what is shown by now: the list begins there where it is long, and so does the keyboard. */
  nearest?: number;
}

/**
 * The height of a cell, on which the list's greatest height (8.5 * 46 = 391) and the scroll offset
 * also rest.
 */
const ROW = 46;
/** Half a row more than fits says that the list goes on. */
const MOST_ROWS = 8.5;

/** Offers a few words or numbers, of which one is chosen and then confirmed. */
export const ChoiceDialog = observer(function ChoiceDialog({
  title,
  choices,
  columns,
  nearest,
  handleSelect,
  onModalClose,
}: ChoiceDialogProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  // Undefined until the first press, even where `nearest` is given; the confirm button is off
  // until then, and day 0 counts as a choice.
  const [chosen, setChosen] = useState<number>();
  const scroller = useRef<ScrollView>(null);
  // Puts the row of `nearest` in the middle of the visible part. With `nearest` 50 and 4 columns,
  // that is row 12: (12 - 3.75) * 46 = 379.5, which leaves 172.5 above and below the row. Rows 0
  // to 3 give a negative offset, before the start of the list. It runs on layout, as the list has
  // no size to scroll in earlier.
  const goToNearest = () =>
    scroller.current?.scrollTo({
      y: (Math.floor((nearest ?? 0) / columns) - (MOST_ROWS - 1) / 2) * ROW,
      animated: false,
    });
  return (
    <PickerDialog onClose={onModalClose} label={title}>
      <AppText style={{ fontSize: 16, fontWeight: '700', textAlign: 'center', marginVertical: 8 }}>{title}</AppText>
      <ScrollView
        ref={scroller}
        accessibilityRole="radiogroup"
        nestedScrollEnabled
        onLayout={goToNearest}
        style={{ width: '100%', maxWidth: 360, maxHeight: MOST_ROWS * ROW, alignSelf: 'center' }}
        contentContainerStyle={{ flexDirection: 'row', flexWrap: 'wrap' }}
      >
        {choices.map(({ label, day }, index) => (
          <Pressable
            key={day}
            accessibilityRole="radio"
            aria-checked={day === chosen}
            aria-current={index === nearest}
            onPress={() => setChosen(day)}
            style={{ width: `${100 / columns}%`, height: ROW, padding: 3 }}
          >
            <View
              style={{
                flex: 1,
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
      </ScrollView>
      <PickerButtons
        title={t('select')}
        isOff={chosen === undefined}
        onPress={() => handleSelect(chosen!)}
        onCancel={onModalClose}
      />
    </PickerDialog>
  );
});
