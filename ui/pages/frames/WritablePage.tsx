import { WebPage, type WebPageProps } from '@/core/platform/WebPage';
import { useKeyboardLift } from '@/ui/dialogs/useKeyboardLift';
import { useInsets } from '@/ui/look/useInsets';

/**
 * A page of the web that reaches down to the foot of the screen, and that the user writes in. It ends above the
 * keyboard: a chat's field is the last thing on its page, and an older phone's web view leaves it covered.
 */
export function WritablePage(props: WebPageProps) {
  const { bottom } = useInsets();
  const keyboard = useKeyboardLift(bottom);
  return <WebPage {...props} style={{ flex: 1, marginBottom: keyboard.height }} />;
}
