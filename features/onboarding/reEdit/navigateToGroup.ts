/*
 * Turns the group at an index into a navigation to the screen where that group begins. The whole
 * state of the mending goes along as params, so that the screen can mark its group and find the
 * next one. The phone group alone waits for the server: its screen opens only once a new code was
 * sent. The answer is false when nothing was opened.
 */
import type { OnboardingRequest } from '@/api/onboarding';
import type { t as translate } from '@/core/translations/LanguageProvider';
import type { ReEditParams } from '@/features/onboarding/onboardingRoutes';
import { sendCodeAgain } from '@/features/onboarding/phoneCode';
import type { RejectedStepGroup } from '@/features/onboarding/shared/rejectedGroups';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

/** Opens the first screen of a rejected group, and answers whether there is one. */
export async function navigateToGroup(
  navigation: AppNavigation,
  rejectedGroups: RejectedStepGroup[],
  currentGroupIndex: number,
  rejectedRequestData: OnboardingRequest,
  t: typeof translate,
): Promise<boolean> {
  const params: ReEditParams = {
    requestId: rejectedRequestData._id,
    isReEdit: true,
    rejectedRequestData,
    rejectedGroups,
    currentGroupIndex,
  };
  // `at` counts a negative index from the end, so -1 would open the last group: callers must deal
  // with the -1 of `getNextGroupIndex` first. An index past the end falls to `default`.
  switch (rejectedGroups.at(currentGroupIndex)?.id) {
    case 'personal_info':
      navigation.navigate('OpenAccountStack', { screen: 'PersonalInfoScreen', params });
      return true;
    case 'phone': {
      const sent = await sendCodeAgain(rejectedRequestData, t);
      // `sendCodeAgain` sees to the message itself, so nothing is shown here.
      if (!sent) return false;
      navigation.navigate('OpenAccountStack', {
        screen: 'OTPVerificationScreen',
        params: { ...params, mobile: sent.mobile, duration: sent.minutes },
      });
      return true;
    }
    case 'documents':
      navigation.navigate('OpenAccountStack', { screen: 'AccountTypeSelectionScreen', params });
      return true;
    case 'signature':
      navigation.navigate('OpenAccountStack', { screen: 'SignatureScreen', params });
      return true;
    case 'video':
      navigation.navigate('OpenAccountStack', { screen: 'VideoInstructionScreen', params });
      return true;
    default:
      return false;
  }
}
