/*
 * Frames the fields of a node form as a page, with save and cancel in the footer. It keeps no form
 * state: the fields come in as children, and the caller decides by its flags when saving is
 * possible or under way. Cancelling goes back at once, without a question.
 */
import type { ReactNode } from 'react';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';

interface NodeScreenProps {
  title: string;
  saveTitle: string;
  canSave: boolean;
  isBusy: boolean;
  /**
   * Returns nothing to wait for, so the caller has to handle failures and report progress through
   * isBusy.
   */
  submit: () => void;
  children: ReactNode;
}

/** The page of a form for a node of the chart. */
export function NodeScreen({ title, saveTitle, canSave, isBusy, submit, children }: NodeScreenProps) {
  const navigation = useNavigation<AppNavigation>();
  return (
    <ScreenContainer
      navigation={navigation}
      title={title}
      footer={
        <View style={{ padding: 16 }}>
          <DialogButtons
            saveTitle={saveTitle}
            deactive={!canSave}
            isSaving={isBusy}
            onSave={submit}
            onCancel={() => navigation.goBack()}
          />
        </View>
      }
    >
      {children}
    </ScreenContainer>
  );
}
