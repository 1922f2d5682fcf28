/*
 * Offers an app update in a prompt sheet whose visibility belongs to the caller. Nothing is stored
 * here: closing the sheet and choosing another time share one handler, which reports false through
 * the caller's setter. The main button just runs openStorePage and does not itself ask for the
 * sheet to be hidden.
 */
import { observer } from 'mobx-react-lite';
import { Image } from 'expo-image';
import { openStorePage } from '@/app/platform/storePage';
import { preferencesStore } from '@/app/stores/preferences';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { MAX_WIDTH } from '@/ui/layout';
import { TextButton } from '@/ui/TextButton';
import { PromptSheet } from './PromptSheet';

/**
 * Shared with VerifyMobileModal, which extends it, so a change here reaches both prompts.
 */
export interface PromptModalProps {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
}

/** Offers the version that the store has. */
export const UpdateAvailableModal = observer(function UpdateAvailableModal({
  isModalVisible,
  setIsModalVisible,
}: PromptModalProps) {
  const { t } = useTranslation();
  // The caller has to pass the new value back as isModalVisible before the sheet disappears.
  const close = () => setIsModalVisible(false);
  return (
    <PromptSheet
      isModalVisible={isModalVisible}
      onModalClose={close}
      modalHeight="20%"
      picture={
        <Image
          accessibilityLabel=""
          source={require('@/assets/images/UpdateAvailable.svg')}
          contentFit="contain"
          style={{ width: MAX_WIDTH / 3, height: MAX_WIDTH / 3, marginBottom: 24 }}
        />
      }
      title={t('UPDATE_AVAILABLE_TITLE')}
      text={t('UPDATE_AVAILABLE_DESCRIPTION')}
      buttonTitle={t('UPDATE_NOW')}
      onPress={openStorePage}
    >
      <TextButton
        title={t('ANOTHER_TIME')}
        onPress={close}
        style={{ marginTop: 8, paddingHorizontal: 24 }}
        titleStyle={{ fontSize: 14, color: preferencesStore.NEWCOLORS.neutralDark }}
      />
    </PromptSheet>
  );
});
