import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { bankSession } from '@/session/bankSession';
import { TextButton } from '@/ui/buttons/TextButton';
import { AppText } from '@/ui/text/AppText';
import { useBusy } from '@/ui/waiting/useBusy';
import { disconnectAllBanks, mayDisconnect } from './disconnectBank';

/** For a business with several bank accounts: the app works with one, and nobody but the user knows which it is to be. */
export const DisconnectAccountsScreen = observer(function DisconnectAccountsScreen({ reload }: { reload: () => void }) {
  const { t } = useTranslation();
  const { major, errorRed } = preferencesStore.NEWCOLORS;
  const disconnecting = useBusy();
  const handleDisconnectAll = () =>
    disconnecting.run(async () => {
      await disconnectAllBanks();
      reload();
    });
  return (
    <View style={{ flex: 1, justifyContent: 'center', gap: 24, padding: 24, backgroundColor: major }}>
      <AppText style={{ fontSize: 14, textAlign: 'center' }}>
        {t('YOU_HAVE_CONNECTED_MULTIPLE_BANK_ACCOUNTS_TO_THIS_BUSINESS')}
      </AppText>
      {bankSession.state.bankAccounts.some(mayDisconnect) ? (
        <TextButton
          title={t('DISCONNECT_ALL_BANK_ACCOUNTS')}
          titleStyle={{ color: errorRed }}
          onPress={() => void handleDisconnectAll()}
        />
      ) : null}
    </View>
  );
});
