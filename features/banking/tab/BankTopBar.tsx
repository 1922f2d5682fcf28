import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { selectedBankProperties } from '@/session/BankContext';
import { IconButton } from '@/ui/buttons/IconButton';
import { ReloadButton } from '@/ui/buttons/ReloadButton';
import { Picture } from '@/ui/look/Picture';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

const BUTTON = 40;

/** The bank's sign in the middle of the tab's bar, and at its end what can be done with the account as a whole. */
export const BankTopBar = observer(function BankTopBar({
  onManage,
}: {
  /** Left out where there is nothing to manage. */
  onManage?: () => void;
}) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { isReferralCampaignEnabled, NEWCOLORS } = preferencesStore;
  const hasSession = Boolean(businessStore.selectedBankToken);
  const place = { width: BUTTON, height: BUTTON };
  return (
    <View
      style={{
        height: 58,
        flexDirection: 'row',
        alignItems: 'center',
        paddingHorizontal: 8,
        backgroundColor: NEWCOLORS.neutralBody,
      }}
    >
      <View style={{ width: 2 * BUTTON, alignItems: 'flex-start' }}>
        <ReloadButton color={NEWCOLORS.minor} />
      </View>
      <View style={{ flex: 1, alignItems: 'center' }}>
        <Picture
          source={selectedBankProperties.icon}
          accessibilityLabel={selectedBankProperties.name}
          style={{ width: 24, height: 24 }}
        />
      </View>
      <View style={place}>
        {hasSession && isReferralCampaignEnabled ? (
          <IconButton
            icon="gift"
            label={t('BANK_CAMPAIGN')}
            onPress={() => navigation.navigate('BankingStack', { screen: 'ReferralCampaginScreen' })}
          />
        ) : null}
      </View>
      <View style={place}>
        {onManage ? <IconButton icon="settings" label={t('MANAGE_MY_BANK')} onPress={onManage} /> : null}
      </View>
    </View>
  );
});
