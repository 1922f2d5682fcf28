import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { userAccountStore } from '@/app/stores/userAccount';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { AppIcon } from '@/ui/AppIcon';
import { AppText } from '@/ui/AppText';
import type { AppNavigation } from '@/ui/pageNavigation';
import { Palette } from '@/ui/Palette';

const badge = { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' } as const;

/** Leads to the invitations that the user has not answered yet. */
export const BusinessInvitesBanner = observer(function BusinessInvitesBanner({
  navigation,
}: {
  navigation: AppNavigation;
}) {
  const { t } = useTranslation();
  const count = userAccountStore.businessInviteList?.length;
  if (!count) return null;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => navigation.navigate('BusinessStack')}
      style={({ pressed }) => ({
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        marginHorizontal: 16,
        padding: 16,
        borderRadius: 20,
        backgroundColor: Palette.primary,
        opacity: pressed ? 0.7 : 1,
      })}
    >
      <View aria-hidden style={{ flexDirection: 'row' }}>
        <View style={[badge, { backgroundColor: Palette.neutralDarkest }]}>
          <AppIcon name="bell" size={24} isWhite />
        </View>
        <View style={[badge, { marginStart: -9, backgroundColor: Palette.neutralWhite }]}>
          <AppIcon name="bag-fill" size={24} isBlack />
        </View>
      </View>
      <View style={{ flex: 1, gap: 4 }}>
        <AppText style={{ fontSize: 12, color: Palette.neutralDarkest }}>
          {`${count} ${t('BUSINESS_INVITES_PENDING')}`}
        </AppText>
        <AppText style={{ fontSize: 14, fontWeight: '900', color: Palette.neutralDarkest }}>
          {t('CHECK_YOUR_INVITES')}
        </AppText>
      </View>
    </Pressable>
  );
});
