import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { EmptyList } from '@/ui/lists/EmptyList';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { GradientScrollPage } from './frames/GradientScrollPage';
import { HeaderNoTab } from './frames/HeaderNoTab';
import type { AppNavigation } from './pageNavigation';
import { ScreenFrame } from './frames/ScreenFrame';

interface AddBusinessFirstProps {
  /** The page is the body of a tab: no header, and room for the tab bar. */
  isTab?: boolean;
  title?: string;
}

/** Invites a user without any business to create one; nothing for everybody else. */
export const AddBusinessFirst = observer(function AddBusinessFirst({ isTab, title = '' }: AddBusinessFirstProps) {
  const navigation = useNavigation<AppNavigation>();
  const { NEWCOLORS } = preferencesStore;
  if (businessStore.businessData.length) return null;
  return (
    <ScreenFrame>
      {isTab ? null : <HeaderNoTab navigation={navigation} title={title} />}
      <GradientScrollPage nokeyboard hasTabs={isTab} style={{ alignItems: 'center', justifyContent: 'center' }}>
        <EmptyList isFullWidth imageSource={noItemsPicture()} title={t('addBusinessFirst')} />
        <Pressable
          accessibilityRole="button"
          onPress={() => navigation.navigate('BusinessStack')}
          style={({ pressed }) => ({
            minHeight: 48,
            marginTop: 24,
            paddingHorizontal: 20,
            flexDirection: 'row',
            alignItems: 'center',
            gap: 8,
            borderRadius: 24,
            backgroundColor: NEWCOLORS.primary,
            opacity: pressed ? 0.3 : 1,
          })}
        >
          <SvgIcon name="business-add" size={24} isBlack />
          <AppText style={{ fontSize: 14, fontWeight: '700', color: Palette.neutralDarkest }}>
            {t('createFirstBusiness')}
          </AppText>
        </Pressable>
      </GradientScrollPage>
    </ScreenFrame>
  );
});
