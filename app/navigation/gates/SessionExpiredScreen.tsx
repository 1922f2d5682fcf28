import { useContext } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { AuthContext } from '@/app/session/AuthContext';
import { clearLocalSession } from '@/app/session/clearLocalSession';
import { preferencesStore } from '@/app/stores/preferences';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { AppText } from '@/ui/AppText';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { SvgIcon } from '@/ui/SvgIcon';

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
