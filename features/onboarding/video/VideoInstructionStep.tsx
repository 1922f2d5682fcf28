/*
 * Shows four numbered hints and, on the next button, asks the server for a verification code for
 * this request. Only a reply that holds a code leads on through `onComplete`; otherwise a message
 * appears and the step stays open for another try.
 */
import { observer } from 'mobx-react-lite';
import { generateVideoInstruction } from '@/api/onboarding';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { StepPage } from '@/features/onboarding/StepPage';
import type { StepProps } from '@/features/onboarding/stepProps';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { RecordCard } from '@/ui/cards/RecordCard';
import { Badge } from '@/ui/icons/Badge';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';

/**
 * Translation keys in the order they are shown; the badge number is the position plus one, so
 * moving a key renumbers the hints.
 */
const hints = ['VIDEO_INSTRUCTION_1', 'VIDEO_INSTRUCTION_2', 'VIDEO_INSTRUCTION_3', 'VIDEO_INSTRUCTION_4'] as const;

/** How to make the video. It leads on with a new code, which is to be read aloud. */
export const VideoInstructionStep = observer(function VideoInstructionStep({
  requestId,
  onComplete,
  onGoBack,
}: StepProps<string>) {
  const { t } = useTranslation();
  const { neutralLighter } = preferencesStore.NEWCOLORS;
  const { isBusy, run } = useBusy();
  const handleNext = () =>
    run(async () => {
      // Asked for on each press and not kept here, so coming back to this step and going on
      // requests a code again.
      const reply = await generateVideoInstruction(requestId);
      // A successful reply without a code counts as a failure too, since the sentence to read
      // needs the code.
      const code = reply?.success && reply.data?.videoVerification?.verificationCode;
      if (code) onComplete(code);
      else ToastItAlert(t(reply?.message || 'GENERATION_FAILED'));
    });
  return (
    <StepPage
      title={t('VIDEO_INSTRUCTIONS_TITLE')}
      onGoBack={onGoBack}
      footer={<PrimaryButton title={t('NEXT')} isLoading={isBusy} onPress={() => void handleNext()} />}
    >
      {hints.map((hint, index) => (
        <RecordCard key={hint}>
          <Badge size={32} radius={8} fill={neutralLighter}>
            <AppText style={{ fontSize: 16, fontWeight: '700' }}>{index + 1}</AppText>
          </Badge>
          <AppText style={{ flex: 1, fontSize: 14, lineHeight: 24 }}>{t(hint)}</AppText>
        </RecordCard>
      ))}
    </StepPage>
  );
});
