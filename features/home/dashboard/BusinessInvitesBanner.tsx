/*
 * Shows a card with the number of open business invitations, and navigates to the business pages
 * when it is pressed. The number comes from the account store during rendering, and the observer
 * wrapper redraws the card when the observed list changes.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { NoticeCard } from './NoticeCard';

/**
 * The radius is half the side, which makes a circle. Two of them overlap by 9, so the pair is 48 +
 * 48 - 9 = 87 wide.
 */
const badge = { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' } as const;

/** Leads to the invitations that the user has not answered yet. */
export const BusinessInvitesBanner = observer(function BusinessInvitesBanner({
  navigation,
}: {
  navigation: AppNavigation;
}) {
  const { t } = useTranslation();
  // A missing list gives undefined and an empty one gives 0; both hide the card.
  const count = userAccountStore.businessInviteList?.length;
  if (!count) return null;
  return (
    <NoticeCard
      icon={
        <View aria-hidden style={{ flexDirection: 'row' }}>
          <View style={[badge, { backgroundColor: Palette.neutralDarkest }]}>
            <AppIcon name="bell" size={24} isWhite />
          </View>
          <View style={[badge, { marginStart: -9, backgroundColor: Palette.neutralWhite }]}>
            <AppIcon name="bag-fill" size={24} isBlack />
          </View>
        </View>
      }
      text={`${count} ${t('BUSINESS_INVITES_PENDING')}`}
      action={t('CHECK_YOUR_INVITES')}
      backgroundColor={Palette.primary}
      onPress={() => navigation.navigate('BusinessStack')}
    />
  );
});
