/*
 * Passes `TitleButton` a look without `box` or `text`, so only its basic measures and the caller's
 * styles apply until `deactive` adds a ground and a quieter text.
 */
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { TitleButton, type TitleButtonProps } from './TitleButton';

/** A pressable text without a frame. */
export const TextButton = observer(function TextButton(props: TitleButtonProps) {
  const { NEWCOLORS } = preferencesStore;
  return (
    <TitleButton
      {...props}
      look={{
        deactiveBox: { backgroundColor: NEWCOLORS.neutralLighter },
        deactiveText: { color: NEWCOLORS.neutralDark },
      }}
    />
  );
});
