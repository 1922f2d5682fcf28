import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { wantsRightToLeft } from '@/core/texts/language';
import { Palette } from '@/ui/look/Palette';
import { squareCorner } from '@/ui/look/squareCorner';
import { buttonText, fullWidthBox, TitleButton, type LoadingButtonProps } from './TitleButton';

/** The main call to action of a form or a sheet. */
export const PrimaryButton = observer(function PrimaryButton(props: LoadingButtonProps) {
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  const isRightToLeft = wantsRightToLeft(userAccountStore.selectedLangDir);
  return (
    <TitleButton
      {...props}
      look={{
        box: {
          ...fullWidthBox,
          borderRadius: 28,
          ...squareCorner('Bottom', isRightToLeft ? 'right' : 'left'),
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
