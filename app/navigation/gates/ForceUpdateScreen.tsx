import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { updateApp } from '@/core/platform/updateApp';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Picture } from '@/ui/look/Picture';
import { MAX_WIDTH } from '@/ui/look/layout';
import { AppText } from '@/ui/text/AppText';

/** Shown until the app has been updated and started again. */
export const ForceUpdateScreen = observer(function ForceUpdateScreen() {
  const { t } = useTranslation();
  return (
    <View
      style={{
        flex: 1,
        alignItems: 'center',
        justifyContent: 'center',
        padding: 16,
        backgroundColor: preferencesStore.NEWCOLORS.major,
      }}
    >
      <Picture
        source={require('@/assets/images/UpdateAvailable.svg')}
        contentFit="contain"
        style={{ width: MAX_WIDTH / 3, height: MAX_WIDTH / 3, marginBottom: 30 }}
      />
      <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '500', marginBottom: 20 }}>
        {t('UPDATE_AVAILABLE_TITLE')}
      </AppText>
      <AppText style={{ textAlign: 'center' }}>{t('UPDATE_AVAILABLE_DESCRIPTION')}</AppText>
      <PrimaryButton title={t('UPDATE_NOW')} onPress={updateApp} style={{ marginTop: 30 }} />
    </View>
  );
});
