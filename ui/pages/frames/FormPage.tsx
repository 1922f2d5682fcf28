import type { ComponentProps } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { LeaveQuestion, leaveUnasked } from '@/ui/pages/LeaveQuestion';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from './ScreenContainer';

type Buttons = Pick<ComponentProps<typeof DialogButtons>, 'onSave' | 'saveTitle' | 'isSaving' | 'deactive'>;

interface FormPageProps extends Omit<ComponentProps<typeof ScreenContainer>, 'navigation' | 'footer'>, Buttons {
  /** Where "cancel" leads, if not a step back. */
  onCancel?: () => void;
  /**
   * Asks whoever goes back from minutes of work, and holds them while it is being saved: the page itself then leaves by
   * `leaveUnasked`. Short forms let the input go.
   */
  hasInput?: boolean;
}

/** A page whose form is saved, or left as it was, by two buttons below it. */
export const FormPage = observer(function FormPage({
  onSave,
  onCancel,
  saveTitle,
  isSaving,
  deactive,
  hasInput = false,
  ...page
}: FormPageProps) {
  const navigation = useNavigation<AppNavigation>();
  const buttons = { onSave, saveTitle, isSaving, deactive };
  const cancel = onCancel ?? (() => navigation.goBack());
  return (
    <>
      <ScreenContainer
        {...page}
        isHeld={isSaving}
        navigation={navigation}
        footer={
          <View style={{ padding: 16 }}>
            <DialogButtons {...buttons} onCancel={() => leaveUnasked(cancel)} />
          </View>
        }
      />
      {/* Not in the footer, which is gone while the keyboard is open. */}
      <LeaveQuestion isAsked={hasInput} isSaving={isSaving} isHeld={hasInput && isSaving} />
    </>
  );
});
