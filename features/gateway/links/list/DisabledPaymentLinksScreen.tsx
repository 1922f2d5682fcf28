/*
 * Puts the selected terminal's switched-off links on a page of their own. The list does its own
 * loading, so the screen only supplies the title and the navigation, and hasFlatlist tells the
 * frame what it holds.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { DisabledPaymentLinksList } from './PaymentLinksList';

export default function DisabledPaymentLinksScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  return (
    <ScreenContainer navigation={navigation} title={t('DISABLED_PAYMENT_LINKS')} hasFlatlist>
      <DisabledPaymentLinksList />
    </ScreenContainer>
  );
}
