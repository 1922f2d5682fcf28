import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { ClubInvitation } from '@/api/customers';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { forState } from '@/core/forState';
import { IconButton } from '@/ui/buttons/IconButton';
import { Card } from '@/ui/cards/Card';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { StatePill } from '@/ui/text/StatePill';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';

interface InviteCardProps {
  invitation: ClubInvitation;
  /** Left out where the user may not delete it. */
  onDelete?: (invitation: ClubInvitation) => Promise<void>;
}

/** Who has been invited to the customer club, and what became of it. */
export const InviteCard = observer(function InviteCard({ invitation, onDelete }: InviteCardProps) {
  const { t } = useTranslation();
  const { primary, orange, minor, errorRed } = preferencesStore.NEWCOLORS;
  const { isBusy, run } = useBusy();
  const { email, status } = invitation;
  const looks: Record<ClubInvitation['status'], { text: TextKey; fill: string }> = {
    PENDING: { text: 'PENDING', fill: orange },
    ACCEPT: { text: 'CLUB_MEMBER', fill: primary },
  };
  const { text, ...look } = forState(looks, status) ?? { text: status, fill: 'transparent', ink: minor };
  return (
    <Card style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 }}>
      <View style={{ flex: 1, alignItems: 'flex-start', gap: 8 }}>
        {email ? (
          <AppText numberOfLines={1} style={{ fontSize: 14, fontWeight: '700' }}>
            {leftToRightText(email)}
          </AppText>
        ) : null}
        <StatePill isLarge text={t(text)} look={look} />
      </View>
      {!onDelete ? null : isBusy ? (
        <Loading small height={44} style={{ width: 44 }} />
      ) : (
        <IconButton
          icon="delete-circle"
          ink={errorRed}
          label={`${t('delete')} ${email}`}
          onPress={() => run(() => onDelete(invitation))}
        />
      )}
    </Card>
  );
});
