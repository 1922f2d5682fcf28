/*
 * Puts the loan stack behind an entrance page with one button, so that leaving the loans has
 * somewhere to return to. No session is started here.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import LoanStack from '@/features/home/LoanStack';
import { say } from '@/showcase/Group';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { createAppStack } from '@/ui/pages/appStack';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

/**
 * Created outside the component, since a new navigator on each render would remount its screens
 * and lose their state.
 */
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
  return (
    <Stack.Navigator>
      <Stack.Screen name="Entrance" component={Entrance} />
      <Stack.Screen name="LoanStack" component={LoanStack} />
    </Stack.Navigator>
  );
}
