import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import type { BusinessInvitation } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { InvitationAnswers } from '@/features/business/list/BusinessCarouselCard';
import { displayContact, inviterOf } from '@/features/business/shared/contacts';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Panel } from '@/ui/cards/Panel';
import { DateText } from '@/ui/dates/DateText';
import { Badge } from '@/ui/icons/Badge';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface InvitationRowProps extends Omit<InvitationAnswers, 'isAnsweringInvite'> {
  invitation: BusinessInvitation;
}

/** Who invites the user to which business, and the two answers. */
export const InvitationRow = observer(function InvitationRow({
  invitation,
  handleAccept,
  handleReject,
}: InvitationRowProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  const { _id, companyName, inviteChannel, mobile, createDate } = invitation;
  const small = { fontSize: 12, color: NEWCOLORS.neutralDarker };
  return (
    <Panel style={{ padding: 0, overflow: 'hidden' }}>
      <View style={{ flexDirection: 'row', gap: 12, padding: 16 }}>
        <Badge size={48} fill={Palette.primaryLighter}>
          <SvgIcon isBlack name="business" size={24} />
        </Badge>
        <View style={{ flex: 1, gap: 4 }}>
          <AppText numberOfLines={2} style={{ fontSize: 16, fontWeight: '700' }}>
            {companyName}
          </AppText>
          {inviteChannel === 'SMS' && mobile ? (
            <AppText style={small}>{leftToRightText(displayContact({ mobile }))}</AppText>
          ) : null}
          <AppText style={{ fontSize: 14 }}>{t('WANTS_TO_WORK_WITH_YOU')}</AppText>
          <DateText value={createDate} style={small} />
        </View>
      </View>
      <View
        style={{
          flexDirection: 'row',
          gap: 8,
          paddingHorizontal: 16,
          paddingVertical: 8,
          backgroundColor: NEWCOLORS.neutralBody,
        }}
      >
        <AppText style={small}>{t('FROM')}</AppText>
        <AppText style={{ flex: 1, fontSize: 12, fontWeight: '500' }}>{inviterOf(invitation)}</AppText>
      </View>
      <ButtonRow style={{ padding: 16 }}>
        <SecondaryButton
          title={t('reject')}
          onPress={() => handleReject(_id)}
          style={{ borderColor: NEWCOLORS.errorRed }}
        />
        <PrimaryButton title={t('accept')} onPress={() => handleAccept(_id)} />
      </ButtonRow>
    </Panel>
  );
});
