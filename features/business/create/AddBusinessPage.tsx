import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { KeyboardAwareScrollView } from '@/core/platform/keyboard';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import type { BusinessStackParams } from '@/features/business/businessRoutes';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { GreenPage } from './GreenPage';

interface AddBusinessPageProps {
  isFromModal: boolean | undefined;
  children: ReactNode;
  footer?: ReactNode;
}

/** Where the steps of adding a business lead when they end. The list takes their place: no way leads back into them. */
export function useLeaveSteps(isFromModal: boolean | undefined) {
  const navigation = useNavigation<StackNavigation<BusinessStackParams>>();
  return () => {
    if (isFromModal) navigation.navigate('Tabs');
    else navigation.reset({ index: 0, routes: [{ name: 'BusinessListScreen' }] });
  };
}

/** The frame of each step of adding a business. */
export const AddBusinessPage = observer(function AddBusinessPage({
  isFromModal,
  children,
  footer,
}: AddBusinessPageProps) {
  const { t } = useTranslation();
  const leave = useLeaveSteps(isFromModal);
  return (
    <GreenPage
      title={t('BUSINESS_CREATE')}
      action={
        <TextButton title={t('CANCEL')} titleStyle={{ color: preferencesStore.NEWCOLORS.errorRed }} onPress={leave} />
      }
    >
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ flexGrow: 1, padding: 16 }}>
        {children}
      </KeyboardAwareScrollView>
      {footer}
    </GreenPage>
  );
});
