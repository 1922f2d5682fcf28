/*
 * Fills PromptSheet with a request to confirm the mobile number, whose button leads to the screen
 * for it.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { PromptSheet, type PromptModalProps } from './PromptSheet';

/** Asks for a confirmed mobile number. */
export const VerifyMobileModal = observer(function VerifyMobileModal(props: PromptModalProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  return (
    <PromptSheet
      {...props}
      modalHeight="25%"
      title={t('COMPLETE_PROFILE')}
      text={t('VERIFY_MOBILE_NUMBER_DESCRIPTION')}
      buttonTitle={t('COMPLETE_PROFILE')}
      onPress={() => {
        navigation.navigate('VerifyMobileScreen');
        // PromptSheet doesn't hide itself after its main button. In HomePrompts this call also
        // clears the prompt, so it isn't opened again when the user returns.
        props.setIsModalVisible(false);
      }}
    />
  );
});
