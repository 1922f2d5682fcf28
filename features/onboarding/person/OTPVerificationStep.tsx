/*
 * Checks the code sent to a mobile number, and can let the user correct that number on the spot.
 * One flow from useCodeFlow is shared by the entry boxes, the countdown, the resend button and the
 * submit button, so they all act on the same code and the same running request. The number itself
 * belongs to the parent: an edit is reported through onMobileChange and comes back as the mobile
 * prop. Without that callback, the edit button leads back to the step before.
 */
import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { verifyOnboardingPhoneOtp } from '@/api/onboarding';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { isMobile } from '@/features/account/shared/contact';
import { MobileField } from '@/features/account/shared/MobileField';
import { CodeEntry } from '@/features/account/shared/oneTimeCode/CodeEntry';
import { CountDownCircle } from '@/features/account/shared/oneTimeCode/CountDownCircle';
import { ResendWays } from '@/features/account/shared/oneTimeCode/ResendCode';
import { SubmitCodeButton } from '@/features/account/shared/oneTimeCode/SubmitCodeButton';
import { useCodeFlow } from '@/features/account/shared/oneTimeCode/useCodeFlow';
import { sendPhoneCode } from '@/features/onboarding/phoneCode';
import type { StepProps } from '@/features/onboarding/stepProps';
import { IconButton } from '@/ui/buttons/IconButton';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';

interface OTPVerificationStepProps extends StepProps {
  /** "+98" and ten digits. */
  mobile: string;
  /** Seconds for which the code that was sent counts. */
  duration: number;
  /** Lets the user change the number here, and not only in the step before. */
  onMobileChange?: (mobile: string) => void;
}

/** Proves the mobile number by the code that was sent to it. */
export const OTPVerificationStep = observer(function OTPVerificationStep({
  requestId,
  mobile,
  duration,
  onMobileChange,
  onComplete,
  onGoBack,
}: OTPVerificationStepProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  // Undefined means that the editor is closed. An empty string would still open it, so compare
  // with undefined and not by truthiness.
  const [editedMobile, setEditedMobile] = useState<string>();
  // The prop counts seconds while the flow takes minutes: 90 becomes 1.5.
  const flow = useCodeFlow({
    verificationId: requestId,
    duration: duration / 60,
    mayBeOver: true,
    // Sends to the number in the current prop, so it suits a repeat but not a number that is still
    // being changed.
    send: () => sendPhoneCode(requestId, mobile),
    readsSms: true,
    // A refused or missing reply goes back to the flow as it is. After a success onComplete runs
    // first, and false is returned in place of the reply.
    verify: async (code) => {
      const reply = await verifyOnboardingPhoneOtp(requestId, mobile, code);
      if (!reply?.success) return reply;
      onComplete();
      // Keeps the code, which still counts if the user comes back to this step.
      return false;
    },
  });

  // Moves the proof to another number. The order counts: the new code must be sent before anything
  // changes, so a failure leaves the old number, the typed digits and the open editor as they
  // were. Confirming the same number sends nothing and just closes the editor.
  const handleConfirmMobileEdit = async (digits: string) => {
    const next = `+98${digits}`;
    if (next !== mobile) {
      // Brings its own sender, because the flow's usual one would still use the old number; the
      // parent hears of the new one only two lines further on.
      if (!(await flow.request(() => sendPhoneCode(requestId, next)))) return;
      // Digits already typed belong to the code of the former number.
      flow.emptyBoxes();
      onMobileChange?.(next);
    }
    setEditedMobile(undefined);
  };

  return (
    <ScreenContainer
      navigation={navigation}
      title={t('VERIFY_MOBILE_NUMBER')}
      backBtnNavigation={onGoBack}
      showFooterWithKeyboard
      footer={<CodeFooter flow={flow} onResend={() => void flow.request()} />}
    >
      <CodeEntry
        flow={flow}
        target={mobile}
        onEdit={onMobileChange ? () => setEditedMobile(mobile.replace(/^\+98/, '')) : onGoBack}
        editor={
          editedMobile === undefined ? undefined : (
            <MobileEditor
              first={editedMobile}
              isBusy={flow.isRequesting}
              onConfirm={(digits) => void handleConfirmMobileEdit(digits)}
            />
          )
        }
        hint={t('ENTER_CODE_SENT_TO_MOBILE')}
      />
    </ScreenContainer>
  );
});

/**
 * The type is taken from the hook, so the footer follows any change in what useCodeFlow returns.
 */
interface CodeFooterProps {
  flow: ReturnType<typeof useCodeFlow>;
  onResend: () => void;
}

/** How long the code counts, the way to another one, and the button that tries it. */
const CodeFooter = observer(function CodeFooter({ flow, onResend }: CodeFooterProps) {
  // The running request is tested first, so the spinner replaces the resend button even when the
  // countdown is over, and a second press can't ask for another code. Next comes the resend button
  // once time is up, and until then the text that asks for patience.
  const { t } = useTranslation();
  return (
    <View style={{ gap: 12, padding: 16, backgroundColor: preferencesStore.NEWCOLORS.major }}>
      <View style={{ minHeight: 64, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 }}>
        <CountDownCircle
          width={48}
          duration={flow.countdown.seconds}
          countDownKey={flow.countdown.startTime}
          onComplete={flow.endCountdown}
        />
        {flow.isRequesting ? (
          <Loading small style={{ flex: 0 }} />
        ) : flow.isCountdownOver ? (
          <ResendWays ways={[{ title: t('RESEND_OTP'), onPress: onResend }]} />
        ) : (
          <AppText style={{ fontSize: 14 }}>{t('PLEASE_WAIT')}</AppText>
        )}
      </View>
      <SubmitCodeButton flow={flow} title={t('VERIFY')} />
    </View>
  );
});

/**
 * Works with the digits after "+98"; the parent strips the prefix before opening the editor and
 * puts it back on confirming.
 */
interface MobileEditorProps {
  first: string;
  isBusy: boolean;
  onConfirm: (digits: string) => void;
}

/** Changes the number where it stands. */
function MobileEditor({ first, isBusy, onConfirm }: MobileEditorProps) {
  const { t } = useTranslation();
  // Takes the first value only when the editor appears. Closing removes the editor, so reopening
  // starts from the number then in force and not from an abandoned edit.
  const [digits, setDigits] = useState(first);
  const [hasError, setHasError] = useState(false);
  // Shared by the keyboard's submit key and the icon button. An invalid number never reaches the
  // parent; it only shows the error, even when it is too short to be marked while typing.
  const confirm = () => {
    if (isMobile(digits)) onConfirm(digits);
    else setHasError(true);
  };
  return (
    <View style={{ flexDirection: 'row', alignItems: 'flex-start', gap: 8 }}>
      <MobileField
        accessibilityLabel={t('mobile')}
        value={digits}
        onChange={(text) => {
          setDigits(text);
          // Below ten digits this also takes away an error that a failed confirm has set.
          setHasError(text.length >= 10 && !isMobile(text));
        }}
        onSubmitEditing={confirm}
        hasError={hasError}
        errorText={t('ENTER_VALID_PHONE_NUMBER')}
        containerStyle={{ flex: 1 }}
      />
      {isBusy ? (
        <Loading small style={{ flex: 0, width: 48, height: 48 }} />
      ) : (
        <IconButton icon="check-circle" size={32} label={t('save')} onPress={confirm} style={{ margin: 2 }} />
      )}
    </View>
  );
}
