/*
 * Leads into the account-opening screens at three points: the start of a new request, the page for
 * the mobile number, and the rejected part of an existing request. The last two first call the
 * server for a request to work on. The entrance page starts the session on mount, and the
 * onboarding screens form a stack of their own beside it.
 */
import { useEffect } from 'react';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { createOnboardinRequest, getAllOnboardingRequests } from '@/api/onboarding';
import { t } from '@/core/translations/LanguageProvider';
import { onboardingScreens } from '@/features/onboarding/onboardingRoutes';
import { navigateToGroup } from '@/features/onboarding/reEdit/navigateToGroup';
import { buildRejectedGroups, getNextGroupIndex } from '@/features/onboarding/shared/rejectedGroups';
import { say } from '@/showcase/Group';
import { startSession } from '@/showcase/startSession';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { createAppStack } from '@/ui/pages/appStack';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { stackOf } from '@/ui/pages/stackOf';

const Stack = createAppStack();
/**
 * Built once at module level, so the component keeps its identity between renders and the stack
 * its state.
 */
const OpenAccountStack = stackOf(onboardingScreens);

function Entrance() {
  const navigation = useNavigation<AppNavigation>();
  useEffect(() => void startSession(), []);
  // Each press asks the server for a new request. The page opens even when the reply carries no
  // id, and then gets an empty string as requestId.
  const askForNumber = async () => {
    const reply = await createOnboardinRequest('PERSONAL_BANK_REGISTRATION');
    const personalInfo = { firstName: 'مریم', lastName: 'احمدی', nationalCode: '0081234562' };
    navigation.navigate('OpenAccountStack', {
      screen: 'MobileNumberScreen',
      params: { requestId: reply?.data?._id ?? '', personalInfo },
    });
  };
  // Takes the first request in the list, groups its rejected steps and goes to the group that
  // comes next. With no requests, the groups are built from undefined and the check below stops
  // the navigation.
  const mend = async () => {
    const request = (await getAllOnboardingRequests())?.data?.at(0);
    const groups = buildRejectedGroups(request?.steps);
    if (request) await navigateToGroup(navigation, groups, getNextGroupIndex(groups), request, t);
  };
  return (
    <View style={{ flex: 1, justifyContent: 'center', gap: 16, padding: 16 }}>
      <SecondaryButton
        title={say('New request', 'درخواست جدید')}
        onPress={() => navigation.navigate('OpenAccountStack', { screen: 'OpeningNewAccountStepsManual' })}
      />
      <SecondaryButton title={say('Number alone', 'فقط شماره موبایل')} onPress={() => void askForNumber()} />
      <SecondaryButton title={say('Rejected request', 'درخواست ردشده')} onPress={() => void mend()} />
    </View>
  );
}

/** A request to become a customer, in screens of their own, for whoever is signed in on this device. */
export default function OnboardingSection() {
  return (
    <Stack.Navigator>
      {/* Where the way out leads. */}
      <Stack.Screen name="Tabs" component={Entrance} />
      <Stack.Screen name="OpenAccountStack" component={OpenAccountStack} />
    </Stack.Navigator>
  );
}
