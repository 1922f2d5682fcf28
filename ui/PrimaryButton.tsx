import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/app/stores/preferences';
import { userAccountStore } from '@/app/stores/userAccount';
import { wantsRightToLeft } from '@/app/translations/language';
import { Palette } from './Palette';
import { squareCorner } from './squareCorner';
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
