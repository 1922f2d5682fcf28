import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import type { BusinessInvitation, Company } from '@/core/stores/types';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BusinessRoutes } from '@/features/business/businessRoutes';
import { inviterOf } from '@/features/business/shared/contacts';
import { BusinessLogo } from '@/features/business/shared/BusinessLogo';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Palette } from '@/ui/look/Palette';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';

export type BusinessCardItem = (BusinessInvitation & { isInvite: true }) | (Company & { isInvite?: undefined });

export const toInvitationCards = (invitations: BusinessInvitation[]): BusinessCardItem[] =>
  invitations.map((invitation) => ({ ...invitation, isInvite: true }));

/** What the invitation cards do; both take the invitation's id. */
export interface InvitationAnswers {
  handleAccept: (id: string) => void;
  handleReject: (id: string) => void;
  /** An answer is on its way. */
  isAnsweringInvite: boolean;
}

interface BusinessCarouselCardProps extends InvitationAnswers {
  businessData: BusinessCardItem;
}

/** An invitation to be answered, or the selected business. */
export const BusinessCarouselCard = observer(function BusinessCarouselCard({
  businessData: item,
  handleAccept,
  handleReject,
  isAnsweringInvite,
}: BusinessCarouselCardProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<BusinessRoutes>>();
  const name = item.isInvite ? item.companyName : item.name;
  const role = businessStore.getRoleByBusinessId(businessStore.selectedBusinessId);
  const text = { fontSize: 12, color: Palette.neutralWhite };
  return (
    <View style={{ flex: 1, justifyContent: 'space-around', padding: 12 }}>
      {/* Where the logo stands is where owners look for a way to change it. */}
      <Pressable
        accessibilityRole={item.isInvite ? undefined : 'button'}
        disabled={item.isInvite}
        onPress={() => navigation.navigate('BusinessInformationScreen')}
        style={({ pressed }) => ({ flexDirection: 'row', alignItems: 'center', gap: 16, opacity: pressed ? 0.5 : 1 })}
      >
        <BusinessLogo name={name} logoUrl={item.isInvite ? '' : item.logoUrl} size={80} style={{ borderRadius: 8 }} />
        <View style={{ flex: 1, gap: item.isInvite ? 0 : 4 }}>
          <AppText numberOfLines={1} style={{ ...text, fontSize: 16, fontWeight: '700' }}>
            {name}
          </AppText>
          {item.isInvite ? (
            <>
              <AppText style={text}>{t('WANT_YOU_TO_JOIN')}</AppText>
              <AppText numberOfLines={2} style={text}>{`${t('FROM')} ${inviterOf(item)}`}</AppText>
              <AppText style={{ ...text, color: Palette.primary }}>{`${t('role')}: ${t(item.role)}`}</AppText>
            </>
          ) : (
            // Two texts, so that a long name is cut at its end, also in another script.
            <View style={{ flexDirection: 'row', gap: 4 }}>
              <AppText style={{ ...text, flexShrink: 0 }}>
                {userAccountStore.fullname ? `${t(role)} -` : t(role)}
              </AppText>
              <AppText numberOfLines={1} style={{ ...text, flexShrink: 1 }}>
                {userAccountStore.fullname}
              </AppText>
            </View>
          )}
        </View>
      </Pressable>
      {item.isInvite ? (
        <ButtonRow>
          <SecondaryButton
            title={t('reject')}
            isLoading={isAnsweringInvite}
            onPress={() => handleReject(item._id)}
            style={{ borderColor: Palette.error }}
          />
          <PrimaryButton
            title={t('accept')}
            isLoading={isAnsweringInvite}
            onPress={() => handleAccept(item._id)}
            style={{ backgroundColor: Palette.primary }}
            titleStyle={{ color: Palette.neutralDarkest }}
          />
        </ButtonRow>
      ) : null}
    </View>
  );
});
