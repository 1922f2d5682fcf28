import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/app/stores/preferences';
import { TitleButton, type TitleButtonProps } from './TitleButton';

/** A plain filled button in the theme's ink. */
export const DarkButton = observer(function DarkButton(props: TitleButtonProps) {
  const { NEWCOLORS } = preferencesStore;
  return (
    <TitleButton
      {...props}
      look={{
        box: {
          width: '100%',
          minHeight: 48,
          paddingHorizontal: 16,
          borderRadius: 10,
          backgroundColor: NEWCOLORS.minor,
        },
        text: { fontSize: 16, fontWeight: '500', color: NEWCOLORS.major },
        deactiveBox: { backgroundColor: NEWCOLORS.neutralLighter },
        deactiveText: { color: 'white' },
      }}
    />
  );
});
