import { observer } from 'mobx-react-lite';
import type { TextStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { ThemeColours } from '@/core/stores/themeColours';
import { AppText } from '@/ui/text/AppText';

type Colour = keyof ThemeColours | 'white';

/** The colours of the fill, the border and the text, by their names in the theme. */
export type ChipLook = readonly [fill: Colour, border: Colour, text: Colour];

interface StateChipProps {
  text: string;
  look: ChipLook;
  fontWeight?: TextStyle['fontWeight'];
}

/** A small pill that says how a document stands. */
export const StateChip = observer(function StateChip({ text, look, fontWeight = '700' }: StateChipProps) {
  const [backgroundColor, borderColor, color] = look.map((name) =>
    name === 'white' ? name : preferencesStore.NEWCOLORS[name],
  );
  return (
    <AppText
      style={{
        alignSelf: 'flex-start',
        paddingVertical: 3,
        paddingHorizontal: 10,
        borderWidth: 1,
        borderRadius: 100,
        overflow: 'hidden',
        fontSize: 10,
        fontWeight,
        color,
        borderColor,
        backgroundColor,
      }}
    >
      {text}
    </AppText>
  );
});
