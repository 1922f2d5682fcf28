/*
 * Draws one account as a radio option: picture or initials, name, masked e-mail and, where there
 * are any, its businesses as small labels. It holds no state of its own. The parent says through
 * `isSelected` whether this card is the chosen one and learns of a tap through `onPress`, so
 * keeping a single choice among several cards is the parent's task.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { ReconcileCandidate } from '@/api/account';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';
import { initialsFromName } from './initialsFromName';

/**
 * Gives the badge and the picture in it the same side, so that the picture fills the badge to its
 * edges.
 */
const AVATAR = 44;

interface CandidateCardProps {
  candidate: ReconcileCandidate;
  /**
   * Sets the border, its colour, the check mark and what a screen reader hears, so that these
   * can't disagree.
   */
  isSelected: boolean;
  onPress: () => void;
}

/** One of the accounts that share a mobile number. */
export const CandidateCard = observer(function CandidateCard({ candidate, isSelected, onPress }: CandidateCardProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  // `fullname` must be a string, as it is trimmed below. `companies` may be missing or empty, and
  // then its heading goes too. A business without a name shows its id, and one without a role
  // shows no dash.
  const { fullname, maskedEmail, avatarUrl, companies } = candidate;
  // Border and padding add up to the same on each side: 2 + 15 = 17 when selected, 1 + 16 = 17
  // when not.
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={{
        // The thicker border takes its room from the inside, so that nothing moves.
        padding: isSelected ? 15 : 16,
        borderWidth: isSelected ? 2 : 1,
        borderRadius: 16,
        borderColor: isSelected ? NEWCOLORS.primary : NEWCOLORS.border,
        gap: 12,
      }}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <Badge size={AVATAR} fill={Palette.primaryLighter} style={{ overflow: 'hidden' }}>
          <Picture
            source={avatarUrl}
            contentFit="cover"
            fallback={
              <AppText style={{ fontSize: 14, fontWeight: '700', color: Palette.neutralDarkest }}>
                {initialsFromName(fullname)}
              </AppText>
            }
            style={{ width: AVATAR, height: AVATAR }}
          />
        </Badge>
        <View style={{ flex: 1, gap: 2 }}>
          <AppText numberOfLines={1} style={{ fontSize: 14, fontWeight: '700' }}>
            {fullname.trim()}
          </AppText>
          <AppText numberOfLines={1} style={{ fontSize: 12, color: NEWCOLORS.darkGray }}>
            {maskedEmail}
          </AppText>
        </View>
        {isSelected ? <AppIcon name="check-circle" size={24} style={{ alignSelf: 'flex-start' }} /> : null}
      </View>
      {companies?.length ? (
        <View style={{ gap: 8 }}>
          <AppText style={{ fontSize: 12, color: NEWCOLORS.darkGray }}>{t('BUSINESSES')}</AppText>
          <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
            {companies.map(({ companyId, name, role }) => (
              <View
                key={companyId}
                style={{
                  paddingVertical: 4,
                  paddingHorizontal: 10,
                  borderRadius: 12,
                  backgroundColor: NEWCOLORS.neutralBody,
                }}
              >
                <AppText style={{ fontSize: 12 }}>
                  {name || companyId}
                  {role ? ` - ${t(role)}` : ''}
                </AppText>
              </View>
            ))}
          </View>
        </View>
      ) : null}
    </Pressable>
  );
});
