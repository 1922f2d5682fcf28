import type { ReactNode } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

interface ChoicePageProps {
  /** Already translated. */
  title: string;
  canChoose: boolean;
  onChoose: () => void;
  /** Scrolls by itself. */
  children: ReactNode;
}

/** Chooses something for a form, which stays as it is when the page is left. */
export const ChoicePage = observer(function ChoicePage({ title, canChoose, onChoose, children }: ChoicePageProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  return (
    <ScreenContainer
      navigation={navigation}
      title={title}
      noBack
      hasFlatlist
      footer={
        <View style={{ padding: 16 }}>
          <DialogButtons
            onCancel={() => navigation.goBack()}
            onSave={onChoose}
            saveTitle={t('OK')}
            deactive={!canChoose}
          />
        </View>
      }
    >
      {children}
    </ScreenContainer>
  );
});
