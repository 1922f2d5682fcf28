/*
 * Tells the user in one centred text that the page is closed to them, below an arrow that leads
 * back. The component gets just the navigation object as a prop and reads the businesses and the
 * colour from shared stores, so it is wrapped in `observer` to be drawn again when observable
 * values among them change.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppText } from '@/ui/text/AppText';
import { AddBusinessFirst } from './AddBusinessFirst';
import { GradientScrollPage } from './frames/GradientScrollPage';
import type { AppNavigation } from './pageNavigation';
import { ScreenFrame } from './frames/ScreenFrame';

/** Stands in the place of a screen that the user's role may not open. */
export const NotAuthorizedScreen = observer(function NotAuthorizedScreen({
  navigation,
}: {
  navigation: AppNavigation;
}) {
  // Without a single business the refusal is not drawn at all. No hook may be added below this
  // return, as it would run in some renders only.
  if (!businessStore.businessData.length) return <AddBusinessFirst isTab />;
  return (
    <ScreenFrame>
      <GradientScrollPage nokeyboard>
        <View style={{ alignItems: 'flex-start' }}>
          <IconButton
            icon={isRtl() ? 'arrow-forward' : 'arrow-back'}
            color={preferencesStore.NEWCOLORS.minor}
            label={t('BACK')}
            onPress={() => navigation.goBack()}
          />
        </View>
        <View style={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center' }}>
          <AppText style={{ fontSize: 18, fontWeight: '500', textAlign: 'center' }}>{t('notAuthorized')}</AppText>
        </View>
      </GradientScrollPage>
    </ScreenFrame>
  );
});
