import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import type { CodeFlow } from './useCodeFlow';

interface SubmitCodeButtonProps {
  flow: CodeFlow;
  title?: string;
  style?: StyleProp<ViewStyle>;
}

/** Sends the code in the boxes, for when that didn't happen by itself, or failed. */
export function SubmitCodeButton({ flow, title, style }: SubmitCodeButtonProps) {
  const { t } = useTranslation();
  return (
    <PrimaryButton
      title={title ?? t('ENTER')}
      onPress={() => void flow.submit()}
      deactive={!flow.canSubmit}
      isLoading={flow.isVerifying}
      style={style}
    />
  );
}
