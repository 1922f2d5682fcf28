import { observer } from 'mobx-react-lite';
import { heldScreen } from '@/ui/waiting/heldScreen';
import { TextButton } from './TextButton';
import type { TitleButtonProps } from './TitleButton';

/** A text that leads away from the screen. It fades while the screen can't be left. */
export const LeaveButton = observer(function LeaveButton({ onPress, ...button }: Omit<TitleButtonProps, 'style'>) {
  const { isHeld } = heldScreen;
  return <TextButton {...button} onPress={isHeld ? undefined : onPress} style={isHeld && { opacity: 0.3 }} />;
});
