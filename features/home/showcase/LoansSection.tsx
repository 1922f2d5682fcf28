/*
 * Puts the loan stack into a small navigator behind a page with one button, so that going back
 * from the first loan screen has somewhere to land.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { createAppStack } from '@/ui/appStack';
import type { AppNavigation } from '@/ui/pageNavigation';
import { SecondaryButton } from '@/ui/SecondaryButton';
import { say } from '@/ui/showcase/Group';
import LoanStack from '../stacks/LoanStack';

const Stack = createAppStack();

function Entrance() {
  const navigation = useNavigation<AppNavigation>();
  return (
    <View style={{ flex: 1, justifyContent: 'center', padding: 16 }}>
      <SecondaryButton title={say('Loans', 'وام‌ها')} onPress={() => navigation.navigate('LoanStack')} />
    </View>
  );
}

/** The loan screens and a page to come back to. */
export default function LoansSection() {
  // Without an initialRouteName the first screen listed opens first, so Entrance has to stay on
  // top. The name 'LoanStack' must match the one its button navigates to.
  return (
    <Stack.Navigator>
      <Stack.Screen name="Entrance" component={Entrance} />
      <Stack.Screen name="LoanStack" component={LoanStack} />
    </Stack.Navigator>
  );
}
