import type { ReactNode } from 'react';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/ScreenContainer';

interface NodeScreenProps {
  title: string;
  saveTitle: string;
  canSave: boolean;
  isBusy: boolean;
  submit: () => void;
  children: ReactNode;
}

/** The page of a form for a node of the chart. */
export function NodeScreen({ title, saveTitle, canSave, isBusy, submit, children }: NodeScreenProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  return (
    <ScreenContainer
      navigation={navigation}
      title={title}
      footer={
        <View style={{ flexDirection: 'row', gap: 16, padding: 16 }}>
          <SecondaryButton title={t('cancel')} onPress={() => navigation.goBack()} style={{ flex: 1 }} />
          <PrimaryButton
            title={saveTitle}
            deactive={!canSave}
            isLoading={isBusy}
            onPress={submit}
            style={{ flex: 1 }}
          />
        </View>
      }
    >
      {children}
    </ScreenContainer>
  );
}
