import type { ReactNode } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

interface DestinationPageProps {
  /** Of the page, already translated. */
  heading: string;
  /** Of the destination. */
  title: string;
  setTitle: (title: string) => void;
  /** Whether all but the title is there. */
  canSave: boolean;
  isSaving: boolean;
  onSave: () => void;
  children: ReactNode;
}

/** The form of a saved destination: its title, and below that its number. */
export const DestinationPage = observer(function DestinationPage({
  heading,
  title,
  setTitle,
  canSave,
  isSaving,
  onSave,
  children,
}: DestinationPageProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  return (
    <ScreenContainer
      navigation={navigation}
      title={heading}
      footer={
        <View style={{ padding: 16 }}>
          <DialogButtons
            onCancel={() => navigation.goBack()}
            onSave={onSave}
            saveTitle={t('SAVE')}
            isSaving={isSaving}
            deactive={!canSave || !title.trim()}
          />
        </View>
      }
    >
      <FloatingLabelInput
        value={title}
        onChangeText={setTitle}
        placeholder={t('title')}
        required
        autoComplete="off"
        autoCorrect={false}
      />
      {children}
    </ScreenContainer>
  );
});
