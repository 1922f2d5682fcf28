/*
 * Asks the user to confirm a mobile number, in a sheet that can end in two ways. Dismissal tells
 * the caller and then hides the sheet; the button navigates to the verification screen and hides
 * it.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/app/translations/LanguageProvider';
import type { AppNavigation } from '@/ui/pageNavigation';
import { PromptSheet } from './PromptSheet';
import type { PromptModalProps } from './UpdateAvailableModal';

interface VerifyMobileModalProps extends PromptModalProps {
  /** The user closed the sheet without taking the step. */
  onModalClose?: () => void;
}

/** Asks for a confirmed mobile number. */
export const VerifyMobileModal = observer(function VerifyMobileModal({
  isModalVisible,
  setIsModalVisible,
  onModalClose,
}: VerifyMobileModalProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  return (
    <PromptSheet
      isModalVisible={isModalVisible}
      onModalClose={() => {
        // Optional, so callers that need no word of a dismissal can leave it out.
        onModalClose?.();
        setIsModalVisible(false);
      }}
      modalHeight="25%"
      title={t('COMPLETE_PROFILE')}
      text={t('VERIFY_MOBILE_NUMBER_DESCRIPTION')}
      buttonTitle={t('COMPLETE_PROFILE')}
      onPress={() => {
        // This path leaves onModalClose uncalled, which lets the caller tell acceptance from
        // dismissal.
        navigation.navigate('VerifyMobileScreen');
        setIsModalVisible(false);
      }}
    />
  );
});
