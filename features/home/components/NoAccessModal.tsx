import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { PromptSheet } from './PromptSheet';
import type { PromptModalProps } from './UpdateAvailableModal';

interface NoAccessModalProps extends PromptModalProps {
  /** The user closed the sheet by other means than its button. */
  onModalClose?: () => void;
}

/** Tells the user that their role doesn't open what they pressed. */
export const NoAccessModal = observer(function NoAccessModal({
  isModalVisible,
  setIsModalVisible,
  onModalClose,
}: NoAccessModalProps) {
  const { t } = useTranslation();
  return (
    <PromptSheet
      isModalVisible={isModalVisible}
      onModalClose={() => {
        onModalClose?.();
        setIsModalVisible(false);
      }}
      modalHeight="25%"
      title={t('NO_ACCESS')}
      text={t('notAuthorized')}
      buttonTitle={t('GOT_IT')}
      onPress={() => setIsModalVisible(false)}
    />
  );
});
