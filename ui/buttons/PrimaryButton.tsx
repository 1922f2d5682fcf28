/*
 * Gives `TitleButton` its most striking look, with one lower corner set apart from the rounding of
 * the others. `FilledButton` leaves the choice of that corner to its caller, and `PrimaryButton`
 * takes it from the direction of the selected language. Both pass `isLoading` through to
 * `TitleButton`.
 */
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { wantsRightToLeft } from '@/core/texts/language';
import { Palette } from '@/ui/look/Palette';
import { squareCorner } from '@/ui/look/squareCorner';
import { buttonText, fullWidthBox, TitleButton, type LoadingButtonProps } from './TitleButton';

interface FilledButtonProps extends LoadingButtonProps {
  /** Which of the lower corners isn't rounded. */
  corner: 'left' | 'right';
}

/** A full row in the colour that stands out most. */
export const FilledButton = observer(function FilledButton({ corner, ...props }: FilledButtonProps) {
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  // Ground and text swap with the theme: dark on `primary` in dark mode, white on the darkest
  // neutral otherwise. The spinner takes `text.color` too, so it stays visible on the same ground.
  return (
    <TitleButton
      {...props}
      look={{
        box: {
          ...fullWidthBox,
          borderRadius: 28,
          ...squareCorner('Bottom', corner),
          backgroundColor: isDarkmode ? Palette.primary : Palette.neutralDarkest,
        },
        text: { ...buttonText, color: isDarkmode ? Palette.neutralDarkest : Palette.neutralWhite },
        deactiveBox: { backgroundColor: NEWCOLORS.neutralLighter },
        deactiveText: { color: 'white' },
        isFitted: true,
      }}
    />
  );
});

/** The main call to action of a form or a sheet. */
export const PrimaryButton = observer(function PrimaryButton(props: LoadingButtonProps) {
  return <FilledButton {...props} corner={wantsRightToLeft(userAccountStore.selectedLangDir) ? 'right' : 'left'} />;
});
