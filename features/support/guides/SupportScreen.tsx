import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { RulesPanel } from '@/features/settings/shared/RulesPanel';
import type { SupportStackRoutes } from '@/features/support/SupportStack';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Palette } from '@/ui/look/Palette';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { TabStrip } from '@/ui/tabs/TabStrip';
import { FAQ } from './FAQ';

/** The guides and the rules, and the way to the support team. */
export default observer(function SupportScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<SupportStackRoutes>>();
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  const [tab, setTab] = useState<'guides' | 'rules'>('guides');
  return (
    <ScreenContainer
      hasFlatlist
      navigation={navigation}
      title={t('support')}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton title={t('CHAT_WITH_SUPPORT')} onPress={() => navigation.navigate('GoftinoScreen')} />
        </View>
      }
    >
      <TabStrip
        tabs={[
          { name: 'guides', label: t('FAQ') },
          { name: 'rules', label: t('safetyNPrivacy') },
        ]}
        activeName={tab}
        onSelect={setTab}
        indicatorStyle={{ backgroundColor: isDarkmode ? Palette.primary : NEWCOLORS.minor }}
      />
      {tab === 'guides' ? <FAQ /> : <RulesPanel />}
    </ScreenContainer>
  );
});
