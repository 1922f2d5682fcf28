import type { ComponentProps } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from './ScreenContainer';

type Buttons = Pick<ComponentProps<typeof DialogButtons>, 'onSave' | 'saveTitle' | 'isSaving' | 'deactive'>;

interface FormPageProps extends Omit<ComponentProps<typeof ScreenContainer>, 'navigation' | 'footer'>, Buttons {
  /** Where "cancel" leads, if not a step back. */
  onCancel?: () => void;
}

/** A page whose form is saved, or left as it was, by two buttons below it. */
export const FormPage = observer(function FormPage({
  onSave,
  onCancel,
  saveTitle,
  isSaving,
  deactive,
  ...page
}: FormPageProps) {
  const navigation = useNavigation<AppNavigation>();
  const buttons = { onSave, saveTitle, isSaving, deactive };
  return (
    <ScreenContainer
      {...page}
      navigation={navigation}
      footer={
        <View style={{ padding: 16 }}>
          <DialogButtons {...buttons} onCancel={onCancel ?? (() => navigation.goBack())} />
        </View>
      }
    />
  );
});
