import { useFeatureFlag, type FeatureFlag } from '@/core/flags';
import { t } from '@/core/translations/LanguageProvider';
import { ToastItAlert } from '@/ui/toasts/toasts';

/** Runs an action, unless a feature flag forbids it: then the user is told. */
export function useBankFeature(flag: Extract<FeatureFlag, `disable-bank-${string}`>) {
  const isOff = useFeatureFlag(flag);
  return (action: () => void) => {
    if (isOff) ToastItAlert(t('THIS_FEATURE_IS_NOT_AVAILABLE_RIGHT_NOW'));
    else action();
  };
}
