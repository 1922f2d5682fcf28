/*
 * Hands `TitleButton` a filled look in theme colours and leaves presses, the off state and the
 * layout of the title to it.
 */
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { buttonText, fullWidthBox, TitleButton, type TitleButtonProps } from './TitleButton';

/** A plain filled button in the theme's ink. */
export const DarkButton = observer(function DarkButton(props: TitleButtonProps) {
  const { NEWCOLORS } = preferencesStore;
  // `look` comes after the spread props, so nothing that a caller passes along can replace it.
  return (
    <TitleButton
      {...props}
      look={{
        box: {
          ...fullWidthBox,
          borderRadius: 10,
          backgroundColor: NEWCOLORS.minor,
        },
        text: { ...buttonText, color: NEWCOLORS.major },
        deactiveBox: { backgroundColor: NEWCOLORS.neutralLighter },
        deactiveText: { color: 'white' },
      }}
    />
  );
});
