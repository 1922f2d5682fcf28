import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { Pressable, useWindowDimensions, View } from 'react-native';
import { copyText } from '@/core/platform/copyText';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { logEvent } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { shareMessage } from '@/ui/files/shareMessage';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Picture } from '@/ui/look/Picture';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { AppText } from '@/ui/text/AppText';
import { ToastIt } from '@/ui/toasts/toasts';
import { NumberedBoxes } from './NumberedBoxes';

/** The user's own code with which friends sign up, and what it brings. */
export const InviteScreen = observer(function InviteScreen() {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const { referralCode } = userAccountStore;
  const pictureSize = Math.max(width * 0.52, 200);

  const copyCode = async () => {
    if (await copyText(referralCode)) ToastIt(t('codeCopied'));
  };
  const share = async () => {
    const message = [
      t('PELORA_REFERRAL_SHARE_TEXT_P1'),
      t('PELORA_REFERRAL_SHARE_TEXT_P2'),
      t('PELORA_REFERRAL_SHARE_TEXT_P3'),
      t('PELORA_REFERRAL_SHARE_TEXT_P4'),
      t('PELORA_REFERRAL_LANDING_INSTRUCTION'),
      t('PELORA_REFERRAL_LANDING_URL'),
      `${t('REFERRAL_CODE')}:`,
      referralCode,
      '  ',
    ].join('\n');
    if (await shareMessage(message)) logEvent('pelora_referral_shared');
  };

  return (
    <ScreenContainer navigation={useNavigation<AppNavigation>()} title={t('PELORA_INVITE_TITLE')} style={{ gap: 24 }}>
      <View style={{ alignItems: 'center', gap: 8 }}>
        <Picture
          source={require('@/assets/images/invite-screen.svg')}
          contentFit="contain"
          aria-hidden
          style={{ width: pictureSize, height: pictureSize }}
        />
        <AppText accessibilityRole="header" style={{ fontSize: 20, fontWeight: '900', textAlign: 'center' }}>
          {t('REFERRAL_SUBHEADING_1')}
        </AppText>
        <AppText style={{ fontSize: 16, fontWeight: '700', textAlign: 'center' }}>{t('REFERRAL_SUBHEADING_2')}</AppText>
        <AppText style={{ fontSize: 14, lineHeight: 24, textAlign: 'center' }}>{t('REFERRAL_DESCRIPTION')}</AppText>
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${t('COPY')}: ${t('REFERRAL_CODE')} ${referralCode}`}
        onPress={() => void copyCode()}
        style={({ pressed }) => ({
          minHeight: 56,
          flexDirection: 'row',
          alignItems: 'center',
          paddingStart: 44,
          paddingEnd: 20,
          borderWidth: 1,
          borderRadius: 28,
          borderStyle: 'dashed',
          borderColor: preferencesStore.NEWCOLORS.primary,
          opacity: pressed ? 0.6 : 1,
        })}
      >
        <AppText style={{ flex: 1, fontSize: 18, fontWeight: '900', textAlign: 'center', writingDirection: 'ltr' }}>
          {referralCode}
        </AppText>
        <AppIcon name="copy-outline" />
      </Pressable>
      <NumberedBoxes
        title={t('GIFT_HOW_TO')}
        texts={[t('GIFT_HOW_TO_1'), t('GIFT_HOW_TO_2'), t('GIFT_HOW_TO_3_NEW')]}
      />
      <PrimaryButton title={t('PELORA_INVITE_TITLE')} onPress={() => void share()} />
      <NumberedBoxes
        title={t('ADDITONAL_DESCRIPTION')}
        texts={[
          t('GIFT_CONDITIONS_1'),
          t('GIFT_CONDITIONS_2'),
          t('GIFT_CONDITIONS_3'),
          t('GIFT_CONDITIONS_4'),
          t('GIFT_CONDITIONS_5'),
          t('GIFT_CONDITIONS_6_NEW'),
          t('GIFT_CONDITIONS_7'),
        ]}
      />
    </ScreenContainer>
  );
});
