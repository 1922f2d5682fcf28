/*
 * Opens screens of account opening directly, without the steps that come before them. Its own
 * stack holds a page with two buttons and, as a nested stack, the feature's screens. A button
 * names the nested stack and the screen in it, and going back ends at the page with the buttons.
 */
import { useEffect } from 'react';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { newAccountScreens } from '@/features/accountOpening/newAccountRoutes';
import { say } from '@/showcase/Group';
import { startSession } from '@/showcase/startSession';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { createAppStack } from '@/ui/pages/appStack';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { stackOf } from '@/ui/pages/stackOf';
import { gatheredExample } from './gatheredExample';

/**
 * Both stacks are made once, outside the components. Made during a render, they would be new
 * component types each time, and React would mount the screens anew and lose their state.
 */
const Stack = createAppStack();
const OpenAccountStack = stackOf(newAccountScreens);

function Entrance() {
  const navigation = useNavigation<AppNavigation>();
  // `void` makes the effect return undefined. A returned promise would be taken for a cleanup
  // function.
  useEffect(() => void startSession(), []);
  // The payment screen takes what earlier steps would have gathered from its params, so the
  // example is passed along; the other entry gets none.
  return (
    <View style={{ flex: 1, justifyContent: 'center', gap: 16, padding: 16 }}>
      <SecondaryButton
        title={say('Entry without progress', 'ورود بدون مراحل')}
        onPress={() => navigation.navigate('OpenAccountStack', { screen: 'OpeningNewAccountStepsIos' })}
      />
      <SecondaryButton
        title={say('Opening that costs something', 'افتتاح با کارمزد')}
        onPress={() =>
          navigation.navigate('OpenAccountStack', { screen: 'NewAccountPaymentScreen', params: gatheredExample })
        }
      />
    </View>
  );
}

/** The screens of account opening that nothing leads to, for whoever is signed in on this device, and a page to come back to. */
export default function AccountOpeningSection() {
  // The first screen is where the stack starts. "OpenAccountStack" has to stay the same as the
  // name in the buttons' `navigate` calls.
  return (
    <Stack.Navigator>
      <Stack.Screen name="Entrance" component={Entrance} />
      <Stack.Screen name="OpenAccountStack" component={OpenAccountStack} />
    </Stack.Navigator>
  );
}
