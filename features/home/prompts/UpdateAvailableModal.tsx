/*
 * Fills PromptSheet with the offer of an update: the main button calls updateApp and leaves the
 * sheet as it is, while the second one puts the offer off by hiding it. HomePrompts decides when
 * it opens, and its close also clears the prompt, so that the offer doesn't open again on the next
 * return to the home screen.
 */
import { observer } from 'mobx-react-lite';
import { updateApp } from '@/core/platform/updateApp';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { Picture } from '@/ui/look/Picture';
import { MAX_WIDTH } from '@/ui/look/layout';
import { PromptSheet, type PromptModalProps } from './PromptSheet';

/** Offers the newest version. */
export const UpdateAvailableModal = observer(function UpdateAvailableModal(props: PromptModalProps) {
  const { t } = useTranslation();
  // The colour of the second button is read from the store during this render, which lets the
  // observer follow it.
  return (
    <PromptSheet
      {...props}
      modalHeight="20%"
      picture={
        <Picture
          source={require('@/assets/images/UpdateAvailable.svg')}
          contentFit="contain"
          style={{ width: MAX_WIDTH / 3, height: MAX_WIDTH / 3, marginBottom: 24 }}
        />
      }
      title={t('UPDATE_AVAILABLE_TITLE')}
      text={t('UPDATE_AVAILABLE_DESCRIPTION')}
      buttonTitle={t('UPDATE_NOW')}
      onPress={updateApp}
    >
      <TextButton
        title={t('ANOTHER_TIME')}
        onPress={() => props.setIsModalVisible(false)}
        style={{ marginTop: 8, paddingHorizontal: 24 }}
        titleStyle={{ fontSize: 14, color: preferencesStore.NEWCOLORS.neutralDark }}
      />
    </PromptSheet>
  );
});
