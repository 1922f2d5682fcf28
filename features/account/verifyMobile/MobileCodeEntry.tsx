import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CodeEntry } from '@/features/account/shared/oneTimeCode/CodeEntry';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import type { MobileCode } from './useMobileCode';

/** The number that the code went to, with the way back to the form, and the boxes for the code. */
export function MobileCodeEntry({ code: { flow, mobile } }: { code: MobileCode }) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  return (
    <CodeEntry flow={flow} target={mobile} onEdit={() => navigation.goBack()} hint={t('ENTER_CODE_SENT_TO_MOBILE')} />
  );
}
