/*
 * Leads through the steps of opening an account on a single screen. The `wizard` state says which
 * step is shown and holds what the steps bring: the request's id, the mobile number, the code and
 * the film's address. Each step reports through `complete`, and the functions of `./machine` work
 * out the next state. What was typed is held apart in `Memories`, since a step is unmounted when
 * another takes its place. A rejected request uses the same steps, opened group by group from an
 * overview.
 */
import { useState } from 'react';
import {
  useFocusEffect,
  useNavigation,
  usePreventRemove,
  useRoute,
  type NavigationAction,
  type RouteProp,
} from '@react-navigation/native';
import { t } from '@/core/translations/LanguageProvider';
import type { OnboardingRoutes } from '@/features/onboarding/onboardingRoutes';
import { AccountTypeStep } from '@/features/onboarding/documents/AccountTypeStep';
import { DocumentsStep, type DocumentsForms } from '@/features/onboarding/documents/DocumentsStep';
import { useFilesCleared } from '@/features/onboarding/ownFiles';
import { SignatureStep, type SignatureForm } from '@/features/onboarding/signature/SignatureStep';
import { VideoInstructionStep } from '@/features/onboarding/video/VideoInstructionStep';
import { VideoPreviewStep } from '@/features/onboarding/video/VideoPreviewStep';
import { VideoRecordingStep } from '@/features/onboarding/video/VideoRecordingStep';
import { sendCodeAgain } from '@/features/onboarding/phoneCode';
import type { AdditionalForm } from '@/features/onboarding/person/additionalForm';
import { AdditionalInfoStep } from '@/features/onboarding/person/AdditionalInfoStep';
import { OTPVerificationStep } from '@/features/onboarding/person/OTPVerificationStep';
import { PersonalInfoStep } from '@/features/onboarding/person/PersonalInfoStep';
import type { PersonForm } from '@/features/onboarding/person/personForm';
import type { RejectedStepGroup } from '@/features/onboarding/shared/rejectedGroups';
import type { FormMemory } from '@/features/onboarding/stepProps';
import { TermsStep } from '@/features/onboarding/terms/TermsStep';
import { LeaveQuestion, useTabQuestion } from '@/ui/pages/LeaveQuestion';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { ToastIt } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { begin, changeIn, completeStep, openGroup, retryVideo, stepBack } from './machine';
import { RejectedOverviewStep } from './RejectedOverviewStep';
import { SuccessStep } from './SuccessStep';

/**
 * Each memory is handed to its step as `formRef` and read back through `current` as the initial
 * values when the step is shown again.
 */
interface Memories {
  person: FormMemory<PersonForm>;
  additional: FormMemory<AdditionalForm>;
  documents: FormMemory<DocumentsForms>;
  signature: FormMemory<SignatureForm>;
}

/** Whether anything was filled in. */
const hasInput = (form: unknown): boolean =>
  typeof form === 'object' && form !== null ? Object.values(form).some(hasInput) : Boolean(form);

/**
 * Stored as a point in time, so the countdown goes on while the code's step isn't shown. With 120
 * seconds given, opening the step 45 seconds later leaves 75.
 */
const endOfCode = (secondsLeft: number) => Date.now() + secondsLeft * 1000;
/**
 * Never below zero, so a code that has run out gives a duration of 0.
 */
const secondsUntil = (end: number) => Math.max(0, end - Date.now()) / 1000;

/**
 * Only these two actions mean one step back; others, such as a navigation elsewhere, leave the
 * wizard.
 */
const isBack = ({ type }: NavigationAction) => type === 'GO_BACK' || type === 'POP';

