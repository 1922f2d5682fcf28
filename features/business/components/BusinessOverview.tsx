import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { settings } from '@/app/settings';
import { preferencesStore } from '@/app/stores/preferences';
import { userAccountStore } from '@/app/stores/userAccount';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { useIsBusinessOwner } from '@/features/business/shared/companyDetails';
import { AppIcon, type IconName } from '@/ui/AppIcon';
import { AppText } from '@/ui/AppText';
import { Card } from '@/ui/Card';
import { IconButton } from '@/ui/IconButton';
import type { AppNavigation } from '@/ui/pageNavigation';
import { ToastItAlert } from '@/ui/toasts';
import { VideoPlayer } from '@/ui/VideoPlayer';
import { BusinessTopSection } from './BusinessTopSection';

interface BusinessOverviewProps {
  onAcceptInvite: (id: string) => void;
  onRejectInvite: (id: string) => void;
  isAnsweringInvite: boolean;
}

/** The selected business, and the ways to its pages. */
export const BusinessOverview = observer(function BusinessOverview(props: BusinessOverviewProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const isOwner = useIsBusinessOwner(({ message }) => ToastItAlert(t(message)));
  return (
    <View style={{ flexGrow: 1, backgroundColor: preferencesStore.NEWCOLORS.major }}>
      <BusinessTopSection {...props} />
      <View style={{ padding: 16, gap: 16 }}>
        {userAccountStore.showBusinessVideo ? <IntroductoryVideo /> : null}
        <Entry
          icon="info"
          title={t('BUSINESS_INFORMATION')}
          onPress={() => navigation.navigate('BusinessInformationScreen')}
        />
        <Entry
          icon="settings"
          title={t('BUSINESS_SETTINGS')}
          onPress={() => navigation.navigate('BusinessSettingsScreen', { isOwner })}
        />
        <Entry icon="integration" title={t('INTEGRATIONS')} onPress={() => navigation.navigate('IntegrationScreen')} />
      </View>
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
          onPress={() => userAccountStore.updateShowBusinessVideo(false)}
        />
      </View>
      <VideoPlayer videoUrl={`${settings.staticFilesUrl}/vids/in-app-9.mp4`} aspectRatio={16 / 9} />
    </Card>
  );
});

interface EntryProps {
  icon: IconName;
  title: string;
  onPress: () => void;
}

const Entry = observer(function Entry({ icon, title, onPress }: EntryProps) {
  const { NEWCOLORS } = preferencesStore;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => ({
        minHeight: 56,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 16,
        paddingHorizontal: 16,
        borderWidth: 1,
        borderRadius: 16,
        borderColor: NEWCOLORS.border,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <AppIcon name={icon} size={24} />
      <AppText style={{ flex: 1, fontSize: 14 }}>{title}</AppText>
      <AppIcon name={userAccountStore.selectedLangDir === 'rtl' ? 'chevron-left' : 'chevron-right'} size={16} />
    </Pressable>
  );
});
