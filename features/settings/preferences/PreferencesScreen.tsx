import { useCallback, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { canUseBiometrics } from '@/core/platform/biometrics';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useCompanyLanguages } from '@/features/business/shared/useCompanyLanguages';
import { CompactDropdown } from '@/ui/choices/CompactDropdown';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { SimpleScreenContainer } from '@/ui/pages/frames/SimpleScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { Loading } from '@/ui/waiting/Loading';
import { PreferenceRow } from './PreferenceRow';
import { Switch } from '@/ui/choices/Switch';
import { RestartDialog } from './RestartDialog';
import { usePreferenceChanges } from './usePreferenceChanges';

/** What the user sets about the app itself: how it opens, its theme and its language. */
export default observer(function PreferencesScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { useBiometrics, isDarkmode } = preferencesStore;
  const { availableLanguages } = businessStore;
  const languages = useCompanyLanguages(true);
  // Undefined until the device has told.
  const [hasBiometrics, setHasBiometrics] = useState<boolean>();
  const { changing, isBusy, mustRestart, handleThemeChange, handleLanguageChange } = usePreferenceChanges();
  useFocusEffect(
    useCallback(() => {
      void canUseBiometrics().then(setHasBiometrics);
    }, []),
  );

  const selected = availableLanguages.findIndex(({ lang }) => lang === userAccountStore.selectedLang);
  return (
    <SimpleScreenContainer navigation={navigation} title={t('preferences')}>
      {hasBiometrics === undefined || languages.isLoading ? (
        <Loading />
      ) : (
        <View style={{ padding: 16, gap: 8 }}>
          {hasBiometrics ? (
            <PreferenceRow icon="biometrics" title={t('useBiometrics')} description={t('biometricsDescription')}>
              <Switch
                label={t('useBiometrics')}
                isOn={useBiometrics}
                onChange={(isOn) => preferencesStore.updateUseBiometrics(isOn)}
              />
            </PreferenceRow>
          ) : null}
          <PreferenceRow
            icon="night-mode"
            title={t('darkMode')}
            description={t('darkModeDescription')}
            isSaving={changing === 'theme'}
            isLocked={isBusy}
          >
            <Switch label={t('darkMode')} isOn={isDarkmode} onChange={(isDark) => void handleThemeChange(isDark)} />
          </PreferenceRow>
          <PreferenceRow
            icon="language"
            title={t('appLanguage')}
            description={t('appLanguageDescription')}
            isSaving={changing === 'language'}
            isLocked={isBusy}
          >
            {availableLanguages.length > 0 ? (
              <CompactDropdown
                items={availableLanguages.map(({ name }) => name)}
                defaultValueByIndex={Math.max(selected, 0)}
                handleSelect={handleLanguageChange}
                label={t('appLanguage')}
              />
            ) : null}
          </PreferenceRow>
          {languages.error && availableLanguages.length === 0 ? (
            <LoadFailed isInset failure={languages.error.message} onRetry={() => void languages.refetch()} />
          ) : null}
        </View>
      )}
      {mustRestart ? <RestartDialog /> : null}
    </SimpleScreenContainer>
  );
});
