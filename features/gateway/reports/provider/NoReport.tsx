import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { WRONG_LOGIN } from './pspReports';

interface NoReportProps {
  /** Missing where nobody has signed in yet. */
  failure?: string;
  onRetry?: () => void;
  onLogin: () => void;
}

/** Stands in the place of a report that the provider doesn't give. Another login may be all that it takes. */
export function NoReport({ failure, onRetry, onLogin }: NoReportProps) {
  const { t } = useTranslation();
  return (
    <>
      {failure ? <LoadFailed failure={failure} onRetry={failure === WRONG_LOGIN ? undefined : onRetry} /> : null}
      <View style={{ paddingHorizontal: 16 }}>
        <SecondaryButton title={t('GATEWAY_AUTHENTICATION')} onPress={onLogin} />
      </View>
    </>
  );
}