/** Becoming a customer by a request that is reviewed. Nothing of it stays on the device when the screen is left. */
export default function ManualOpenAccountScreen() {
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<OnboardingRoutes, 'ManualOpenAccountScreen'>>();
  // The function form runs `begin` once, on the first render, so later changes of the params don't
  // restart the wizard.
  const [wizard, setWizard] = useState(() => begin(params));
  // State without a setter: the same four objects last as long as the screen, and writing to them
  // draws nothing anew.
  const [{ person, additional, documents, signature }] = useState<Memories>({
    person: {},
    additional: {},
    documents: {},
    signature: {},
  });
  const sending = useBusy();
  useFilesCleared();
  useFocusEffect(allowAndroidShare);

  // No step to go back to means that back leaves the screen.
  const isInside = stepBack(wizard) !== undefined;
  const goBack = () => {
    if (isInside) setWizard(changeIn(wizard, stepBack));
    else navigation.goBack();
  };
  // Catches every removal of the screen while there is a step to go back to. A back action becomes
  // a step back; any other is dispatched again, and React Navigation then lets it through.
  usePreventRemove(isInside, ({ data: { action } }) => {
    if (isBack(action)) goBack();
    else navigation.dispatch(action);
  });

  // Asks before leaving from the code's step on, as the input has taken minutes by then.
  const isLongWork = !wizard.isReEdit && wizard.step !== 'success' && wizard.mobile !== '';
  // Not for a rejected request, whose overview asks by what is unsent, and not after success, when
  // nothing can be lost.
  useTabQuestion(isLongWork);

  /** What was written of a rejected group but not sent, which the way out of the overview drops. */
  const isUnsent = ({ id, completed }: RejectedStepGroup) => {
    // Personal details span two steps, hence the pair. A group without a form here, such as the
    // phone, finds undefined and counts as having no input.
    const forms: Record<string, unknown> = { personal_info: [person, additional], documents, signature };
    // `hasInput` looks through nested values: an untouched `{}` or a form of empty strings gives
    // false, and one filled field gives true.
    return !completed && hasInput(forms[id]);
  };

  const editGroup = (group: string) =>
    sending.run(async () => {
      // Holds the request's data itself and not just true, because `sendCodeAgain` needs it on the
      // next line.
      const isPhone = group === 'phone' && wizard.requestData;
      const sent = isPhone && (await sendCodeAgain(isPhone, t));
      // The code must be sent before its step opens, as the step counts down to its end; 2 minutes
      // become 120 seconds. If sending fails, neither branch runs and the overview stays.
      if (sent)
        setWizard((now) => openGroup(now, group, { mobile: sent.mobile, codeEndsAt: endOfCode(sent.minutes * 60) }));
      else if (!isPhone) setWizard((now) => openGroup(now, group));
    });
  const openBank = () => navigation.navigate('Tabs', { screen: 'BankStack' });
  // Passes the present state and also the one this render saw, so that `completeStep` can compare
  // them when a step answers late.
  const complete = (brought?: Parameters<typeof completeStep>[2]) =>
    setWizard((now) => completeStep(now, wizard, brought));

  const { requestId, mobile } = wizard;
  switch (wizard.step) {
    // Brings the request's id, which the later steps send with their data.
    case 'terms':
      return <TermsStep onComplete={(id) => complete({ requestId: id })} onGoBack={goBack} />;
    case 'personal_info':
      return (
        <>
          <PersonalInfoStep
            requestId={requestId}
            isReEditMode={wizard.isReEdit}
            initialValues={person.current}
            formRef={person}
            onComplete={({ personalInfo, mobile: told, otpDuration = 0 }) =>
              complete({ personalInfo, mobile: told, codeEndsAt: endOfCode(otpDuration) })
            }
            onGoBack={goBack}
          />
          <LeaveQuestion isAsked={isLongWork} />
        </>
      );
    // The number can be changed here only for a rejected request, and the change stays on this
    // step. In a new request, going back leads to the place where it was typed.
    case 'otp':
      return (
        <OTPVerificationStep
          requestId={requestId}
          mobile={mobile}
          duration={secondsUntil(wizard.codeEndsAt)}
          onMobileChange={
            wizard.isReEdit
              ? (changed) => setWizard(changeIn(wizard, (now) => ({ ...now, mobile: changed })))
              : undefined
          }
          onComplete={() => {
            ToastIt(t('MOBILE_VERIFIED_SUCCESSFULLY'));
            complete();
          }}
          onGoBack={goBack}
        />
      );
    case 'additional_info':
      return (
        <AdditionalInfoStep
          requestId={requestId}
          personalInfo={wizard.personalInfo}
          mobile={mobile}
          initialValues={additional.current}
          formRef={additional}
          onComplete={() => complete()}
          onGoBack={goBack}
        />
      );
    case 'account_type':
      return <AccountTypeStep onComplete={({ documentType }) => complete({ documentType })} onGoBack={goBack} />;
    // The document type comes from the account type step; a birth certificate is assumed when the
    // wizard holds none.
    case 'documents':
      return (
        <DocumentsStep
          requestId={requestId}
          documentType={wizard.documentType ?? 'BIRTH_CERTIFICATE'}
          initialValues={documents.current}
          formRef={documents}
          onComplete={() => complete()}
          onGoBack={goBack}
        />
      );
    case 'signature':
      return (
        <SignatureStep
          requestId={requestId}
          initialValues={signature.current}
          formRef={signature}
          onComplete={() => complete()}
          onGoBack={goBack}
        />
      );
    case 'video_instruction':
      return (
        <VideoInstructionStep
          requestId={requestId}
          onComplete={(verificationCode) => complete({ verificationCode })}
          onGoBack={goBack}
        />
      );
    // The sentence contains the applicant's name and national code. When the details weren't
    // entered in this run, they come from the rejected request.
    case 'video_recording':
      return (
        <VideoRecordingStep
          personalInfo={wizard.personalInfo ?? wizard.requestData?.personalInfo}
          verificationCode={wizard.verificationCode}
          onComplete={(videoUri) => complete({ videoUri })}
          onGoBack={goBack}
        />
      );
    // Retry and back are separate here: `retryVideo` restarts the filming, while back follows the
    // usual order of steps.
    case 'video_preview':
      return (
        <VideoPreviewStep
          requestId={requestId}
          videoUri={wizard.videoUri}
          onComplete={() => complete()}
          onRetry={() => setWizard(changeIn(wizard, retryVideo))}
          onGoBack={goBack}
        />
      );
    // Closing leaves the screen directly instead of going a step back, so `LeaveQuestion` asks
    // first if a rejected group has input that wasn't sent.
    case 'rejected_overview':
      return (
        <>
          <RejectedOverviewStep
            rejectedGroups={wizard.rejectedGroups}
            adminReason={wizard.requestData?.adminReason}
            onEditGroup={(group) => void editGroup(group)}
            onAllComplete={openBank}
            onGoBack={() => navigation.goBack()}
            isLoading={sending.isBusy}
          />
          <LeaveQuestion isAsked={wizard.rejectedGroups.some(isUnsent)} />
        </>
      );
    case 'success':
      return <SuccessStep onDone={openBank} />;
  }
}
