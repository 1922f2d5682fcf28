import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { IconButton } from '@/ui/buttons/IconButton';

interface DeleteSquareProps {
  /** What a screen reader says. */
  label: string;
  onPress: () => void;
}

/** Takes a part out of the form. */
export const DeleteSquare = observer(function DeleteSquare(props: DeleteSquareProps) {
  return (
    <IconButton
      {...props}
      icon="delete"
      ink="white"
      style={{ margin: 0, borderRadius: 8, backgroundColor: preferencesStore.NEWCOLORS.errorRed }}
    />
  );
});
