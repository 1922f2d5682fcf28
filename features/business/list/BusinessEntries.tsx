import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { settings } from '@/core/settings';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BusinessRoutes } from '@/features/business/businessRoutes';
import { useIsBusinessOwner } from '@/features/business/shared/companyDetails';
import { EntryRow } from '@/ui/buttons/EntryRow';
import { IconButton } from '@/ui/buttons/IconButton';
import { pressOnce } from '@/ui/look/heldPresses';
import { Card } from '@/ui/cards/Card';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { VideoPlayer } from '@/ui/video/VideoPlayer';

/** The ways to the pages of the selected business. */
export const BusinessEntries = observer(function BusinessEntries() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<BusinessRoutes>>();
  const { isOwner } = useIsBusinessOwner(({ message }) => ToastItAlert(t(message)));
  return (
    <View style={{ padding: 16, gap: 12 }}>
      {userAccountStore.showBusinessVideo ? <IntroductoryVideo /> : null}
      <EntryRow
        icon="info"
        title={t('BUSINESS_INFORMATION')}
        onPress={() => navigation.navigate('BusinessInformationScreen')}
      />
      <EntryRow
        icon="settings"
        title={t('BUSINESS_SETTINGS')}
        onPress={() => navigation.navigate('BusinessSettingsScreen', { isOwner })}
      />
      <EntryRow
        icon="payment-methods"
        title={t('MANAGE_PAYMENT_GATEWAY')}
        onPress={() => navigation.navigate('BusinessPaymentGatewaysScreen')}
      />
      <EntryRow icon="integration" title={t('INTEGRATIONS')} onPress={() => navigation.navigate('IntegrationScreen')} />
    </View>
  );
});

const IntroductoryVideo = observer(function IntroductoryVideo() {
  const { t } = useTranslation();
  return (
    <Card style={{ padding: 16, paddingTop: 8, borderRadius: 16 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', marginBottom: 8 }}>
        <AppText style={{ flex: 1, fontSize: 14, fontWeight: '700' }}>{t('GET_TO_KNOW_BUSINESS_SETTINGS')}</AppText>
        <IconButton
          icon="close"
          size={16}
          label={t('CLOSE')}
          onPress={() => pressOnce(() => userAccountStore.updateShowBusinessVideo(false))}
        />
      </View>
      <VideoPlayer videoUrl={`${settings.staticFilesUrl}/vids/in-app-9.mp4`} aspectRatio={16 / 9} />
    </Card>
  );
});
