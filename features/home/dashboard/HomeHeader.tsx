/*
 * Draws the bar at the top of the home screen: a pill with the current business, which opens the
 * drawer, and a round button to the profile. Names, logo and avatar are read from the stores
 * during rendering, so the observers redraw when these change. The header also fetches a missing
 * avatar itself, at mount and again whenever the connection returns.
 */
import { useEffect } from 'react';
import { observer } from 'mobx-react-lite';
import { onlineManager } from '@tanstack/react-query';
import { Pressable, View } from 'react-native';
import { moreIcons } from '@/assets/newIcons';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { refreshAvatar } from '@/features/account/shared/refreshAvatar';
import { sessionKnown } from '@/session/startupCheck';
import { AppIcon } from '@/ui/icons/AppIcon';
import { IconDrawing } from '@/ui/icons/IconDrawing';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { openDrawer, type AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { initialOf } from '@/ui/text/initialOf';

/**
 * Shared by the badge, the profile button and the pictures inside them, so that the pictures fill
 * their circles exactly. Half of it, 22, is the radius.
 */
const CIRCLE = 44;
const circle = {
  width: CIRCLE,
  height: CIRCLE,
  borderRadius: CIRCLE / 2,
  alignItems: 'center',
  justifyContent: 'center',
  overflow: 'hidden',
} as const;

/** The business that the user works in, which opens the drawer, and the way to the profile. */
export const HomeHeader = observer(function HomeHeader({ navigation }: { navigation: AppNavigation }) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  const { avatarBase64 } = userAccountStore;
  const { businessData, selectedBusinessData } = businessStore;

  // Runs once per mount. The returned function ends the subscription, without which an unmounted
  // header would go on reacting to the connection.
  useEffect(() => {
    // Reads the avatar from the store at each call instead of using the rendered value, which the
    // effect would keep from the first render. An avatar that has arrived meanwhile therefore
    // stops further requests. The refresh waits for sessionKnown.
    const load = () => {
      if (!userAccountStore.avatarBase64) void sessionKnown().then(refreshAvatar);
    };
    // The subscription reports later changes only, so the first attempt has to be made here.
    load();
    return onlineManager.subscribe((isOnline) => isOnline && load());
  }, []);

  // Uses || so that an empty name also falls through to the first business in the list. Optional
  // access covers a user with no business.
  const businessName = selectedBusinessData?.name || businessData[0]?.name;
  // The general title serves the visible text and the label. The badge gets businessName instead,
  // so without a business it shows an icon and not the title's first letter.
  const name = businessName || t('MY_BUSINESSES');
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        gap: 16,
        paddingHorizontal: 16,
        paddingVertical: 8,
        backgroundColor: NEWCOLORS.major,
      }}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${name} – ${t('menu')}`}
        onPress={() => openDrawer(navigation)}
        style={({ pressed }) => ({
          flexShrink: 1,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 8,
          padding: 2,
          paddingEnd: 12,
          borderRadius: CIRCLE,
          backgroundColor: NEWCOLORS.backgroundGray,
          opacity: pressed ? 0.6 : 1,
        })}
      >
        <BusinessBadge name={businessName} />
        <AppText numberOfLines={1} style={{ flexShrink: 1, fontSize: 12, fontWeight: '500' }}>
          {name}
        </AppText>
        <AppIcon name="chevron-down" size={16} />
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('PROFILE_INFO')}
        onPress={() => navigation.navigate('ProfileStack', { screen: 'ProfileScreen' })}
        style={({ pressed }) => [circle, { backgroundColor: NEWCOLORS.backgroundGray, opacity: pressed ? 0.6 : 1 }]}
      >
        {avatarBase64 ? (
          <Picture source={avatarBase64} contentFit="cover" style={{ width: CIRCLE, height: CIRCLE }} />
        ) : (
          <IconDrawing picture={moreIcons.profile} size={24} colour={NEWCOLORS.primary} />
        )}
      </Pressable>
    </View>
  );
});

/** The business's logo or first letter. */
const BusinessBadge = observer(function BusinessBadge({ name }: { name?: string }) {
  const { NEWCOLORS } = preferencesStore;
  // Decides the colours as well: with a logo address the ground is white and the letter dark,
  // without one the letter takes the minor colour on the major one.
  const logo = businessStore.selectedBusinessData?.logoUrl;
  const initial = (
    <AppText style={{ fontSize: 24, fontWeight: '900', color: logo ? Palette.neutralDarkest : NEWCOLORS.minor }}>
      {initialOf(name)}
    </AppText>
  );
  return (
    <View aria-hidden style={[circle, { backgroundColor: logo ? Palette.neutralWhite : NEWCOLORS.major }]}>
      <Picture
        source={logo}
        cachePolicy="disk"
        contentFit="contain"
        fallback={name ? initial : <AppIcon name="business" size={24} />}
        style={{ width: CIRCLE, height: CIRCLE }}
      />
    </View>
  );
});
