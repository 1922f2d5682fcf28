/*
 * Presents the stages of opening an account and creates the request on the server, whose id it
 * hands to `onComplete`. Two buttons part the ways: the individual one needs the terms accepted
 * and starts the request, while the business one only opens a guide. Acceptance, the guide's
 * visibility and the busy flag are all local to the step, so whoever shows it learns nothing but
 * the new id or that the user wants to go back.
 */
import { useState } from 'react';
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { Linking, Pressable, ScrollView, View } from 'react-native';
import { createOnboardinRequest } from '@/api/onboarding';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { StepProps } from '@/features/onboarding/stepProps';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { BusinessDepositGuideModal } from './BusinessDepositGuideModal';

/**
 * Text keys in the order in which they are listed on the screen; each is also the React key of its
 * row, so none may occur twice.
 */
const stages = [
  'SEND_DOCUMENTS',
  'IDENTITY_VERIFICATION',
  'COMPLETE_USER_INFO',
  'CARD_INFO_RECEIVE',
  'OPEN_PELORA_INDIVIDUAL_DEPOSIT',
  'CREATE_ACCOUNT',
] as const;

/** Tells what opening an account involves, and begins the request. */
export const TermsStep = observer(function TermsStep({
  onComplete,
  onGoBack,
}: Pick<StepProps<string>, 'onComplete' | 'onGoBack'>) {
  const { t } = useTranslation();
  const { landingGreen, bottomGreen, minor } = preferencesStore.NEWCOLORS;
  // Only unlocks the individual button; it isn't sent with the request.
  const [isAccepted, setIsAccepted] = useState(false);
  // The guide is mounted only while this is true, and sets it back to false through the setter it
  // is given.
  const [isGuideShown, setIsGuideShown] = useState(false);
  const { isBusy, run } = useBusy();

  const handleCreateOnboardingRequest = () =>
    run(async () => {
      const reply = await createOnboardinRequest('PERSONAL_BANK_REGISTRATION');
      // Success alone isn't enough: the steps that follow all need the id, so a reply without one
      // is treated as a failure. `||` rather than `??` lets an empty message, like a missing one
      // or no reply at all, fall back to 'problem'.
      if (reply?.success && reply.data?._id) onComplete(reply.data._id);
      else ToastItAlert(t(reply?.message || 'problem'));
    });

  // The terms row and the buttons stand outside the scroll view, so they stay in sight however
  // long the list of stages gets. Within the row, the box and the link are pressed separately:
  // opening the rules doesn't tick the box. A failure to open the link is swallowed by the
  // `catch`, which keeps it from becoming an unhandled rejection.
  return (
    <ScreenFrame>
      <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
        <LinearGradient colors={[landingGreen, bottomGreen]} style={{ padding: 8, paddingBottom: 16 }}>
          <View style={{ alignItems: 'flex-end' }}>
            <IconButton icon="close-circle" ink={Palette.neutralDarkest} label={t('CLOSE')} onPress={onGoBack} />
          </View>
          <Picture
            source={require('@/assets/images/open-bank-account.svg')}
            contentFit="contain"
            style={{ alignSelf: 'center', width: 160, height: 160 }}
          />
        </LinearGradient>
        <View style={{ gap: 12, padding: 16 }}>
          <AppText accessibilityRole="header" style={{ fontSize: 18, fontWeight: '700', textAlign: 'center' }}>
            {t('OPENING_NEW_ACCOUNT')}
          </AppText>
          <AppText style={{ marginBottom: 8, textAlign: 'center' }}>
            {t('OPENING_NEW_ACCOUNT_TAKES_EIGHT_MINS')}
          </AppText>
          {stages.map((stage) => (
            <View key={stage} style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
              <View style={{ width: 6, height: 6, borderRadius: 3, backgroundColor: minor }} />
              <AppText style={{ flex: 1, fontSize: 14 }}>{t(stage)}</AppText>
            </View>
          ))}
        </View>
      </ScrollView>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 12 }}>
        <Pressable
          accessibilityRole="checkbox"
          accessibilityLabel={`${t('TERMS_AND_CONDITIONS')} ${t('I_HAVE_READ_AND_ACCEPTED')}`}
          aria-checked={isAccepted}
          onPress={() => setIsAccepted(!isAccepted)}
          style={{ width: 44, height: 44, alignItems: 'center', justifyContent: 'center' }}
        >
          <AppIcon name={isAccepted ? 'check-box-checked' : 'check-box-empty'} />
        </Pressable>
        <AppText style={{ flex: 1 }}>
          <AppText
            accessibilityRole="link"
            onPress={() =>
              void Linking.openURL(`${preferencesStore.websiteUrl}/open-account-rules`).catch(() => undefined)
            }
            style={{ fontWeight: '700', textDecorationLine: 'underline' }}
          >
            {t('TERMS_AND_CONDITIONS')}
          </AppText>{' '}
          {t('I_HAVE_READ_AND_ACCEPTED')}
        </AppText>
      </View>
      <ButtonRow style={{ padding: 16 }}>
        <SecondaryButton title={t('BUSINESS_DEPOSIT')} onPress={() => setIsGuideShown(true)} />
        <PrimaryButton
          title={t('INDIVIDUAL_DEPOSIT')}
          deactive={!isAccepted}
          isLoading={isBusy}
          onPress={() => void handleCreateOnboardingRequest()}
        />
      </ButtonRow>
      {isGuideShown ? <BusinessDepositGuideModal setIsModalVisible={setIsGuideShown} /> : null}
    </ScreenFrame>
  );
});
