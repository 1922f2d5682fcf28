import { useContext } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AuthContext } from '@/session/AuthContext';
import { clearLocalSession } from '@/session/clearLocalSession';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { AppText } from '@/ui/text/AppText';

export const SessionExpiredScreen = observer(function SessionExpiredScreen() {
  const { t } = useTranslation();
  const { setIsLoggedIn } = useContext(AuthContext);
  const { NEWCOLORS } = preferencesStore;
  const signInAgain = () => {
    clearLocalSession();
    setIsLoggedIn(false);
  };
  return (
    <View style={{ flex: 1, paddingHorizontal: 16, backgroundColor: NEWCOLORS.major }}>
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
        <SvgIcon name="hourglass" size={120} color={NEWCOLORS.darkOrange} />
        <AppText
          accessibilityRole="header"
          style={{ fontSize: 22, fontWeight: '900', textAlign: 'center', marginTop: 40, marginBottom: 20 }}
        >
          {t('sessionExpired')}
        </AppText>
        <AppText style={{ fontSize: 16, fontWeight: '700', textAlign: 'center' }}>
          {t('sessionExpiredDescription')}
        </AppText>
      </View>
      <PrimaryButton
        title={t('login')}
        onPress={signInAgain}
        style={{ marginVertical: 40 }}
        titleStyle={{ color: NEWCOLORS.major, fontSize: 16, fontWeight: '900' }}
      />
    </View>
  );
});
