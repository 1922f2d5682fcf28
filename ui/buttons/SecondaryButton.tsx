/*
 * Gives `TitleButton` an outlined look on the theme's own ground, with the squared corner placed
 * by the language's direction.
 */
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { Palette } from '@/ui/look/Palette';
import { squareCorner } from '@/ui/look/squareCorner';
import { buttonText, fullWidthBox, TitleButton, type LoadingButtonProps } from './TitleButton';

/** The outlined companion of the main button, for the second choice. */
export const SecondaryButton = observer(function SecondaryButton(props: LoadingButtonProps) {
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  // The corner changes its height as well as its side: lower left for 'rtl', upper right for
  // anything else.
  const corner =
    userAccountStore.selectedLangDir === 'rtl' ? squareCorner('Bottom', 'left') : squareCorner('Top', 'right');
  // `deactiveBox` changes only the border's colour; its width and the ground still come from
  // `box`. While loading, the outline keeps its usual colour, as `TitleButton` lays `deactiveBox`
  // over it for `deactive` alone.
  return (
    <TitleButton
      {...props}
      look={{
        box: {
          ...fullWidthBox,
          borderRadius: 28,
          ...corner,
          borderWidth: 1,
          borderColor: isDarkmode ? Palette.primary : Palette.neutralDarkest,
          backgroundColor: NEWCOLORS.major,
        },
        text: { ...buttonText, color: NEWCOLORS.minor },
        deactiveBox: { borderColor: NEWCOLORS.neutralLighter },
        deactiveText: { color: NEWCOLORS.neutralLighter },
        isFitted: true,
      }}
    />
  );
});
