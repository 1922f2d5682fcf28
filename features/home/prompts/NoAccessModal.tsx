import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PromptSheet, type PromptModalProps } from './PromptSheet';

/** Tells the user that their role doesn't open what they pressed. */
export const NoAccessModal = observer(function NoAccessModal(props: PromptModalProps) {
  const { t } = useTranslation();
  return (
    <PromptSheet
      {...props}
      modalHeight="25%"
      title={t('NO_ACCESS')}
      text={t('notAuthorized')}
      buttonTitle={t('GOT_IT')}
      onPress={() => props.setIsModalVisible(false)}
    />
  );
});
