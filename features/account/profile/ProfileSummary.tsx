import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CoinPicture } from '@/features/account/shared/CoinPicture';
import { readableEmail } from '@/features/account/shared/contact';
import { formatPoints } from '@/features/account/shared/formatPoints';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';

const PICTURE = 96;

interface ProfileSummaryProps {
  /** Where the server keeps the picture, for as long as the app does not hold it itself. */
  avatarUrl: string;
  onPressPoints: () => void;
}

/** Who is signed in, and how many loyalty points that brought. */
export const ProfileSummary = observer(function ProfileSummary({ avatarUrl, onPressPoints }: ProfileSummaryProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  const { fullname, email, mobile, loyaltyPoint, avatarBase64 } = userAccountStore;
  const picture = avatarBase64 || avatarUrl;
  const contacts = [readableEmail(email), mobile].filter((contact) => contact.trim());
  return (
    <View style={{ alignItems: 'center', gap: 4 }}>
      <Badge size={PICTURE} fill={NEWCOLORS.neutralBody} style={{ marginBottom: 8, overflow: 'hidden' }}>
        {picture ? (
          <Picture
            source={picture}
            contentFit="cover"
            accessibilityLabel={t('PROFILE_PICTURE')}
            style={{ width: PICTURE, height: PICTURE }}
          />
        ) : (
          <AppIcon name="profile" size={48} />
        )}
      </Badge>
      {fullname.trim() ? (
        <AppText style={{ maxWidth: '100%', fontSize: 20, fontWeight: '900', textAlign: 'center' }}>{fullname}</AppText>
      ) : null}
      {contacts.map((contact) => (
        <AppText key={contact} style={{ maxWidth: '100%', fontSize: 14, textAlign: 'center', writingDirection: 'ltr' }}>
          {contact}
        </AppText>
      ))}
      <Pressable
        accessibilityRole="button"
        onPress={onPressPoints}
        style={({ pressed }) => ({
          minHeight: 44,
          marginTop: 8,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 8,
          paddingHorizontal: 16,
          borderRadius: 22,
          backgroundColor: Palette.primaryLighter,
          opacity: pressed ? 0.6 : 1,
        })}
      >
        <CoinPicture />
        <AppText style={{ fontSize: 14, fontWeight: '700', color: Palette.neutralDarkest }}>
          {formatPoints(loyaltyPoint)} {t('PELORA_POINT')}
        </AppText>
      </Pressable>
    </View>
  );
});
